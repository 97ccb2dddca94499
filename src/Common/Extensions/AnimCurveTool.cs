using System.Numerics;
using Engine;

namespace Brask.Pellam;

/// <summary>Moves its object along a curve, as often as asked, and puts it back.</summary>
public sealed class AnimCurveTool : Component
{
    /// <summary>Of one pass, in seconds.</summary>
    public float Duration = 1;

    /// <summary>How much of the way lies behind it, by the passed part of the time.</summary>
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
        (_count, IsAnimating, _onComplete, _origPos) = (0, true, onComplete, Transform.LocalPosition);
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
            // Also when it is stopped or its object goes.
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
