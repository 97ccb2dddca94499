using Engine;

namespace Brask;

/// <summary>Fades a piece of scenery while it stands in front of the camera.</summary>
public sealed class EnvironmentAlphaController : Component
{
    public void Hide()
    {
    }
}
