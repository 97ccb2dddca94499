namespace Engine;

/// <summary>Renders the depth of the opaque objects that a camera sees into a texture that shaders can sample.</summary>
public sealed class DepthCapture : IDisposable
{
    private Camera? camera;

    /// <returns>A texture whose red channel runs from 0 at the near plane to 1 at the far plane, not linearly.</returns>
    public Texture Render(Camera source, int width, int height)
    {
        camera ??= CreateCamera();
        (width, height) = (Math.Max(1, width), Math.Max(1, height));
        if (camera.Target?.Width != width || camera.Target.Height != height)
        {
            camera.Target?.Dispose();
            camera.Target = RenderTexture.CreateDepthOnly(width, height);
        }
        camera.LayerMask = source.LayerMask;
        camera.ViewOverride = source.View;
        camera.ProjectionOverride = source.Projection;
        camera.DrawNow();
        return camera.Target;
    }

    /// <summary>Frees the texture. The next capture makes a new one.</summary>
    public void Dispose()
    {
        camera?.Target?.Dispose();
        camera = null;
    }

    /// <summary>A camera outside every scene that writes only depth.</summary>
    internal static Camera CreateCamera()
    {
        var camera = SceneObject.Prototype("depth").Add<Camera>();
        (camera.ReplacementShader, camera.OpaqueOnly) = (Shader.BuiltIn("distance"), true);
        return camera;
    }
}
