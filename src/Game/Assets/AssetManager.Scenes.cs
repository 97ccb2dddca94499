using Engine;

namespace Brask;

// Loading scenes out of their bundles.
public sealed partial class AssetManager
{
    // In the order asked: the scene of a mode that was left while it loaded must not land in the next one.
    private readonly List<object> sceneLoads = [];

    /// <param name="sceneName">The scene's bundle and its name.</param>
    /// <param name="cb">Comes in any case: without its file the scene is an empty one.</param>
    /// <param name="additive">All other scenes stay.</param>
    public void LoadScene(string sceneName, Action cb, bool additive = false)
    {
        if (!additive)
            PurgeAssets();
        Run(_LoadScene(sceneName, cb, additive));
    }

    /// <summary>For callers that wait. The load goes on when they are stopped.</summary>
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
