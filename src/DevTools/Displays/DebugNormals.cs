using System.Numerics;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Draws the normals of its object's mesh, a figure's in its bind pose, while the debug lines are on.</summary>
public sealed class DebugNormals : Component
{
    [Stored] private Color col = new(1, 0, 0);

    protected override void OnFrame()
    {
        if (!Debug.editor_showDebug || (Get<MeshRenderer>()?.Mesh ?? Get<Model>()?.Figure?.Mesh) is not { } mesh)
            return;
        var toWorld = Transform.ToWorld;
        foreach (ref readonly var vertex in mesh.Vertices)
        {
            // With flat shading only one vertex of each triangle has a normal.
            if (vertex.Normal == default)
                continue;
            var start = Vector3.Transform(vertex.Position, toWorld);
            DevGui.Line(start, start + Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, toWorld)), col);
        }
    }
}
