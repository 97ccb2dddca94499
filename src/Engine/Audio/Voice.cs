namespace Engine;

/// <summary>The device's playback of one source.</summary>
internal abstract class Voice
{
    /// <summary>True once playback has ended by itself.</summary>
    public abstract bool IsFinished { get; }

    /// <summary>How long the device may keep playing after the clip's time has elapsed.</summary>
    public virtual float Latency => 0;

    /// <param name="pan">From −1, left, to 1.</param>
    public abstract void Set(float volume, float pitch, float pan);

    public abstract void Pause(bool pause);

    public abstract void End();

    /// <summary>Compensates for the device's attenuation of centred sounds.</summary>
    protected const float CENTER_GAIN = 1 / 0.6875f;

    /// <summary>Converts to the device's range, from 1 (left) to 0 (right).</summary>
    protected static float ToDevice(float pan) => 0.5f - pan / 2;
}
