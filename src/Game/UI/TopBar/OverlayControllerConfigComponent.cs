using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Keeps a top bar configuration in the template of a view that is no screen.</summary>
public sealed class OverlayControllerConfigComponent : Component
{
    [Stored] private OverlayController.Config? _OverlayConfig = null;

    // The short form, for one row at the top.
    [Stored, Translated] private string Title = "";
    [Stored] private OverlayWidgetConfig.WidgetType[] Left = [];
    [Stored] private OverlayWidgetConfig.WidgetType[] Center = [];
    [Stored] private OverlayWidgetConfig.WidgetType[] Right = [];

    public OverlayController.Config? OverlayConfig => _OverlayConfig ??= OverlayController.Config.Top(Title, Left, Center, Right);
}
