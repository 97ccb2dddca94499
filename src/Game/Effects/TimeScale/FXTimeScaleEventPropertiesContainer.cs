/// <summary>The timings of a hit-stop, in real seconds.</summary>
public sealed record FXTimeScaleEventPropertiesContainer
{
    /// <summary>The game's speed while the hit-stop holds.</summary>
    public float timeScale;

    public float lerpInTime;
    public float activeTime;
    public float lerpOutTime;
    public bool conditional;
    public int hitIndex = -1;
}
