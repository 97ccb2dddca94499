using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Plays an effect inside a window.</summary>
public sealed class UIFXController : Component
{
    public void PlayEC() { }

    public void StopEC() { }
}
