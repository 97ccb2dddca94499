using Brask.Pellam.UI.News;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The picture of a contest or coliseum season: from the content host, or from the bundles.</summary>
public static class EventPicture
{
    /// <param name="streamPath">Below the content host, or a web address. Empty: the bundles' picture is shown.</param>
    /// <param name="localPath">Without a sprite there, the default picture is shown.</param>
    /// <param name="spinner">Shown while the picture is on its way.</param>
    public static void Show(UIImage? image, string streamPath, string localPath, string defaultPath, SceneObject? spinner)
    {
        spinner.SafeSetActive(streamPath.Length > 0);
        if (image == null)
            return;
        image.asyncController.Reset();
        image.Sprite = streamPath.Length > 0 ? null : UIPrefabsManager.LoadSpriteOrDefault(localPath, defaultPath);
        if (streamPath.Length == 0)
            return;
        image.RegisterOnAsyncSpriteLoaded(() => spinner.SafeSetActive(false));
        image.asyncSprite = NewsHelper.GetContentURL(streamPath);
    }
}
