/*
 * Renders one effect to one texture, created at the size of the first call and then reused, so a
 * later call with another resolution still gets the first texture; UIFXManager therefore keeps one
 * group per effect and resolution.
 */
using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A camera that renders one UI effect into a texture.</summary>
public sealed class UIFXGroup : Component
{
    [Stored] private Camera UIFXCamera = null!;
    [Stored] private SceneObject FXContainer = null!;

    private RenderTexture? _renderTexture;

    public SceneObject GetFXContainer() => FXContainer;

    public void SetUpRenderTexture(Vector2 resolution) =>
        UIFXCamera.Target = _renderTexture ??= DisposeOnDestroy(new RenderTexture((int)resolution.X, (int)resolution.Y));

    public void SetRawImageTexture(UIFXController controller)
    {
        SetUpRenderTexture(controller.TextureResolution);
        controller.RawImage?.Texture = _renderTexture;
    }
}
