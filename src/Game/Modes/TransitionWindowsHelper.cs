using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>The windows that open over the hub screen after each kind of battle.</summary>
public static class TransitionWindowsHelper
{
    public static TransitionWindowsInfo TransitToCampaignLevel(string levelId, string currentDifficulty, bool showPrebattleScreen)
    {
        var level = ServiceLocator.Require<IGamedataProvider>().Gamedata?.ChapterLevels.FindByPK(levelId);
        var windows = StartWithHub();
        windows.AddWindowInfo(Const.CAMPAIGN_CHAPTERS_SCREEN_PREFAB, UILayer.SCREEN, new CampaignWindowController.Config
        {
            LevelID = levelId,
            CurrentDifficulty = currentDifficulty,
            OpenLevelOnReturn = showPrebattleScreen,
            OpenMapChapterId = level?.ChapterID,
        });
        if (!showPrebattleScreen || level == null)
            return windows;

        windows.AddWindowInfo(Const.LEVEL_INFO_SCREEN_PREFAB, UILayer.POPUP, new LevelInfoController.Config
        {
            LevelData = level,
            CampaignLevel = ServiceLocator.Require<CampaignManager>().GetUserCampaignLevel(levelId),
            PartyProvider = ServiceLocator.Require<PartyManager>(),
            MultipleParties = true,
        });
        return windows;
    }

    /// <summary>After a chapter's last level, the way back leads to the chapter that it has opened, until that has been tried.</summary>
    /// <returns>The first level there. Null if the player goes back to where he was.</returns>
    public static ChapterLevelData? FindOpenedChapter(string wonLevelId)
    {
        var levels = ServiceLocator.Require<IGamedataProvider>().Gamedata!.ChapterLevels;
        return levels.FindByPK(wonLevelId) is { } won
            && levels.FindByPK(won.NextLevelButtonID) is { } next && next.ChapterID != won.ChapterID
            && ServiceLocator.Require<CampaignManager>().GetUserCampaignLevel(next.ID) is { HasBeenPlayed: false } ? next : null;
    }

    /// <param name="tab">As for <see cref="SiegeMainTabsController.GoTo"/>; empty: the first.</param>
    public static TransitionWindowsInfo TransitToSiege(string tab = "")
    {
        var windows = StartWithHub();
        windows.AddWindowInfo(Const.SIEGE_SCREEN_PREFAB, UILayer.POPUP, new SiegeMainTabsController.Config { Tab = tab });
        return windows;
    }

    public static TransitionWindowsInfo TransitToPitOfDespair(string levelId, bool victory)
    {
        var windows = StartWithHub();
        windows.AddWindowInfo(Const.POD_MAIN_SCREEN_PREFAB, UILayer.POPUP, new PitOfDespairWindowController.Config { LevelID = levelId, Victory = victory });
        return windows;
    }

    public static TransitionWindowsInfo TransitToColiseum(string coliseumId)
    {
        var coliseums = ServiceLocator.Require<ColiseumManager>();
        var windows = StartWithHub();
        windows.AddWindowInfo(Const.COLISEUM_SELECT_SCREEN_PREFAB, UILayer.POPUP, new ColiseumWindowController.Config { PreviousTab = -1, CurrentTab = 0 });
        // A season that has ended during the battle leaves the player at the entry, where the next one is.
        if (coliseums.IsColiseumAvailable(coliseumId))
        {
            windows.AddWindowInfo(Const.COLISEUM_INFO_SCREEN_PREFAB, UILayer.POPUP, new ColiseumInfoWindowController.Config
            {
                Coliseum = coliseums.GetColiseumById(coliseumId),
                IsOpen = coliseums.UserColiseum.Progress.ContainsKey(coliseumId),
            });
        }
        return windows;
    }

    private static TransitionWindowsInfo StartWithHub()
    {
        var windows = new TransitionWindowsInfo();
        windows.AddWindowInfo(Const.MAIN_HUB_PREFAB, UILayer.SCREEN, null);
        return windows;
    }
}
