using System.Numerics;

namespace Engine;

// Frustum culling, updated once per draw.
public sealed partial class Camera
{
    /// <summary>The four side planes, then near and far. Visible points have a non-negative distance to each.</summary>
    private readonly Plane[] frustum = new Plane[6];

    /// <summary>The world-to-clip matrix of the current draw.</summary>
    internal Matrix4x4 ToClip { get; private set; }

    /// <summary>Skips transparent objects.</summary>
    [NotStored]
    public bool OpaqueOnly { get; set; }

    internal void UpdateFrustum()
    {
        var m = ToClip = View * Projection;
        var (x, y, z, w) = (Column(m.M11, m.M21, m.M31, m.M41), Column(m.M12, m.M22, m.M32, m.M42), Column(m.M13, m.M23, m.M33, m.M43), Column(m.M14, m.M24, m.M34, m.M44));
        (frustum[0], frustum[1], frustum[2], frustum[3], frustum[4], frustum[5]) =
            (new(w + x), new(w - x), new(w + y), new(w - y), new(w + z), new(w - z));

        static Vector4 Column(float a, float b, float c, float d) => new(a, b, c, d);
    }

    /// <summary>Whether the renderer is on a visible layer and inside the frustum.</summary>
    internal bool Shows(Renderer renderer) => (LayerMask & 1 << renderer.Object.Layer) != 0 && IsInFrustum(renderer.Bounds);

    /// <summary>A conservative test: some boxes just outside a corner count as visible.</summary>
    internal bool IsInFrustum(in Bounds bounds)
    {
        var (center, half) = (bounds.Center, bounds.Size / 2);
        foreach (ref readonly var side in frustum.AsSpan())
            if (Plane.DotCoordinate(side, center) + Vector3.Dot(Vector3.Abs(side.Normal), half) < 0)
                return false;
        return true;
    }
}
