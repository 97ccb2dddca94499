using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Keeps a top bar configuration in the template of a view that is no screen.</summary>
public sealed class OverlayControllerConfigComponent : Component
{
    [Stored] private OverlayController.Config? _OverlayConfig = null;

    public OverlayController.Config? OverlayConfig => _OverlayConfig;
}
