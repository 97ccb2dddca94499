using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The entry to the coliseum: the seasons that are running and those that are over.</summary>
public sealed class ColiseumWindowController : SarvikWindowController, IWindowConfigurable, IButtonBaseToggleGroupDelegate
{
    public sealed class Config : WindowConfig
    {
        public int PreviousTab;
        public int CurrentTab;
        public bool ClearColiseumParties;
    }

    public enum TabName
    {
        Active = 0,
        Previous = 1,
    }

    [Stored] private SceneObject _ColiseumListContainer = null!;
    [Stored] private OverlayWidgetConfig.WidgetType TitleType = OverlayWidgetConfig.WidgetType.Title;
    [Stored] private ButtonBaseToggleGroup _NavBar = null!;

    /// <summary>What each button of the bar stands for.</summary>
    [Stored] private List<TabName> _TabNames = [];

    /// <summary>By tab id, which is the index of its button.</summary>
    private readonly Dictionary<int, ColiseumListController> _tabs = [];

    /// <summary>Null until the server has answered.</summary>
    private List<Coliseum>? _coliseums;
    private Config _config = new();

    /// <summary>A season began or ended while another window was in front.</summary>
    private bool _needReload;

    public WindowConfig WinConfig => _config;

    protected override bool BackLeadsToHub => true;

    private static ColiseumManager Coliseums => ServiceLocator.Require<ColiseumManager>();

    public static void OpenColiseumInfo() => ModeInfoPopupController.Show(
        "ID_COLISEUM_INFO_POPUP_HEADER", "ID_COLISEUM_INFO_POPUP_BODY1", "ID_COLISEUM_INFO_POPUP_BODY2", "ID_COLISEUM_INFO_POPUP_BODY3");

    public void Configure(WindowConfig? config)
    {
        _config = config as Config ?? new();
        if (_config.ClearColiseumParties)
            Coliseums.ClearAllPartyLists();
        _config.ClearColiseumParties = false;
        LoadColiseums();
    }

    /// <summary>Shows the seasons as the server now has them; once this window is in front again if it isn't.</summary>
    public void Reload()
    {
        _needReload = !TopMostWindow;
        if (!_needReload && !IsClosing)
            LoadColiseums();
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        _topBar.Live()?.GetWidgetInstance<TopBarInfoButton>(OverlayWidgetConfig.WidgetType.InfoButton)?.Init(OpenColiseumInfo);
        _topBar.Live()?.SetWidgetText(TitleType, LocalizeText("ID_FEATURE_COLISEUM"));
    }

    public override void OnReturn()
    {
        base.OnReturn();
        if (_needReload)
            Reload();
    }

    public void OnButtonSelected(int index, ButtonBaseController button) => TabClicked(index);

    public bool ValidateSelection(int index, ButtonBaseController button) => true;

    [Handler]
    public void TabClicked(int tabId)
    {
        (_config.PreviousTab, _config.CurrentTab) = (_config.CurrentTab, tabId);
        foreach (var (id, list) in _tabs)
            list.Object.Active = id == tabId;
        if (_coliseums != null && !_tabs.ContainsKey(tabId))
            LoadTab(tabId);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Often the next season begins at the very moment at which the last one ends.
        Listen(GameEventsConstants.ON_COLISEUM_START, Reload);
    }

    private void LoadColiseums()
    {
        CallServer<List<Coliseum>>(Coliseums.GetAllColiseums, ShowColiseums, _ => LeaveEmptyArena());
        NotificationsManager.Instance.RemoveAllNotifications(NotificationType.COLISEUM);
    }

    /// <summary>After a failure there may be nothing to see here.</summary>
    private void LeaveEmptyArena()
    {
        if (_coliseums == null)
            OnBackButton();
    }

    private void ShowColiseums(List<Coliseum>? coliseums)
    {
        _coliseums = coliseums ?? [];
        foreach (var list in _tabs.Values)
            list.Object.Destroy();
        _tabs.Clear();
        _NavBar.Init(this, _config.CurrentTab);
    }

    private void LoadTab(int tabId)
    {
        if (UIPrefabsManager.Load<ColiseumListController>(Const.COLISEUM_LIST_PREFAB) is not { } list)
            return;
        var tab = _TabNames[tabId];
        list.Object.SetParent(_ColiseumListContainer);
        list.Init(new() { Parent = this, Coliseums = FilterColiseums(tab), IsCurrent = tab == TabName.Active });
        _tabs[tabId] = list;
    }

    /// <summary>Seasons that have not begun are in neither tab.</summary>
    private List<Coliseum> FilterColiseums(TabName tab)
    {
        double now = ServiceLocator.Require<ITimeProvider>().GetUTCTime();
        return _coliseums!.FindAll(coliseum => now > coliseum.Start && (now >= coliseum.End) == (tab == TabName.Previous));
    }
}
