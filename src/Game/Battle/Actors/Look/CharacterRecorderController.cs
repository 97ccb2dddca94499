/*
 * Publishes the most recently created recorder through Instance and gives its camera a square
 * texture to draw into; Instance turns null once that recorder is destroyed.
 */
using Engine;

namespace Brask.Sarvik;

/// <summary>Renders a character into a texture, for a view in the UI.</summary>
public sealed class CharacterRecorderController : Component
{
    private const int TextureSize = 1024;

    private static CharacterRecorderController? instance;

    [Stored] private Camera? _RenderCamera = null;

    public Transform? CharacterPosition;

    public static CharacterRecorderController? Instance => instance.Live();

    public Camera? RenderCamera => _RenderCamera;

    public RenderTexture? RenderTexture { get; private set; }

    protected override void OnCreate()
    {
        instance = this;
        // Without a camera the right-hand side is not evaluated, so RenderTexture stays null too.
        _RenderCamera?.Target = RenderTexture = DisposeOnDestroy(new RenderTexture(TextureSize, TextureSize));
    }
}
