using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam;

/// <summary>Loads sprites for images one at a time, so that a list full of them doesn't stall a frame.</summary>
public sealed class AsyncImageLoaderManager : Component, IAsyncImageLoaderManager
{
    /// <param name="SpritePath">A path in the bundles or a URL.</param>
    public sealed record Request(AsyncImageController Requester, string SpritePath, Action<Response>? OnLoad);

    /// <param name="SpriteLoadedId">The path that was asked for.</param>
    public sealed record Response(string SpriteLoadedId, Sprite? Sprite);

    private const string OBJECT_NAME = "pf_core_async_image_loader_manager";
    private const string WEB = "http";

    private static AsyncImageLoaderManager? _instance;

    // By URL. Failed downloads are not retried until this is cleared.
    private readonly Dictionary<string, Sprite?> _dlcSprites = [];
    private readonly Queue<Request> _loadRequests = [];
    private bool _processing;

    public static AsyncImageLoaderManager Instance =>
        _instance.Live() ?? new SceneObject(OBJECT_NAME).Add<AsyncImageLoaderManager>();

    public void LoadSpriteAsync(Request request)
    {
        _loadRequests.Enqueue(request);
        if (!_processing)
            Run(Process());
    }

    public void ClearDLC() => _dlcSprites.Clear();

    protected override void OnCreate()
    {
        _instance = this;
        Object.Persist();
        ServiceLocator.Register<IAsyncImageLoaderManager>(this);
    }

    protected override void OnDestroy() => ServiceLocator.Unregister<IAsyncImageLoaderManager>(this);

    /// <summary>Starts at most one new load a frame and waits for none.</summary>
    private IEnumerator<Wait> Process()
    {
        _processing = true;
        try
        {
            yield return Wait.Frame;
            while (_loadRequests.TryDequeue(out var request))
                if (IsWanted(request) && !Load(request))
                    yield return Wait.Frame;
        }
        finally
        {
            // An exception in a listener must not keep all later images from loading.
            _processing = false;
        }
    }

    /// <summary>The image may have been destroyed, or may want another sprite by now.</summary>
    private static bool IsWanted(Request request) =>
        request.Requester.Live()?.SpriteToLoad == request.SpritePath;

    /// <returns>Whether it was already loaded.</returns>
    private bool Load(Request request)
    {
        string path = request.SpritePath;
        if (path.StartsWith(WEB, StringComparison.Ordinal))
        {
            if (_dlcSprites.TryGetValue(path, out var known))
            {
                Answer(request, known);
                return true;
            }
            DownloadManager.Instance.DownloadTextureToSprite(path, sprite =>
            {
                _dlcSprites.TryAdd(path, sprite);
                Answer(request, sprite);
            });
            return false;
        }

        string id = path + AssetId.TemplateExtension;
        bool isThere = AssetManager.Instance?.GetLoadedAsset(id) != null;
        AssetManager.Instance?.LoadAsset(
            id,
            asset =>
            {
                if ((asset as SceneObject)?.Get<Image>() is { } image)
                    Answer(request, image.Sprite);
            },
            AssetManager.AssetStorage.TEMPORARY);
        return isThere;
    }

    private static void Answer(Request request, Sprite? sprite)
    {
        if (request.Requester.Live() != null)
            request.OnLoad?.Invoke(new(request.SpritePath, sprite));
    }
}
