using Brask.Pellam.Services;
using Engine;

namespace Brask.Pellam;

/// <summary>Pools of scene objects by template path. They are destroyed with the scene.</summary>
public sealed partial class ScenePoolManager : Component
{
    private static ScenePoolManager? _instance;

    // Like all asset ids: bundles list them in lower case.
    private readonly Dictionary<string, PoolConfig> _poolDict = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Raised with the template path of each object taken.</summary>
    public event Action<string>? OnGetObject;

    /// <summary>Raised with the template path of each object returned.</summary>
    public event Action<string>? OnReleaseObject;

    public static ScenePoolManager Instance => _instance = _instance.Live() ?? FindOrMake();

    /// <summary>Makes a pool with that many copies of the template.</summary>
    public static void InitPool(string templatePath, int poolSize) => Instance.Init(templatePath, poolSize);

    public static bool HasPool(string templatePath) => Instance._poolDict.ContainsKey(templatePath);

    /// <summary>Makes a pool for every template of the bundle whose name contains the folder.</summary>
    public static void InitPoolsForFolder(string bundleName, string folderPath, int poolSize)
    {
        if (ServiceLocator.Get<ITemplateSource>() is not { } source)
        {
            LogManager.LogError("InitPoolForFolder failed: there are no templates");
            return;
        }
        foreach (string name in source.GetAssetNamesFromBundle(bundleName, AssetId.TemplateExtension))
            if (name.Contains(folderPath, StringComparison.OrdinalIgnoreCase))
                InitPool(name[..^AssetId.TemplateExtension.Length], poolSize);
    }

    /// <summary>Takes an instance. It stays under the pool's holder until the caller reparents it.</summary>
    /// <returns>Null when the template can't be loaded.</returns>
    public static T? GetObject<T>(string templatePath) where T : class, IPoolObject => (T?)Instance.Take(templatePath);

    public static void ReleaseObject(IPoolObject? poolObject)
    {
        if (poolObject == null)
            LogManager.LogError("Trying to release a null poolObject.");
        else
            Instance.Release(poolObject);
    }

    /// <summary>Destroys the idle copies; those in use live on.</summary>
    public static void DestroyPool(string templatePath)
    {
        if (Instance._poolDict.Remove(templatePath, out var pool))
            pool.Transform.Object.Destroy();
        else
            LogManager.LogError("Missing prefab key from pool: " + templatePath);
    }

    protected override void OnDestroy()
    {
        _poolDict.Clear();
        if (_instance == this)
            _instance = null;
    }

    private static ScenePoolManager FindOrMake() =>
        (Scenes.Find("pool_manager") ?? new SceneObject("pool_manager")).GetOrAdd<ScenePoolManager>();

    private void Init(string templatePath, int poolSize)
    {
        if (_poolDict.ContainsKey(templatePath))
        {
            LogManager.LogError("Pool already initialized for: " + templatePath);
            return;
        }
        if (LoadPoolTemplate(templatePath) is not { } template)
            return;

        // Another scene may be the active one by now, and unload earlier.
        var holder = new SceneObject(templatePath);
        holder.SetParent(Object);
        var pool = new PoolConfig(holder.Transform, poolSize);
        for (int i = 0; i < poolSize; i++)
            InstantiateTemplateToPool(templatePath, template, pool);
        _poolDict.Add(templatePath, pool);
    }

    private IPoolObject? Take(string templatePath)
    {
        if (!_poolDict.ContainsKey(templatePath))
            Init(templatePath, 1);
        if (!_poolDict.TryGetValue(templatePath, out var pool))
            return null;
        if (pool.Queue.Count == 0)
        {
            if (LoadPoolTemplate(templatePath) is not { } template)
                return null;
            InstantiateTemplateToPool(templatePath, template, pool);
        }

        if (pool.Queue.Take().Live() is not { } poolObject)
        {
            LogManager.LogError("Pool object is null for prefab: " + templatePath);
            return null;
        }
        poolObject.OnReuse();
        OnGetObject?.Invoke(templatePath);
        return poolObject;
    }

    private void Release(IPoolObject poolObject)
    {
        // It was destroyed together with its parent or scene, or will be before the next frame.
        if (poolObject.Live() == null || poolObject.GetTransform().Object.IsMarkedInTree())
            return;
        string templatePath = poolObject.TemplatePath;
        var pool = _poolDict.GetValueOrDefault(templatePath);
        if (pool != null && pool.Queue.Contains(poolObject))
        {
            LogManager.LogError("Object was already released to pool: " + templatePath);
            return;
        }

        poolObject.OnRelease();
        if (pool == null)
        {
            LogManager.LogError("Missing prefab key from pool: " + templatePath);
            return;
        }
        poolObject.GetTransform().Object.SetParent(pool.Transform.Object);
        pool.Queue.TryAdd(poolObject);
        OnReleaseObject?.Invoke(templatePath);
    }
}
