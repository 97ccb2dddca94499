using Brask.Client;
using Engine;

namespace Brask.Pellam;

/// <summary>Fetches images from URLs.</summary>
public sealed class DownloadManager : Component
{
    private const string OBJECT_NAME = "download_manager";
    private const int MAX_IMAGE_BYTES = 16 * 1024 * 1024;

    private static DownloadManager? _instance;

    public static DownloadManager Instance =>
        _instance = _instance.Live() ?? (Scenes.Find(OBJECT_NAME) ?? new SceneObject(OBJECT_NAME)).GetOrAdd<DownloadManager>();

    /// <param name="imageId">The image's URL.</param>
    /// <param name="onSpriteDownloaded">Receives the sprite or null, inside the call if the image is cached on disk.</param>
    public void DownloadTextureToSprite(string imageId, Action<Sprite?>? onSpriteDownloaded) =>
        App.Observe(LoadSprite(imageId, onSpriteDownloaded));

    /// <summary>Shows the image without caching it.</summary>
    public void DownloadTextureToImage(string imageId, Image image) => App.Observe(ShowImage(imageId, image));

    private async Task LoadSprite(string imageId, Action<Sprite?>? onSpriteDownloaded)
    {
        var texture = CacheManager.Instance?.LoadTexture(imageId);
        if (texture == null)
        {
            texture = await Download(imageId);
            if (texture != null)
                CacheManager.Instance?.SaveTextureToCache(texture, imageId);
        }
        onSpriteDownloaded?.Invoke(texture == null ? null : new Sprite(imageId, texture));
    }

    private async Task ShowImage(string imageId, Image image)
    {
        if (await Download(imageId) is { } texture && image.Live() is { } shown)
            shown.Sprite = new Sprite(imageId, texture);
    }

    private async Task<Texture?> Download(string imageId)
    {
        byte[] file;
        try
        {
            // If the body is an image, use it regardless of the status code.
            file = await PlainHttp.DownloadAsync(imageId, MAX_IMAGE_BYTES, mustSucceed: false);
        }
        catch (Exception failure)
        {
            // Quitting stops the local server, and with it the downloads that are still running.
            if (!Destroyed)
                LogManager.LogError($"Error in www for image: {failure.Message}, {imageId}");
            return null;
        }
        try
        {
            return await Texture.ReadUntrustedAsync(file, imageId);
        }
        catch (Exception failure)
        {
            LogManager.LogError("Texture is null: " + imageId);
            LogManager.LogWarning($"It can't be read: {failure.Message}");
            return null;
        }
    }
}
