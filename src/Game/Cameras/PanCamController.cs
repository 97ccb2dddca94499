using Engine;

namespace Brask.Sarvik;

/// <summary>Pans and zooms a map.</summary>
public sealed class PanCamController : Component
{
    public void ToggleMovement(bool isAllowed) { }
}
