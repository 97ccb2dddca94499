/*
 * Opens the talent windows from sample players, one method per state worth looking at. The methods
 * fall into three kinds: overview windows that differ in their opening arguments, information
 * windows for a single talent, and popups that are opened and then given their data through Init.
 * GetSlot and Create turn ids from the game data into the slot and widget config that those
 * windows expect. RestingTalent also changes the shared SiegeManager before it opens its window.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using TalentWidgetConfig = Brask.Sarvik.UI.TalentListWidget.TalentWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>The talent screens on sample data.</summary>
public static class TalentScreens
{
    [SampleScreen(Player = "Veteran")]
    public static void Talents() => TalentOverviewWindowController.Open(new());

    [SampleScreen(Player = "AfterTutorial")]
    public static void LockedTalents() => TalentOverviewWindowController.Open(new());

    [SampleScreen(Player = "Veteran")]
    public static void AttackTalents() => TalentOverviewWindowController.Open(new() { OpeningTab = TalentOverviewTabController.TabName.Attack });

    [SampleScreen(Player = "Veteran")]
    public static void TalentsForSlot() => TalentOverviewWindowController.Open(new() { SlotData = GetSlot("courtyard"), Equip = true });

    [SampleScreen(Player = "Veteran")]
    public static void DefenseTalent() => TalentInformationWindowController.Open(Create("def_watch_lamp"), GetSlot("courtyard"));

    /// <summary>
    /// The slot is made up here rather than looked up with GetSlot; only its ID is set, to 0.
    /// </summary>
    [SampleScreen(Player = "Veteran")]
    public static void AttackTalent() => TalentInformationWindowController.Open(Create("attack_soup"), new() { ID = 0 });

    [SampleScreen(Player = "Veteran")]
    public static void RestingTalent()
    {
        // 3.2 hours are 3 hours and 12 minutes, counted from the time provider's UTC clock.
        var rest = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime().AddHours(3.2);
        // Replaces the manager's siege with one that has stats for this talent alone. It comes
        // before Open so that the cooldown is already there when the window reads the talent.
        ServiceLocator.Require<SiegeManager>().Siege = new() { TalentStats = new() { ["attack_soup"] = new() { Cooldown = rest } } };
        TalentInformationWindowController.Open(Create("attack_soup"), new() { ID = 0 });
    }

    [SampleScreen(Player = "Veteran")]
    public static void TalentUpgrade() =>
        WindowsManager.Open<TalentUpgradeWindowController>(Const.CASTLE_MANAGEMENT_TALENT_UPGRADE_WINDOW_PREFAB, UILayer.POPUP)?.Init(Create("def_watch_lamp"), canUpgrade: true);

    /// <summary>
    /// Without a callback the window only skips that step after a purchase.
    /// </summary>
    [SampleScreen(Player = "Veteran")]
    public static void TalentUnlock() =>
        WindowsManager.Open<TalentUnlockWindowController>(Const.CASTLE_MANAGEMENT_TALENT_UNLOCK_WINDOW_PREFAB, UILayer.POPUP)?.Init(Create("def_thick_walls"), null);

    [SampleScreen(Player = "Veteran")]
    public static void TalentLevelUp() =>
        WindowsManager.Open<TalentUpgradeAnimationWindowController>(Const.CASTLE_MANAGEMENT_TALENT_DEFENSE_UPGRADE_PREFAB, UILayer.POPUP)
            ?.Init(new() { TalentName = Create("def_watch_lamp").TalentData!.GetGamedata()!.LocName, Level = 4, ImagePath = "def_watch_lamp" }, null);

    private static GamedataWrapper Gamedata => ServiceLocator.Require<IGamedataProvider>().Gamedata!;

    /// <summary>
    /// Takes the first slot of type 1 in the room, so the room must have at least one.
    /// </summary>
    private static CastleTalentSlotsData GetSlot(string room) => Gamedata.CastleTalentSlots.FindBySectionAndType(room, 1)[0];

    /// <summary>
    /// The id must exist in the game data, as the row is used without a null check.
    /// </summary>
    private static TalentWidgetConfig Create(string talentId) =>
        TalentWidgetConfig.Create(ServiceLocator.Require<ICastleEditManager>().LocalCastle, Gamedata.CastleTalents.FindByPK(talentId)!);
}
