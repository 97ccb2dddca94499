/*
 * Lends pooled objects to the store's cells and counts who still needs the pools. The first hold
 * fills pools for the common parts, GetObject notes further paths as they are asked for, and the
 * release of the last hold destroys the noted pools. Objects that come back after their pool has
 * gone are destroyed instead of kept.
 */
using Brask.Sarvik;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <inheritdoc cref="IStorePoolProvider"/>
public sealed class StorePoolProvider : IStorePoolProvider
{
    private static readonly (string Path, int Size)[] commonParts =
    [
        (StoreHelper.GetTagPathForPosition(StoreTagController.Position.Left), 4),
        (StoreHelper.GetTagPathForPosition(StoreTagController.Position.Right), 4),
        (StoreHelper.STORE_WIDGET_ICON_PREFAB, 8),
    ];

    private readonly HashSet<string> pools = [];
    private int holds;

    public IDisposable KeepPools()
    {
        if (holds++ == 0)
            CreatePools();
        return new Hold(this);
    }

    public T? GetObject<T>(string path) where T : class, IPoolObject
    {
        // Noted so that DestroyPools also reaches pools outside the common parts.
        pools.Add(Const.UI_BUNDLE + path);
        return ScenePoolManager.GetObject<T>(Const.UI_BUNDLE + path);
    }

    public void ReleaseObject(IPoolObject poolObject)
    {
        // A screen that moves out still shows its cells when the pools have gone.
        if (ScenePoolManager.HasPool(poolObject.TemplatePath))
            ScenePoolManager.ReleaseObject(poolObject);
        else
            poolObject.GetTransform().Object.Destroy();
    }

    private void CreatePools()
    {
        // A path that an earlier GetObject noted still gets its pool here if none exists.
        foreach (var (path, size) in commonParts)
            if (pools.Add(Const.UI_BUNDLE + path) || !ScenePoolManager.HasPool(Const.UI_BUNDLE + path))
                ScenePoolManager.InitPool(Const.UI_BUNDLE + path, size);
    }

    private void DestroyPools()
    {
        // They may have gone with their scene.
        if (!App.Quitting)
            foreach (string path in pools.Where(ScenePoolManager.HasPool))
                ScenePoolManager.DestroyPool(path);
        pools.Clear();
    }

    private sealed class Hold(StorePoolProvider provider) : IDisposable
    {
        private bool released;

        public void Dispose()
        {
            // A second Dispose of the same hold must not count: with two holds, disposing one of
            // them twice leaves holds at 1 and the pools stay.
            if (!released && --provider.holds == 0)
                provider.DestroyPools();
            released = true;
        }
    }
}
