namespace Brask.Gameplay.Combat;

/// <summary>One framing mode of the battle camera. Times are in seconds.</summary>
public sealed class RadiusData
{
    public string name = "";
    public float radius = 1;
    public float lerpInTime = 1;
    public float lerpOutTime = 1;

    /// <summary>How long another mode must be wanted before this one ends.</summary>
    public float afterWaitTime = 1;
}
