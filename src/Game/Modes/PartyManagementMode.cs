/*
 * Opens the hero screens over the hub scene and takes them down again. ShowPartyMode switches the
 * map off, picks the lighting, closes what is open and then opens the requested screen with what
 * its back button needs. A static flag tells whether the hero view is already showing, which
 * decides if the windows left behind are kept by HubMode or handed to the next screen.
 * HubMode.ShowHubMode calls Unload on the way back, which clears the flag.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvec.UI;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>The hub's hero view: party, collection and hero details. Despite its name it is no game mode.</summary>
public static class PartyManagementMode
{
    public enum ScreenName
    {
        CharacterInfo = 0,
        PartyManagement = 1,
        CharacterCollection = 2,
        PODCharacterCollection = 3,
        CodexInfo = 4,
    }

    public sealed class PartyManagementModeConfig : BaseModeConfig
    {
        /// <summary>
        /// Required for CharacterInfo and CodexInfo; the other screens ignore it.
        /// </summary>
        public UserMercenary? UserMercenary;
        public ScreenName RequiredScreen = ScreenName.PartyManagement;

        /// <summary>The open windows are not remembered for the way back.</summary>
        public bool ClearWindows;

        /// <summary>The hero's position in the collection being browsed.</summary>
        public int MercenaryIndex;
    }

    public const string SCENE_NAME = "sc_set_characterview_merged";

    private const string SINGLE_HERO_GLOBALS = "characterInfo";

    /// <summary>
    /// Must still hold the old state when LeaveCurrentWindows runs, so ShowPartyMode sets it only
    /// afterwards.
    /// </summary>
    private static bool _inPartyMode;

    public static void ShowPartyMode(PartyManagementModeConfig config)
    {
        bool showsOneHero = config.RequiredScreen is ScreenName.CharacterInfo or ScreenName.CodexInfo;
        HubMode.SwitchMapOff();
        SetRenderGlobals(showsOneHero);
        // Has to come before OpenScreen, because it closes the layers on which the new screen
        // opens.
        var previous = LeaveCurrentWindows(config.ClearWindows);

        _inPartyMode = true;
        // The flag is static. If it stayed true, the next entry from the hub would skip
        // HubMode.Unload and the hub's windows would not be remembered there.
        EngineHost.OnReset(() => _inPartyMode = false);

        // By now the old windows are closed, so a missing hero is only logged and the check below
        // can lead back to the hub.
        if (showsOneHero && config.UserMercenary == null)
            LogManager.LogError("User mercenary is null in config.");
        else
            OpenScreen(config, previous);

        // Without a screen the player would have no control left.
        if (WindowsManager.Instance?.GetTopWindowConfig()?.winController is null or { IsClosing: true })
            HubMode.ShowHubMode(new());
    }

    public static void SetRenderGlobals(bool isSingleCharacterInfo) =>
        RenderGlobalsSelector.Instance?.SetActiveGlobals(isSingleCharacterInfo ? SINGLE_HERO_GLOBALS : SCENE_NAME, setActiveScene: true);

    public static void Unload()
    {
        CloseWindows();
        ServiceLocator.Get<CharacterLayoutController>()?.DisableAllCameras();
        _inPartyMode = false;
    }

    /// <returns>The windows that the next screen's back button reopens; null if it leaves the hero view.</returns>
    private static TransitionWindowsInfo? LeaveCurrentWindows(bool clearWindows)
    {
        // Coming from the hub, HubMode keeps the windows itself and null is returned. Going from
        // the collection to a hero's details, the flag is already true, so the collection is
        // recorded here and returned.
        if (!_inPartyMode)
        {
            HubMode.Unload(clearWindows);
            GachaMode.Unload();
            return null;
        }

        // Recorded before CloseWindows, or there would be no open screens and popups left to
        // record.
        var previous = clearWindows ? null : new TransitionWindowsInfo();
        previous?.BuildWindowsInfo();
        CloseWindows();
        return previous;
    }

    /// <summary>
    /// Also closes OVERLAY, which HubMode.Unload leaves alone.
    /// </summary>
    private static void CloseWindows()
    {
        WindowsManager.CloseAllOnLayer(UILayer.SCREEN);
        WindowsManager.CloseAllOnLayer(UILayer.POPUP);
        WindowsManager.CloseAllOnLayer(UILayer.OVERLAY);
    }

    private static void OpenScreen(PartyManagementModeConfig config, TransitionWindowsInfo? previous)
    {
        // Also true within the hero view when ClearWindows was set, since nothing was recorded to
        // go back to.
        bool modeReturn = previous == null;
        switch (config.RequiredScreen)
        {
            case ScreenName.CharacterInfo:
                SetReturnTab(previous, CardCollectionController.TabName.Owned);
                WindowsManager.Open<CharacterInfoController>(Const.CHARACTER_INFORMATION_SCREEN_PREFAB, UILayer.SCREEN)
                    ?.Init(new CharacterInfoController.Config { UserMercenary = config.UserMercenary, ModeReturn = modeReturn, PreviousWindowsState = previous });
                break;
            case ScreenName.CodexInfo:
                SetReturnTab(previous, CardCollectionController.TabName.Codex);
                WindowsManager.Open<CardCollectionInfoWindow>(Const.CARD_COLLECTION_INFO_WINDOW, UILayer.SCREEN)?.Init(new CardCollectionInfoWindow.Config
                {
                    UserMercenary = config.UserMercenary,
                    Index = config.MercenaryIndex,
                    ModeReturn = modeReturn,
                    PreviousWindowsState = previous,
                });
                break;
            case ScreenName.CharacterCollection:
                WindowsManager.Open<CardCollectionController>(Const.CARD_COLLECTION_SCREEN_PREFAB, UILayer.POPUP)
                    ?.Init(new CardCollectionController.Config { ModeReturn = modeReturn, PreviousWindowsState = previous });
                break;
            case ScreenName.PODCharacterCollection:
                WindowsManager.Open<PitOfDespairCardCollectionWindowController>(Const.POD_CARD_COLLECTION_SCREEN_PREFAB, UILayer.POPUP)
                    ?.Init(new PitOfDespairCardCollectionWindowController.Config { ModeReturn = modeReturn, PreviousWindowsState = previous });
                break;
            // Takes PartyManagement, the config's default, and any value without a case of its
            // own.
            default:
                WindowsManager.Open<PartyManagementController>(Const.CHARACTER_MANAGEMENT_PARTY_MANAGEMENT_PREFAB, UILayer.SCREEN)
                    ?.Init(new PartyManagementController.Config { ModeReturn = modeReturn, PreviousWindowsState = previous });
                break;
        }
    }

    /// <summary>
    /// Makes the back button reopen the collection on the tab that fits the hero screen: Owned for
    /// CharacterInfo, Codex for CodexInfo. Only the first recorded window is checked; with null, an
    /// empty list or another window in front, nothing changes.
    /// </summary>
    private static void SetReturnTab(TransitionWindowsInfo? previous, CardCollectionController.TabName tab)
    {
        if (previous?.windowsInfo is [{ config: CardCollectionController.Config collection }, ..])
            collection.Tab = tab;
    }
}
