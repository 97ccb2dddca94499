using System.Numerics;
using Engine;

/// <summary>Turns its object at a constant rate or along a curve, and moves it along a curve between two local positions.</summary>
public sealed class TransformHelper : Component
{
    public enum RotationType
    {
        /// <summary>At a constant rate.</summary>
        SIMPLE = 0,

        /// <summary>Along a curve.</summary>
        FANCY = 1,
    }

    public enum LoopMode
    {
        LOOP = 0,

        /// <summary>Plays once, then rests at the start.</summary>
        ONCE = 1,

        PINGPONG = 2,
        CLAMPATEND = 3,
    }

    public bool useRotation = true;
    public RotationType currentRotationType;
    public Vector3 startRotationVector;
    public Vector3 endRotationVector;

    /// <summary>Degrees per second.</summary>
    public Vector3 rotationRate;

    public Curve fancyRotationCurve = FXCurves.Zero;
    public LoopMode curveWrapMode;
    public float RotationTime = 1;

    public bool useTranslation = true;
    public Vector3 startTranslation;
    public Vector3 endTranslation;
    public Curve translationCurve = FXCurves.Zero;
    public LoopMode translateWrapMode;
    public float TranslateTime = 1;

    private CurveTimer rotationTimer;
    private CurveTimer translationTimer;

    /// <summary>False once a CLAMPATEND translation has arrived.</summary>
    public bool IsTranslating { get; private set; }

    public void Refresh()
    {
        Transform.LocalEuler = startRotationVector;
        rotationTimer = translationTimer = default;
        IsTranslating = true;
    }

    /// <summary>Moves from where it stands to that local position, and stays there.</summary>
    public void TranslateTo(Vector3 end)
    {
        (startTranslation, endTranslation) = (Transform.LocalPosition, end);
        (translationTimer, translateWrapMode) = (default, LoopMode.CLAMPATEND);
        IsTranslating = true;
    }

    protected override void OnStart() => Refresh();

    protected override void OnFrame()
    {
        if (useRotation)
            Rotate();
        if (!useTranslation)
            return;
        Transform.LocalPosition = Ease.Lerp(startTranslation, endTranslation, translationCurve.At(translationTimer.Time));
        translationTimer.Advance(Clock.Delta / TranslateTime, 1, translateWrapMode);
        if (translateWrapMode == LoopMode.CLAMPATEND)
            IsTranslating = translationTimer.Time < 1;
    }

    private void Rotate()
    {
        if (currentRotationType == RotationType.SIMPLE)
        {
            Transform.LocalRotation = Quaternion.Normalize(Transform.LocalRotation * Angles.FromEuler(rotationRate * Clock.Delta));
            return;
        }
        Transform.LocalEuler = Ease.Lerp(startRotationVector, endRotationVector, fancyRotationCurve.At(rotationTimer.Time));
        rotationTimer.Advance(Clock.Delta / RotationTime, 1, curveWrapMode);
    }
}
