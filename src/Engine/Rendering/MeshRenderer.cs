/*
 * Gives the base class a mesh assigned from code, starting with the scenery material and using the
 * same mesh for every camera.
 */
namespace Engine;

/// <summary>Shows a mesh that was made in code.</summary>
public sealed class MeshRenderer : Renderer
{
    public MeshRenderer() => SharedMaterials = [Material.Scenery];

    public Mesh? Mesh { get; set; }

    /// <summary>
    /// Without a mesh, the box shrinks to a point at the object's position.
    /// </summary>
    public override Bounds Bounds => Mesh is { } mesh ? mesh.Bounds.Transformed(Transform.ToWorld) : new(Transform.WorldPosition, Transform.WorldPosition);

    internal override IMesh? MeshFor(Camera camera) => Mesh;

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        ((MeshRenderer)copy).Mesh = Mesh;
    }
}
