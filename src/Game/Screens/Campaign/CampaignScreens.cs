/*
 * Opens campaign screens with fixed sample content for one kind of player. The samples for a
 * chapter's levels, a single level, its party and a raid go through WithCampaigns, which requests
 * the campaigns and opens the screen from the callback. The others open at once. Level windows
 * share OpenLevel, which joins a level's row in the tables with the player's own record.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>Opens each of the campaign's screens alone.</summary>
public static class CampaignScreens
{
    private const string PLAYER = "Veteran";
    private const string LEVEL = "campaign_normal_ch1_4";

    /// <summary>
    /// The tables have to be loaded before a sample reads them; the exclamation mark only silences
    /// the null warning and checks nothing.
    /// </summary>
    private static Client.Gamedata.GamedataWrapper Tables => ServiceLocator.Require<IGamedataProvider>().Gamedata!;

    [SampleScreen(Player = PLAYER)]
    public static void Campaign() =>
        WindowsManager.Open<CampaignWindowController>(Const.CAMPAIGN_CHAPTERS_SCREEN_PREFAB, UILayer.SCREEN)?.Configure(new CampaignWindowController.Config());

    /// <summary>
    /// Opens the same window as Campaign; only the LevelID in the config leads it to the daily
    /// dungeons.
    /// </summary>
    [SampleScreen(Player = PLAYER)]
    public static void DailyDungeons() => WindowsManager.Open<CampaignWindowController>(Const.CAMPAIGN_CHAPTERS_SCREEN_PREFAB, UILayer.SCREEN)
        ?.Configure(new CampaignWindowController.Config { LevelID = Const.DAILY_DUNGEON_CHAPTER_ID });

    [SampleScreen(Player = PLAYER)]
    public static void Chapter() => WithCampaigns(() =>
        WindowsManager.Open<CampaignLevelsWindowController>(Const.CAMPAIGN_LEVELS_SCREEN_PREFAB, UILayer.SCREEN)
            ?.Configure(new CampaignLevelsWindowController.Config { ChapterData = Tables.CampaignChapters.FindByPK("ch1") }));

    [SampleScreen(Player = PLAYER)]
    public static void Level() => WithCampaigns(() => OpenLevel(LEVEL));

    [SampleScreen(Player = PLAYER)]
    public static void TrainingLevel() => WithCampaigns(() => OpenLevel("campaign_normal_ch0_1"));

    [SampleScreen(Player = PLAYER)]
    public static void Raid() => WithCampaigns(() => CampaignRaidWindowController.Open(Tables.ChapterLevels.FindByPK(LEVEL)!, FindRecord(LEVEL)));

    [SampleScreen(Player = PLAYER)]
    public static void LevelParty() => WithCampaigns(() =>
    {
        // The party is reached through the fight button of the level window, so that window has to
        // be opened first. If no LevelInfoController is found, the sample stops at the level.
        OpenLevel("campaign_normal_ch1_5");
        WindowsManager.Instance?.GetInChildren<LevelInfoController>()?.OnFightButton();
    });

    [SampleScreen(Player = PLAYER)]
    public static void SupportRecharge()
    {
        // The sample player must own at least one mercenary, as the first is taken without a
        // check.
        var hero = ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries![0];
        // A point in time, not a duration: the current time plus 7200. The window and its
        // mercenary get the same value, so their countdowns agree.
        double end = ServiceLocator.Require<ITimeProvider>().GetUTCTime() + 7200;
        WindowsManager.Open<SupportMercenaryRechargeWindowController>(Const.RECHARGE_MERCENARY_WINDOW_PREFAB, UILayer.POPUP)?.Init(new()
        {
            OwnersUserName = "Torvald",
            Seconds = end,
            MercenaryConfig = new() { UserMercenary = hero, MercenaryData = hero.GetGameData(), IsCoolDown = true, Seconds = end },
        });
    }

    [SampleScreen(Player = PLAYER)]
    public static void StarRewards() =>
        WindowsManager.Open<StarRewardInfoWindowController>(Const.STAR_REWARDS_INFO_SCREEN_PREFAB, UILayer.POPUP)?.Configure(Tables.ChapterLevels.FindByPK(LEVEL));

    [SampleScreen(Player = PLAYER)]
    public static void ChapterRewards() => WindowsManager.Open<ChapterRewardsController>(Const.POSSIBLE_REWARDS_SCREEN_PREFAB, UILayer.POPUP)
        ?.Configure(new ChapterRewardsController.Config { chapterData = Tables.CampaignChapters.FindByPK("ch1"), difficulty = "normal" });

    /// <summary>
    /// Both callbacks are empty, so a choice starts nothing from here.
    /// </summary>
    [SampleScreen(Player = PLAYER)]
    public static void TrainingChoice() =>
        WindowsManager.Open<CampaignSelectionPopup>(Const.FTE_CAMPAIGN_BRANCH_PREFAB, UILayer.POPUP)?.Init(static () => { }, static () => { });

    /// <summary>
    /// The request comes first because FindRecord reads the player's levels from the same manager.
    /// The callback ignores both of its arguments, so the screen is opened whatever they say.
    /// </summary>
    private static void WithCampaigns(Action open) =>
        ServiceLocator.Require<CampaignManager>().GetCampaigns(CampaignManager.GAMEMODE_CAMPAIGN, (_, _) => open());

    /// <summary>
    /// The id must exist in the tables, whereas the player's record may be null.
    /// </summary>
    private static void OpenLevel(string id) =>
        CampaignLevelsController.OpenLevel(new() { LevelModel = Tables.ChapterLevels.FindByPK(id)!, CampaignLevel = FindRecord(id) });

    private static Client.Model.CampaignLevel? FindRecord(string id) => ServiceLocator.Require<CampaignManager>().GetUserCampaignLevel(id);
}
