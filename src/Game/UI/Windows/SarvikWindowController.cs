using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A screen: while it is in front, the top bar shows its layout and the bar's back button closes it.</summary>
public partial class SarvikWindowController : WindowController, IGlobalBackButtonHandler
{
    [Stored] protected OverlayController.Config? _OverlayConfig;
    // The short form of the configuration, for one row at the top.
    [Stored, Translated] private string TopBarTitle = "";
    [Stored] private OverlayWidgetConfig.WidgetType[] TopBarLeft = [];
    [Stored] private OverlayWidgetConfig.WidgetType[] TopBarCenter = [];
    [Stored] private OverlayWidgetConfig.WidgetType[] TopBarRight = [];

    /// <summary>The widgets at the left of the strip below the screen.</summary>
    [Stored] private OverlayWidgetConfig.WidgetType[] BottomBarLeft = [];

    /// <summary>The help button's page, as "category/section" or "category/section/entry".</summary>
    [Stored] private string TopBarHelp = "";

    protected OverlayController? _topBar;
    private bool hidesTopBar;

    /// <summary>The top bar belongs to another screen, which may need its back button.</summary>
    private bool isCovered;

    public OverlayController.Config? OverlayConfig => _OverlayConfig;

    /// <summary>Whether the player came from the hub, so that the back button leads there again.</summary>
    protected virtual bool BackLeadsToHub => false;

    /// <summary>Battles have no top bar, so a window that spends something shows its own there.</summary>
    protected bool NeedsOwnTopBar => _topBar.Live() == null && GameModeManager.Instance?.CurrentModeType == GameModeManager.GameModeType.CombatMode;

    public override void OnOpen()
    {
        base.OnOpen();
        SetTopBarConfig();
        SetupHelpButton();
    }

    public override void OnLeave()
    {
        UnregisterBackButtonHandler();
        ReleaseTopBarButtons();
        isCovered = true;
        base.OnLeave();
    }

    public override void OnReturn()
    {
        base.OnReturn();
        TakeTopBar();
    }

    /// <summary>Makes the top bar serve this screen.</summary>
    public void TakeTopBar()
    {
        // A tooltip or callout above the screen lets it return without having left.
        ReleaseTopBarButtons();
        isCovered = false;
        SetTopBarConfig();
        SetupHelpButton();
        RegisterBackButtonHandler();
    }

    /// <summary>Closes the window and tells its opener that the player went back.</summary>
    public override void OnBackButton()
    {
        if (IsClosing)
            return;
        base.OnBackButton();
        Close(OnCloseCallback);
        if (BackLeadsToHub)
            HubMode.ShowHubMode(new());
    }

    public override void Close() => Close(OnCloseCallback);

    public override void Close(Action<WindowController>? onComplete)
    {
        UnregisterBackButtonHandler();
        base.Close(onComplete);
    }

    /// <summary>Leaves the screen to an effect. The bar then stays hidden also when another window has come and gone.</summary>
    public void SetTopBarVisible(bool visible)
    {
        hidesTopBar = !visible;
        _topBar.Live()?.Object.Active = visible;
        // A question that closed meanwhile couldn't give the back arrow to this screen.
        if (visible && IsActive && !isCovered)
            RegisterBackButtonHandler();
    }

    public virtual void SetTopBarConfig() => SetTopBarConfig(OverlayConfig);

    public virtual void SetTopBarConfig(OverlayController.Config? config)
    {
        if (isCovered || _topBar.Live() is not { } bar)
            return;
        bar.Object.Active = !hidesTopBar;
        bar.SetConfig(config);
    }

    /// <summary>Leads the help button to the page of this screen. Without one it keeps the page that it has.</summary>
    public void SetupHelpButton()
    {
        if (_topBar.Live()?.GetWidgetInstance<Component>(OverlayWidgetConfig.WidgetType.HelpButton) is not { } widget
            || widget.Object.Get<TopBarHelpButton>() is not { } button)
            return;
        var pages = (OverlayConfig?.AreaConfigs ?? [])
            .SelectMany(area => area.widgets)
            .Where(setup => setup.type == OverlayWidgetConfig.WidgetType.HelpButton)
            .Select(setup => setup.HelpConfig)
            .OfType<OverlayHelpWidgetConfig>();
        if (pages.LastOrDefault() is { } page)
            (button.HelpCategory, button.HelpSection, button.HelpEntry) = (page.Category, page.Section, page.Entry);
    }

    public void RegisterBackButtonHandler()
    {
        if (!IsClosing)
            ServiceLocator.Get<GlobalBackButtonController>()?.RegisterBackButtonHandler(this);
    }

    public void UnregisterBackButtonHandler() =>
        ServiceLocator.Get<GlobalBackButtonController>()?.UnregisterBackButtonHandler(this);

    protected override void OnCreate()
    {
        base.OnCreate();
        _topBar = ServiceLocator.Get<OverlayController>();
        _OverlayConfig ??= CreateShortFormConfig();
    }

    protected override void OnStart()
    {
        base.OnStart();
        RegisterBackButtonHandler();
    }

    private OverlayController.Config? CreateShortFormConfig()
    {
        if (TopBarLeft.Length + TopBarCenter.Length + TopBarRight.Length == 0)
            return null;
        var config = OverlayController.Config.Top(TopBarTitle, TopBarLeft, TopBarCenter, TopBarRight);
        if (BottomBarLeft.Length > 0)
            config.AreaConfigs!.Add(new() { area = OverlayController.LayoutArea.Bottom, widgets = [.. BottomBarLeft.Select(type => new OverlayWidgetSetup { type = type })] });
        string[] page = (TopBarHelp + "//").Split('/');
        Array.Find(config.AreaConfigs![0].widgets, setup => setup.type == OverlayWidgetConfig.WidgetType.HelpButton)
            ?.HelpConfig = new() { Category = page[0], Section = page[1], Entry = page[2] };
        return config;
    }
}
