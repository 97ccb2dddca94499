using Engine;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>Animates the request's target along curves, which run from 0 to 1 over <see cref="time"/>.</summary>
public record TransformExecutorData : ExecutableData
{
    /// <summary>Real seconds.</summary>
    public float time = 1;

    /// <summary>Added to the start position.</summary>
    public bool useTranslate;

    public Curve translateX = FXCurves.Zero, translateY = FXCurves.Zero, translateZ = FXCurves.Zero;

    /// <summary>Multiplied with the start scale.</summary>
    public bool useScale;

    public Curve scaleX = FXCurves.Zero, scaleY = FXCurves.Zero, scaleZ = FXCurves.Zero;

    /// <summary>Degrees, on top of the start rotation.</summary>
    public bool useRotation;

    public Curve rotateX = FXCurves.Zero, rotateY = FXCurves.Zero, rotateZ = FXCurves.Zero;

    public override string ToString() => $"[TransformExecutorData: time={time}]";
}
