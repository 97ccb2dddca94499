/*
 * Steps a time along a curve and applies the loop mode at either end; owners sample Time before
 * each Advance.
 */
using static TransformHelper;

/// <summary>A position on a curve. The default stands at 0 and runs forward.</summary>
internal struct CurveTimer
{
    private bool isBackward;
    private bool isStopped;

    public float Time { get; private set; }

    public void Advance(float step, float end, LoopMode mode)
    {
        if (!isStopped)
            Time += isBackward ? -step : step;
        if (Time >= end)
        {
            // With end 1, reaching 1.1 gives 0 for LOOP and ONCE, otherwise 1; the excess is
            // dropped.
            Time = mode is LoopMode.LOOP or LoopMode.ONCE ? 0 : end;
            (isStopped, isBackward) = (mode == LoopMode.ONCE, mode == LoopMode.PINGPONG);
        }
        else if (Time <= 0)
        {
            (Time, isBackward) = (0, false);
        }
    }
}
