using Engine;

namespace Brask;

/// <summary>A clock that keeps running while the device sleeps, unlike the engine's.</summary>
public sealed class TimeHelper : Component
{
    // In UTC, so that daylight saving changes don't affect it.
    private static readonly DateTime m_StartTime = DateTime.UtcNow;

    /// <summary>Seconds since its first use.</summary>
    public static float realtimeSinceStartup => (float)(DateTime.UtcNow - m_StartTime).TotalSeconds;
}
