using System.Numerics;
using Engine;

namespace Brask.Pellam;

/// <summary>Moves its object along a curve a number of times, then restores its position.</summary>
public sealed class AnimCurveTool : Component
{
    /// <summary>The duration of one pass, in seconds.</summary>
    public float Duration = 1;

    /// <summary>Maps normalized time to the fraction of the distance covered.</summary>
    public Curve Curve = Curve.Linear;

    /// <summary>For editors only.</summary>
    public Vector3 TargetPos;

    private int _count;
    private Action? _onComplete;
    private Vector3 _origPos;

    public bool IsAnimating { get; private set; }

    public void Animate(Vector3 startPos, Vector3 targetPos, Action? onComplete = null, int count = 0)
    {
        StopAnimation();
        _count = 0;
        IsAnimating = true;
        _onComplete = onComplete;
        _origPos = Transform.LocalPosition;
        if (Run(AnimateRoutine(startPos, targetPos, count)).Ending == Ending.Skipped)
            Finish();
    }

    public void StopAnimation() => StopAllSteps();

    private IEnumerator<Wait> AnimateRoutine(Vector3 startPos, Vector3 targetPos, int count)
    {
        try
        {
            do
                yield return Wait.For(Pass(startPos, targetPos));
            while (++_count < count);
        }
        finally
        {
            // Also runs when it is stopped or its object is destroyed.
            Finish();
        }
    }

    private IEnumerator<Wait> Pass(Vector3 startPos, Vector3 targetPos)
    {
        float time, elapsed = 0;
        do
        {
            elapsed += Clock.Delta;
            time = elapsed / Duration;
            Transform.WorldPosition = startPos + (targetPos - startPos) * Curve.At(time);
            yield return Wait.Frame;
        }
        while (time < 1);
    }

    private void Finish()
    {
        IsAnimating = false;
        Transform.LocalPosition = _origPos;
        var onComplete = _onComplete;
        _onComplete = null;
        onComplete?.Invoke();
    }
}
