using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A screen: while it is in front, the top bar shows its layout and the bar's back button closes it.</summary>
public class SarvikWindowController : WindowController, IGlobalBackButtonHandler
{
    [Stored] protected OverlayController.Config? _OverlayConfig;
    protected OverlayController? _topBar;

    public OverlayController.Config? OverlayConfig => _OverlayConfig;

    public override void OnOpen()
    {
        base.OnOpen();
        SetTopBarConfig();
        SetupHelpButton();
    }

    public override void OnLeave()
    {
        UnregisterBackButtonHandler();
        base.OnLeave();
    }

    public override void OnReturn()
    {
        base.OnReturn();
        SetTopBarConfig();
        SetupHelpButton();
        RegisterBackButtonHandler();
    }

    /// <summary>Closes the window and tells its opener that the player went back.</summary>
    public override void OnBackButton()
    {
        base.OnBackButton();
        Close(OnCloseCallback);
    }

    public override void Close()
    {
        UnregisterBackButtonHandler();
        base.Close(OnCloseCallback);
    }

    public override void Close(Action<WindowController>? onComplete)
    {
        UnregisterBackButtonHandler();
        base.Close(onComplete);
    }

    public virtual void SetTopBarConfig() => SetTopBarConfig(OverlayConfig);

    public virtual void SetTopBarConfig(OverlayController.Config? config) => _topBar.Live()?.SetConfig(config);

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
    }

    protected override void OnStart()
    {
        base.OnStart();
        RegisterBackButtonHandler();
    }
}
