using Brask.Sarvik.UI;

namespace Brask.Tests.UI.Windows;

/// <summary>A top bar that only remembers what the screens want of it. Its help button stands on its own object.</summary>
public sealed class TopBarNotes : OverlayController
{
    public Config? Shown { get; private set; }

    public override void SetConfig(Config? config) => Shown = config;

    public override T? GetWidgetInstance<T>(OverlayWidgetConfig.WidgetType type, bool checkCached = false) where T : class =>
        type == OverlayWidgetConfig.WidgetType.HelpButton ? Get<T>() : null;
}
