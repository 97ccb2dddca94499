using Brask.Sarvik.UI;

namespace Brask.Tests.UI.Windows;

/// <summary>A top bar that only remembers what the screens want of it. Its help button stands on its own object.</summary>
public sealed class TopBarNotes : OverlayController, IGlobalBackButton
{
    public Config? Shown { get; private set; }

    public IGlobalBackButtonHandler? Handler { get; private set; }

    public override void SetConfig(Config? config) => Shown = config;

    public override T? GetWidgetInstance<T>(OverlayWidgetConfig.WidgetType type, bool checkCached = false) where T : class =>
        type == OverlayWidgetConfig.WidgetType.HelpButton ? Get<T>() : null;

    public void RegisterBackButtonHandler(IGlobalBackButtonHandler handler) => Handler = handler;

    public void UnregisterBackButtonHandler(IGlobalBackButtonHandler handler) => Handler = Handler == handler ? null : Handler;
}
