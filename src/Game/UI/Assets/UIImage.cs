using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An image that can load its sprite asynchronously.</summary>
public sealed class UIImage : Image
{
    /// <summary>Hidden until the first sprite is there.</summary>
    public bool InitializeOnStart = true;

    private AsyncImageController? _asyncController;

    /// <summary>A path in the bundles or a URL.</summary>
    public string asyncSprite
    {
        set => asyncController.SpriteToLoad = value;
    }

    public AsyncImageController asyncController => _asyncController = _asyncController.Live() ?? MakeController();

    public void RegisterOnAsyncSpriteLoaded(Action onLoaded) => asyncController.SetOnLoad(onLoaded);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _asyncController.Live()?.Destroy();
        Sprite = null;
    }

    private AsyncImageController MakeController()
    {
        var controller = Object.Add<AsyncImageController>();
        controller.InitializeOnStart = InitializeOnStart;
        return controller;
    }
}
