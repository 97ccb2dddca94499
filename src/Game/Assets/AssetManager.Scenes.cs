using Engine;

namespace Brask;

// Loading scenes out of their bundles.
public sealed partial class AssetManager
{
    // Loads run in request order, so that the scene of an abandoned mode can't land in the next mode.
    private readonly List<object> sceneLoads = [];

    /// <param name="sceneName">The scene's bundle and its name.</param>
    /// <param name="cb">Always called. If the file is missing, the scene is empty.</param>
    /// <param name="additive">All other scenes stay.</param>
    public void LoadScene(string sceneName, Action cb, bool additive = false)
    {
        if (!additive)
            PurgeAssets();
        Run(_LoadScene(sceneName, cb, additive));
    }

    /// <summary>Loads a scene as a step function. Stopping the steps doesn't cancel the load.</summary>
    public IEnumerator<Wait> LoadSceneStep(string sceneName, bool additive = false)
    {
        if (!additive)
            PurgeAssets();
        yield return Wait.For(Run(_LoadScene(sceneName, null, additive)));
    }

    private IEnumerator<Wait> _LoadScene(string id, Action? cb, bool additive)
    {
        object turn = new();
        sceneLoads.Add(turn);
        try
        {
            while (sceneLoads[0] != turn)
                yield return Wait.Frame;
            string bundle = GetBundleFromId(id);
            yield return Wait.For(LoadBundleAsync(bundle));
            yield return Wait.For(Scenes.Load(id, additive));
            CloseAfterLoads(bundle);
        }
        finally
        {
            sceneLoads.Remove(turn);
        }
        cb?.Invoke();
        yield return Wait.Frame;
    }
}
