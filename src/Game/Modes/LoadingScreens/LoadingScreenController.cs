using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A window with one image that fills the screen.</summary>
public sealed class LoadingScreenController : WindowController
{
    [Stored] private Image brandImage = null!;

    private Texture? tex;

    /// <param name="img">The full path of a PNG or JPEG file. Without a good one the window keeps its own image.</param>
    public void Init(string img, Action? cb)
    {
        if (File.Exists(img))
            Show(img);
        cb?.Invoke();
    }

    protected override void OnDestroy()
    {
        if (tex == null)
            return;
        // Release the full-screen image, since the next scene needs the memory.
        brandImage.Sprite = null;
        tex.Dispose();
        Engine.Assets.ReleaseUnused();
    }

    private void Show(string img)
    {
        try
        {
            tex = Texture.Read(File.ReadAllBytes(img), img);
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return;
        }
        brandImage.Sprite = new Sprite(img, tex);
        brandImage.KeepAspect = false;
    }
}
