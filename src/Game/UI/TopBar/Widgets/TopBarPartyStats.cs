/*
 * Adds up chosen stats over the party's heroes and shows one row for each stat. OnCreate fills the
 * view once and listens for party changes, each of which runs ShowParty and so UpdateView again.
 * The sums stay in statObjects, from which SetStats can draw the rows again.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Simulation;

namespace Brask.Sarvik.UI;

/// <summary>The summed stats of the player's party.</summary>
public sealed class TopBarPartyStats : UIComponentBase
{
    private const string ROW_PREFAB = Const.CHARACTER_MANAGEMENT_DIR + "StatWidgetTopBar";

    public CharacterStatWidgetController? StatWidget;
    public List<SimUtility.StatType> StatNames = [SimUtility.StatType.ATK, SimUtility.StatType.DEF, SimUtility.StatType.HP];

    private List<MercenaryStatsData.StatConfig> statObjects = [];

    public static PartyManager PartyProvider => ServiceLocator.Require<PartyManager>();

    public void UpdateView(IEnumerable<UserMercenary?> party)
    {
        // Empty places drop out before the sum. Two heroes with ATK 100 and 150 give one ATK entry
        // of 250, which takes its other values from the first hero's entry.
        statObjects =
        [
            .. party.Select(hero => hero?.CreateStatsData()).OfType<MercenaryStatsData>()
                .SelectMany(stats => MercenaryStatsData.CreateMercenaryFilteredStatObjects(stats, StatNames))
                .GroupBy(stat => stat.StatType)
                .Select(stats => stats.First() with { StatValue = stats.Sum(stat => stat.StatValue) }),
        ];
        SetStats();
    }

    public void SetStats() => StatWidget?.Init(new() { StatPrefab = ROW_PREFAB, Stats = statObjects });

    protected override void OnCreate()
    {
        Listen(GameEventsConstants.ON_PARTY_UPDATED, ShowParty);
        ShowParty();
    }

    private void ShowParty() => UpdateView(PartyProvider.GetCurrentParty(includeEmpty: false));
}
