using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using TalentWidgetConfig = Brask.Sarvik.UI.TalentListWidget.TalentWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>Lists talents in groups: equipped ones first, then the player's others, those for sale and the locked ones.</summary>
public sealed partial class TalentSorter
{
    public delegate bool TalentFilterFunction(TalentWidgetConfig talent);

    private readonly List<TalentWidgetConfig> talentInThisSlot = [];
    private readonly List<TalentWidgetConfig> equippedTalents = [];
    private readonly List<TalentWidgetConfig> availableTalents = [];
    private readonly List<TalentWidgetConfig> unlockedTalents = [];
    private readonly List<TalentWidgetConfig> lockedTalents = [];
    private readonly List<TalentFilterFunction> skipActions = [];

    // A talent goes into the group of the first rule that it meets.
    private readonly List<(TalentFilterFunction Belongs, List<TalentWidgetConfig> Group)> filterActions = [];

    private HashSet<int> _slotIds = [];
    private string _roomLocation = "";
    private CastleTalentSlotsData _slotData = new();

    private static GamedataWrapper Gamedata => ServiceLocator.Require<IGamedataProvider>().Gamedata!;

    /// <summary>Within a group the talents stand in the order in which they can be unlocked; equipped ones keep their order.</summary>
    public List<TalentWidgetConfig> SortTalents(List<TalentWidgetConfig> talents)
    {
        foreach (var group in (List<TalentWidgetConfig>[])[talentInThisSlot, equippedTalents, availableTalents, unlockedTalents, lockedTalents])
            group.Clear();
        foreach (var talent in talents.Where(talent => !skipActions.Exists(skips => skips(talent))))
            filterActions.Find(rule => rule.Belongs(talent)).Group?.Add(talent);
        return [.. talentInThisSlot, .. equippedTalents, .. Order(availableTalents), .. Order(unlockedTalents), .. Order(lockedTalents)];

        static IEnumerable<TalentWidgetConfig> Order(List<TalentWidgetConfig> group) =>
            group.OrderBy(talent => CastleRooms.GetLevelRequirement(GetRow(talent).AchievementRequirements));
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

    private static CastleTalentData GetRow(TalentWidgetConfig talent) => talent.TalentData!.GetGamedata()!;
}
