/*
 * Declares the stage component that the codex page looks up as a service.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The hero stage.</summary>
public sealed class CharacterLayoutController : Component
{
    public void DisableAllCameras() { }
}
