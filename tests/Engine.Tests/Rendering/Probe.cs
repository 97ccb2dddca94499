/*
 * Stands in for a visible object: the camera asks it for a mesh, it adds its name to a shared
 * static list and returns null, so no geometry is needed.
 */
using System.Numerics;

namespace Engine.Tests.Rendering;

/// <summary>Notes when it is drawn.</summary>
public sealed class Probe : Renderer
{
    public static readonly List<string> Drawn = [];

    /// <summary>
    /// A box two units wide around the position.
    /// </summary>
    public override Bounds Bounds => new(Transform.WorldPosition - Vector3.One, Transform.WorldPosition + Vector3.One);

    internal override IMesh? MeshFor(Camera camera)
    {
        Drawn.Add(Object.Name);
        return null;
    }

    public static Probe Make(string name, Vector3 position, Material material)
    {
        var probe = new SceneObject(name).Add<Probe>();
        (probe.Transform.WorldPosition, probe.SharedMaterials) = (position, [material]);
        return probe;
    }
}
