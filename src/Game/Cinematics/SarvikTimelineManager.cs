using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Plays the timelines of a room's layout.</summary>
public sealed class SarvikTimelineManager : Component
{
    public static SarvikTimelineManager? Instance => null;

    public void SetPause(bool isPaused)
    {
    }
}
