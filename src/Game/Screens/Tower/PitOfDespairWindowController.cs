using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.SarvikTabController;

namespace Brask.Sarvik.UI;

/// <summary>
/// The tower's main window. While it is open, hero cards show the heroes' health in the tower, and the party window edits
/// the tower's party.
/// </summary>
public sealed partial class PitOfDespairWindowController : RestingPartyWindowController, IWindowConfigurable
{
    public sealed class Config : WindowConfig
    {
        /// <summary>The floor just fought; empty when the player doesn't come from a battle.</summary>
        public string? LevelID;
        public bool Victory;
        public TabName DefaultTab;
    }

    private const string POD_TABS_NAME_FORMAT = Const.POD_TABS_DIR + "20.1_POD{0}List";

    [Stored] private SarvikTabController PODTabs = null!;
    [Stored] private SceneObject Tabs = null!;

    private Config config = new();

    public WindowConfig WinConfig => config;

    protected override bool BackLeadsToHub => true;

    /// <summary>Kept in the configuration, so that a new season's tabs and the return from a battle open on it.</summary>
    private TabName CurrentTab
    {
        get => config.DefaultTab;
        set => config.DefaultTab = value;
    }

    private static PODManager Tower => ServiceLocator.Require<PODManager>();

    public static void OpenPodInfo() => ModeInfoPopupController.Show(
        "ID_POD_INFO_POPUP_HEADER", "ID_POD_INFO_POPUP_BODY1", "ID_POD_INFO_POPUP_BODY2", "ID_POD_INFO_POPUP_BODY3");

    /// <summary>The window stays empty until the tower's state has arrived.</summary>
    public void Configure(WindowConfig? config)
    {
        this.config = config as Config ?? new();
        Tower.GetActivePOD();
    }

    public override void OnOpen()
    {
        base.OnOpen();
        UseOwnCards();
        Listen(GameEventsConstants.ON_POD_UPDATED, RefreshPOD);
    }

    private void RefreshPOD()
    {
        if (IsClosing)
            return;
        if (Tower.GetCurrentPOD() is not { } pit)
        {
            ShowClosedAlert();
            Close();
            return;
        }
        RefreshTopBar();
        Tabs.Active = true;
        bool isPageShown = PODTabs.CurrentPage != null;
        PODTabs.Init(OnTabChange, POD_TABS_NAME_FORMAT, CurrentTab);
        // The tabs announce only a change to another page.
        if (isPageShown)
            PODTabs.SetTab(CurrentTab, this, null);
        ShowArrival(Gamedata.PitOfDespairs.FindByPK(pit.GID));
    }

    private void OnTabChange(TabName tab)
    {
        CurrentTab = tab;
        PODTabs.SetTab(tab, this, null);
        RefreshTopBar();
    }

    /// <summary>After a battle: the top of the tower, or the landing that the player has reached since he last saw the tower.</summary>
    private void ShowArrival(PitOfDespairData? season)
    {
        int landing = PitFloors.FindLanding(Tower.GetCurrentLevel(), season?.Checkpoints ?? 0);
        bool isNewLanding = landing > Tower.SeenLanding;
        Tower.SeenLanding = landing;
        if (string.IsNullOrEmpty(config.LevelID) || Gamedata.ChapterLevels.FindByPK(config.LevelID) is not { } fought)
            return;
        bool isAtTop = config.Victory && fought.GetNextLevel() == "";
        if (!isAtTop && !isNewLanding)
            return;

        // A later refresh doesn't tell it again.
        config.LevelID = null;
        string texts = isAtTop ? "ID_POD_POPUP_ALL_CLEAR_" : "ID_POD_POPUP_CHECKPOINT_";
        WindowsManager.Open<PitOfDespairPopupController>(Const.POD_POPUP_PREFAB, UILayer.POPUP)?.Init(new()
        {
            Header = LocalizeText(texts + "TITLE"),
            MainBody = LocalizeText(texts + "BODY", landing),
            ButtonLabel = LocalizeText(texts + "BUTTON"),
        });
    }

    private void ShowClosedAlert()
    {
        var button = Alert.GetGenericButton("ID_CONTINUE", 0, () => HubMode.ShowHubMode(new()));
        button.IsCloseButton = true;
        Alert.Show(new()
        {
            Title = LocalizeText("ID_POD_DISABLED_HEADER"),
            Message = LocalizeText("ID_POD_DISABLED_DESCRIPTION"),
            ButtonConfigs = [button],
            ShowClose = false,
            UILayer = UILayer.POPUP,
            HideBackButton = true,
            HideHomeButton = true,
        });
    }
}
