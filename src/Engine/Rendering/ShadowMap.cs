using System.Numerics;

namespace Engine;

/// <summary>Renders shadows along this object's forward direction, in a square around it. The one enabled last is used.</summary>
public sealed class ShadowMap : Component
{
    private static readonly UniformName isOn = "Shadowed";
    private static readonly UniformName depthTexture = "shadowMap";
    private static readonly UniformName toShadow = "toShadow";

    /// <summary>Prevents shadow acne where the map is coarse.</summary>
    private const float DEPTH_BIAS = 0.0015f;

    private static readonly List<ShadowMap> all = [];
    private Camera? camera;

    /// <summary>The layers that cast shadows, one bit each.</summary>
    public int LayerMask { get; set; } = -1;

    /// <summary>The width, height and depth of the shadow volume.</summary>
    public float Size { get; set; } = 30;

    /// <summary>The width and height of the map in pixels.</summary>
    public int Resolution { get; set; } = 2048;

    internal static void DrawCurrent()
    {
        ShaderGlobals.View.Set(isOn, all.Count > 0);
        if (all.Count > 0)
            all[^1].Draw();
    }

    protected override void OnEnable() => all.Add(this);

    protected override void OnDisable()
    {
        all.Remove(this);
        camera?.Target?.Dispose();
        camera = null;
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var map = (ShadowMap)copy;
        map.LayerMask = LayerMask;
        map.Size = Size;
        map.Resolution = Resolution;
    }

    private void Draw()
    {
        camera ??= DepthCapture.CreateCamera();
        if (camera.Target?.Width != Resolution)
        {
            camera.Target?.Dispose();
            camera.Target = RenderTexture.CreateDepthOnly(Resolution, Resolution);
        }
        camera.LayerMask = LayerMask;
        camera.Transform.WorldRotation = Transform.WorldRotation;
        camera.Transform.WorldPosition = Transform.WorldPosition - Transform.Forward * (Size / 2);
        camera.ProjectionOverride = new Matrix4x4 { M11 = 2 / Size, M22 = 2 / Size, M33 = -2 / Size, M43 = -1, M44 = 1 };
        // The texture must not be sampled while it is the render target.
        ShaderGlobals.View.Set(depthTexture, (Texture?)null);
        camera.DrawNow();
        ShaderGlobals.View.Set(depthTexture, camera.Target);
        // From clip space to the texture, whose top row comes first.
        ShaderGlobals.View.Set(toShadow, camera.ToClip * Matrix4x4.CreateScale(0.5f, -0.5f, 0.5f) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0.5f - DEPTH_BIAS));
    }
}
