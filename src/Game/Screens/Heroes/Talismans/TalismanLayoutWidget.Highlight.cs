using Engine;

namespace Brask.Sarvik.UI;

// The marker of the chosen slot, which travels round the wheel.
public sealed partial class TalismanLayoutWidget
{
    private const float DEGREES_PER_SLOT = 45;
    private const float TRAVEL_SECONDS = 0.25f;

    private float markerAngle;
    private int hiddenInFrame = -1;
    private Tween? travel;

    public void SetHighlightedTalisman(int buttonId, bool isHighlighted)
    {
        GetButtonById(buttonId)?.SetHighlight(isHighlighted);
        if (_HighlightPivot.Live() is not { } pivot)
            return;
        float angle = -DEGREES_PER_SLOT * (buttonId - 1);
        travel?.Cancel();
        // The marker travels when it changes from one slot to another.
        if (isHighlighted && hiddenInFrame == Clock.Frame)
            travel = Tween.Number(Object, markerAngle, markerAngle + MathF.IEEERemainder(angle - markerAngle, 360), TRAVEL_SECONDS, TurnMarker, Curve.Smooth);
        else
            TurnMarker(angle);
        pivot.Object.Active = isHighlighted;
        hiddenInFrame = isHighlighted ? -1 : Clock.Frame;
    }

    private void TurnMarker(float angle)
    {
        markerAngle = angle;
        _HighlightPivot!.LocalEuler = new(0, 0, angle);
        // It stays upright on its way.
        foreach (var marker in _HighlightPivot.Object.Children)
            marker.Transform.LocalEuler = new(0, 0, -angle);
    }
}
