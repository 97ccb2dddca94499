namespace Brask.Sarvik.UI;

/// <summary>A widget that a screen wants in the top bar.</summary>
public sealed class OverlayWidgetSetup
{
    public OverlayWidgetConfig.WidgetType type;
    public OverlayAreaLayout.Position position;

    /// <summary>For the help button.</summary>
    [ShowWhen(nameof(type), OverlayWidgetConfig.WidgetType.HelpButton)]
    public OverlayHelpWidgetConfig? HelpConfig;
}
