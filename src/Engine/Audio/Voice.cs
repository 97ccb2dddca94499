namespace Engine;

/// <summary>What the device plays for one source.</summary>
internal abstract class Voice
{
    /// <summary>It fell silent by itself.</summary>
    public abstract bool IsFinished { get; }

    /// <summary>How long the device may still have to play when the clip's time has passed.</summary>
    public virtual float Latency => 0;

    /// <param name="pan">From −1, left, to 1.</param>
    public abstract void Set(float volume, float pitch, float pan);

    public abstract void Pause(bool pause);

    public abstract void End();

    /// <summary>The device makes softer what stands in the middle; this makes up for it.</summary>
    protected const float CENTER_GAIN = 1 / 0.6875f;

    /// <summary>The device counts from 1, left, to 0.</summary>
    protected static float ToDevice(float pan) => 0.5f - pan / 2;
}
