using System.Numerics;
using Brask.Client.Model;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>A product's picture. It is ready when the picture has loaded.</summary>
public sealed class StoreIconController : StoreWidget, IStoreIcon
{
    [Stored] private UIImage _Image = null!;

    private string? iconPath;
    private string? loadingPath;

    public override void Init(StoreProduct product)
    {
        if (product.Icons is [var icon, ..])
            Init(icon.Id);
    }

    /// <param name="icon">Its id is the picture's path.</param>
    public void Set(IconConfig icon, bool isInteractable, Vector2 tooltipOffset) => Init(icon.Id);

    /// <param name="path">Below the folder of common icons, or the address of an image in the web.</param>
    public void Init(string path)
    {
        if (path != iconPath)
            Load(path);
    }

    private void Load(string path)
    {
        (iconPath, IsReady) = (path, false);
        loadingPath = StoreHelper.GetProductIconPath(path);
        if (loadingPath.Length == 0)
            loadingPath = Const.UI_BUNDLE + StoreHelper.DEFAULT_PRODUCT_ICON;
        _Image.asyncController.Reset();
        _Image.Sprite = null;
        _Image.RegisterOnAsyncSpriteLoaded(OnLoaded);
        _Image.asyncSprite = loadingPath;
    }

    private void OnLoaded()
    {
        // An earlier picture may arrive after another one was asked for.
        if (_Image.asyncController.SpriteToLoad != loadingPath)
            return;
        _Image.Sprite ??= UIPrefabsManager.LoadSprite(StoreHelper.DEFAULT_PRODUCT_ICON);
        IsReady = true;
    }
}
