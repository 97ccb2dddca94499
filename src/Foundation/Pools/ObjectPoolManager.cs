namespace Brask.Pellam;

/// <summary>
/// Pools of plain objects by name, so that hot paths reuse objects instead of making them.
/// <see cref="Instance"/> serves the whole program; a battle has a manager of its own.
/// </summary>
public sealed class ObjectPoolManager
{
    private static ObjectPoolManager? _instance;

    private readonly Dictionary<string, ObjectPoolConfig> _objectPoolDict = [];

    public static ObjectPoolManager Instance => _instance ??= new ObjectPoolManager();

    /// <summary>Drops the instance with all its pools.</summary>
    public static void ResetInstance() => _instance = null;

    public void InitPool<T>(string id, int poolSize) where T : class, new() =>
        InitPool(id, poolSize, static () => new T(), static () => new T());

    /// <summary>A pool of lists, each with room for <paramref name="listSize"/> entries.</summary>
    public void InitPoolWithList<T>(string id, int listSize, int poolSize) =>
        InitPool(id, poolSize, () => new List<T>(listSize), static () => new List<T>());

    /// <summary>Takes the object that has been idle longest. The caller must release it.</summary>
    /// <returns>Null when there is no such pool.</returns>
    public T? GetObject<T>(string id) where T : class
    {
        if (Find(id) is not { } pool)
            return null;
        if (pool.Queue.Count == 0)
        {
            Log("Adding a new object to the pool. Consider increasing the size on the Init call. ID: " + id);
            pool.Grow();
        }

        object? poolObject = pool.Queue.Take();
        if (poolObject == null)
            Log("Pool object is null for id: " + id);
        return (T?)poolObject;
    }

    public void ReleaseObject(string id, object? poolObject)
    {
        if (poolObject == null)
            Log("Trying to release a null poolObject.");
        else if (Find(id) is { } pool)
            Release(id, pool, poolObject);
    }

    public void ReleaseObjects<T>(string id, List<T>? poolObjects) where T : class?
    {
        if (poolObjects == null)
        {
            Log("Trying to release a null poolObjects.");
        }
        else if (Find(id) is { } pool)
        {
            foreach (var poolObject in poolObjects)
                Release(id, pool, poolObject);
        }
    }

    public bool ObjectPoolExists(string id) => _objectPoolDict.ContainsKey(id);

    public void DestroyObjectPool(string id)
    {
        if (!_objectPoolDict.Remove(id))
            Log("Missing object key from pool: " + id);
    }

    private void InitPool(string id, int poolSize, Func<object> createFirst, Func<object> createMore)
    {
        if (_objectPoolDict.ContainsKey(id))
        {
            Log("Pool already initialized for: " + id);
            return;
        }

        var pool = new ObjectPoolConfig(poolSize, createMore);
        for (int i = 0; i < poolSize; i++)
            pool.Queue.TryAdd(createFirst());
        _objectPoolDict.Add(id, pool);
    }

    private ObjectPoolConfig? Find(string id)
    {
        if (_objectPoolDict.TryGetValue(id, out var pool))
            return pool;
        Log("Missing id key from pool: " + id);
        return null;
    }

    private static void Release(string id, ObjectPoolConfig pool, object? poolObject)
    {
        if (!pool.Queue.TryAdd(poolObject))
            Log("Object was already released to pool: " + id);
    }

    private static void Log(string message) => LogManager.LogError("[ObjectPoolManager] " + message);
}
