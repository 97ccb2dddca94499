/*
 * Holds the castle mode flag, off at first: ToggleCastleMode sets it and InCastleMode reads it.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The scene of the castle view.</summary>
public sealed class CastleMainController : Component
{
    private bool isOn;

    public void Init(CastleViewMode.ViewMode mode) { }

    public bool InCastleMode() => isOn;

    public void ToggleCastleMode(bool active) => isOn = active;
}
