using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Plays the timelines of a room's layout.</summary>
public sealed class SarvikTimelineManager : Component
{
    public static SarvikTimelineManager? Instance => null;

    /// <summary>Rebinds a sequence's camera tracks to the live scene.</summary>
    public static void FixupTimeline(Director dir, SceneObject? sourceObject, SceneObject? destinationObject, bool isLastCameraPrioritized)
    {
    }

    public bool PrepareTimeline(string id, Director dir) => false;

    public void PlayTimeline(string name, Action<string>? finished)
    {
    }

    public void SetPause(bool isPaused)
    {
    }
}
