using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using TalentWidgetConfig = Brask.Sarvik.UI.TalentListWidget.TalentWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>Lists talents in groups: equipped ones first, then the player's others, those for sale and the locked ones.</summary>
public sealed partial class TalentSorter
{
    /// <returns>For a skip test: whether to leave the talent out. For a group test: whether it has put the talent into its group.</returns>
    public delegate bool TalentFilterFunction(TalentWidgetConfig talent);

    private readonly List<TalentWidgetConfig> equippedTalents = [];
    private readonly List<TalentWidgetConfig> availableTalents = [];
    private readonly List<TalentWidgetConfig> unlockedTalents = [];
    private readonly List<TalentWidgetConfig> lockedTalents = [];
    private readonly List<TalentFilterFunction> skipActions = [];
    private readonly List<TalentFilterFunction> filterActions = [];

    private HashSet<int> _slotIds = [];
    private string _roomLocation = "";
    private CastleTalentSlotsData _slotData = new();

    private static GamedataWrapper Gamedata => ServiceLocator.Require<IGamedataProvider>().Gamedata!;

    /// <summary>Within a group the talents stand in the order in which they can be unlocked; equipped ones keep their order.</summary>
    public List<TalentWidgetConfig> SortTalents(List<TalentWidgetConfig> talents)
    {
        List<TalentWidgetConfig>[] groups = [equippedTalents, availableTalents, unlockedTalents, lockedTalents];
        foreach (var group in groups)
            group.Clear();
        foreach (var talent in talents)
        {
            if (!skipActions.Exists(skips => skips(talent)))
                _ = filterActions.Exists(takes => takes(talent));
        }
        return [.. equippedTalents, .. groups[1..].SelectMany(group => group.OrderBy(GetUnlockCounter))];
    }

    public void ResetActions()
    {
        skipActions.Clear();
        filterActions.Clear();
    }

    public void SetSlotData(CastleTalentSlotsData slot)
    {
        _slotData = slot;
        _roomLocation = Gamedata.CastleSections.FindByPK(slot.Section)?.Location ?? "";
        _slotIds = [.. Gamedata.CastleTalentSlots.FindBySection(slot.Section).Select(one => one.ID)];
    }

    private static int GetUnlockCounter(TalentWidgetConfig talent) => CastleRooms.GetLevelRequirement(GetRow(talent).AchievementRequirements);

    private static CastleTalentData GetRow(TalentWidgetConfig talent) => talent.TalentData!.GetGamedata()!;
}
