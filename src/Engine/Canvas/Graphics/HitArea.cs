/*
 * Receives pointer events across its rectangle without drawing.
 */
namespace Engine;

/// <summary>An invisible hit target.</summary>
public sealed class HitArea : Graphic
{
    public HitArea() => HitTarget = true;

    /// <summary>
    /// IsHit needs no vertices.
    /// </summary>
    protected override void BuildMesh(UIMesh mesh, in Area area, float pixelsPerUnit)
    {
    }
}
