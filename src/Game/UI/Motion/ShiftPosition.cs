/*
 * Slides its object from where it was at Init to that place plus Delta, following the Progress
 * that ShiftBase counts. On the way back Progress falls, so start and target stay the same.
 */
using System.Numerics;

namespace Brask.Sarvik.UI;

/// <summary>Moves its object by an offset.</summary>
public sealed class ShiftPosition : ShiftBase
{
    public Vector3 Delta;
    public bool UseLocalPositionAsStart;

    private Vector3 start, target;

    public override void Init()
    {
        // Must precede the base call, which may activate at once and so need the start.
        start = UseLocalPositionAsStart ? Transform.LocalPosition : Transform.WorldPosition;
        base.Init();
    }

    public override void Activate()
    {
        base.Activate();
        // The base call comes first because it may run Init, which sets start and ScreenScale. At
        // a scale of 100, a Delta of 50 moves by 0.5.
        target = start + Delta / ScreenScale;
    }

    protected override void UpdateAction()
    {
        // Without a root there is no scale.
        if (float.IsFinite(target.X + target.Y + target.Z))
        {
            var position = Vector3.Lerp(start, target, Progress);
            if (ConvertToScreenSpace)
                Transform.WorldPosition = position;
            else
                Transform.LocalPosition = position;
        }
        base.UpdateAction();
    }
}
