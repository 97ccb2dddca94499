namespace Engine;

/// <summary>Clips the drawing and hit testing of its descendants to its rectangle, which may be rotated.</summary>
[NeedsRect]
public sealed class ClipRect : Component
{
    protected override void OnEnable()
    {
        Rect.Clip = this;
        Rect.Tree?.Change(CanvasChanges.Hierarchy);
    }

    protected override void OnDisable()
    {
        Rect.Clip = null;
        Rect.Tree?.Change(CanvasChanges.Hierarchy);
    }
}
