using System.Numerics;

namespace Engine;

// What it can see: settled once for each picture.
public sealed partial class Camera
{
    /// <summary>The four sides of what it shows, then near and far: points in sight have no negative distance.</summary>
    private readonly Plane[] frustum = new Plane[6];

    /// <summary>From the world to the picture's cube, as of the picture that is being drawn.</summary>
    internal Matrix4x4 ToClip { get; private set; }

    /// <summary>Leaves out what lets light through.</summary>
    internal bool OpaqueOnly { get; set; }

    internal void UpdateFrustum()
    {
        var m = ToClip = View * Projection;
        var (x, y, z, w) = (Column(m.M11, m.M21, m.M31, m.M41), Column(m.M12, m.M22, m.M32, m.M42), Column(m.M13, m.M23, m.M33, m.M43), Column(m.M14, m.M24, m.M34, m.M44));
        (frustum[0], frustum[1], frustum[2], frustum[3], frustum[4], frustum[5]) =
            (new(w + x), new(w - x), new(w + y), new(w - y), new(w + z), new(w - z));

        static Vector4 Column(float a, float b, float c, float d) => new(a, b, c, d);
    }

    /// <summary>Whether it looks at the renderer's layer and place.</summary>
    internal bool Shows(Renderer renderer) => (LayerMask & 1 << renderer.Object.Layer) != 0 && IsInFrustum(renderer.Bounds);

    /// <summary>Whether a box may be in sight; of those just outside a corner some count as seen.</summary>
    internal bool IsInFrustum(in Bounds bounds)
    {
        var (center, half) = (bounds.Center, bounds.Size / 2);
        foreach (ref readonly var side in frustum.AsSpan())
            if (Plane.DotCoordinate(side, center) + Vector3.Dot(Vector3.Abs(side.Normal), half) < 0)
                return false;
        return true;
    }
}
