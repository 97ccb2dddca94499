namespace Engine;

/// <summary>Cuts drawing and hits of everything below its object at its rectangle, turned or not.</summary>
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
