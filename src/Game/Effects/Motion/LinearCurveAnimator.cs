using System.Numerics;
using Engine;

/// <summary>Moves its object from where it starts to a world position, and turns it, along curves.</summary>
public sealed class LinearCurveAnimator : Component
{
    public enum LoopMode
    {
        NONE = 0,
        LOOP = 1,
        PINGPONG = 2,
    }

    public LoopMode loopMode;

    public bool useTranslation = true;
    public Vector3 endPosition;
    public Curve translationCurve = Curve.Smooth;

    /// <summary>The curve is read from 0 to this time, which takes its square in seconds. The same holds for the rotation.</summary>
    public float translation_time = 1;

    public bool useRotation;
    public Vector3 startRotation;
    public Vector3 endRotation;
    public Curve rotationCurve = Curve.Smooth;
    public float rotation_time = 1;

    private Vector3 startPosition;
    private CurveTimer translation_timer;
    private CurveTimer rotation_timer;

    private TransformHelper.LoopMode Wrap => loopMode switch
    {
        LoopMode.LOOP => TransformHelper.LoopMode.LOOP,
        LoopMode.PINGPONG => TransformHelper.LoopMode.PINGPONG,
        _ => TransformHelper.LoopMode.CLAMPATEND,
    };

    protected override void OnStart() => startPosition = Transform.WorldPosition;

    protected override void OnFrame()
    {
        if (useTranslation)
        {
            Transform.WorldPosition = Ease.Lerp(startPosition, endPosition, translationCurve.At(translation_timer.Time));
            translation_timer.Advance(Clock.Delta / translation_time, translation_time, Wrap);
        }
        if (useRotation)
        {
            Transform.LocalEuler = Ease.Lerp(startRotation, endRotation, rotationCurve.At(rotation_timer.Time));
            rotation_timer.Advance(Clock.Delta / rotation_time, rotation_time, Wrap);
        }
    }
}
