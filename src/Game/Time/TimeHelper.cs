using Engine;

namespace Brask;

/// <summary>Counts on while the device sleeps, unlike the engine's clocks.</summary>
public sealed class TimeHelper : Component
{
    // In UTC, or the hour that summer time takes would be counted.
    private static readonly DateTime m_StartTime = DateTime.UtcNow;

    /// <summary>Seconds since it was first asked.</summary>
    public static float realtimeSinceStartup => (float)(DateTime.UtcNow - m_StartTime).TotalSeconds;
}
