using Engine;

/// <summary>Keeps idle objects of effects, tracks and sounds for reuse, by key.</summary>
public sealed class FXPoolManager : Component
{
    private static WeakReference<FXPoolManager>? _instance;

    private readonly Dictionary<string, Stack<SceneObject>> m_StackDictionary = [];
    private readonly Dictionary<string, HashSet<SceneObject>> m_InUseDictionary = [];

    /// <summary>Null until the effect manager exists.</summary>
    public static FXPoolManager? Instance => _instance.Live();

    public IReadOnlyDictionary<string, Stack<SceneObject>> PoolStack => m_StackDictionary;

    /// <summary>The particle systems of each particle template, by its name.</summary>
    internal Dictionary<string, List<Particles>> m_SrcComponents { get; } = [];

    /// <summary>An idle object, else an empty new one if asked for.</summary>
    public SceneObject? Get(string key, bool createIfDoesntExist) =>
        (Pop(key) ?? (createIfDoesntExist ? new SceneObject(key) : null)) is { } found ? Lend(found, key) : null;

    public T Get<T>(string key) where T : Component, new() => Lend(Pop(key) ?? new SceneObject(key), key).GetOrAdd<T>();

    public SceneObject Get(SceneObject template, string nameOverride = "", bool disableOnInstantation = false) =>
        GetByKey(template, template.Name, nameOverride, disableOnInstantation);

    /// <summary>An idle object, else a new copy of the template.</summary>
    /// <param name="nameOverride">Is appended to the key.</param>
    public SceneObject GetByKey(SceneObject template, string key, string nameOverride = "", bool disableOnInstantation = false)
    {
        key = Combine(key, nameOverride);
        if (Pop(key) is { } idle)
            return Lend(idle, key);
        var copy = Lend(Instantiate(template, key), key);
        copy.Active = !disableOnInstantation;
        return copy;
    }

    public void Pool(SceneObject template, int count, string nameOverride = "", bool disableOnInstantiate = true) =>
        Pool(template, template.Name, count, nameOverride, disableOnInstantiate);

    /// <summary>Adds idle copies of the template.</summary>
    public void Pool(SceneObject template, string key, int count, string nameOverride = "", bool disableOnInstantiate = true)
    {
        key = Combine(key, nameOverride);
        var idle = GetStack(key);
        for (int i = 0; i < count; i++)
        {
            var copy = Instantiate(template, key);
            copy.Active &= !disableOnInstantiate;
            idle.Push(copy);
        }
    }

    public void Release(SceneObject? target) => Release(target, target?.Name ?? "");

    /// <summary>Deactivates the object and keeps it. If its pool has been purged, destroys it.</summary>
    public void Release(SceneObject? target, string key)
    {
        if (target.Live() is not { } released)
            return;
        released.Active = false;
        m_InUseDictionary.GetValueOrDefault(key)?.Remove(released);
        if (!m_StackDictionary.TryGetValue(key, out var idle))
            released.Destroy();
        else if (!idle.Contains(released))
            idle.Push(released);
    }

    /// <summary>How many objects are in use. Those that were destroyed with their scene no longer count.</summary>
    public int GetActiveCount(string key)
    {
        if (!m_InUseDictionary.TryGetValue(key, out var inUse))
            return 0;
        inUse.RemoveWhere(static lent => lent.Destroyed);
        return inUse.Count;
    }

    public int GetIdleCount(string key) => m_StackDictionary.GetValueOrDefault(key)?.Count ?? 0;

    /// <summary>Destroys the idle objects and forgets those in use.</summary>
    public void Purge()
    {
        foreach (var idle in m_StackDictionary.Values.SelectMany(static stack => stack))
            idle.Destroy();
        m_StackDictionary.Clear();
        m_InUseDictionary.Clear();
        m_SrcComponents.Clear();
    }

    protected override void OnCreate() => _instance = new(this);

    protected override void OnDestroy() => Purge();

    private static string Combine(string key, string nameOverride) => nameOverride.Length == 0 ? key : $"{key}_{nameOverride}";

    private static SceneObject Instantiate(SceneObject template, string key)
    {
        var copy = template.Copy();
        copy.Name = key;
        return copy;
    }

    private Stack<SceneObject> GetStack(string key) =>
        m_StackDictionary.TryGetValue(key, out var stack) ? stack : m_StackDictionary[key] = [];

    private SceneObject? Pop(string key)
    {
        var stack = GetStack(key);
        while (stack.TryPop(out var idle))
            if (!idle.Destroyed)
                return idle;
        return null;
    }

    private SceneObject Lend(SceneObject lent, string key)
    {
        if (!m_InUseDictionary.TryGetValue(key, out var inUse))
            m_InUseDictionary[key] = inUse = [];
        inUse.Add(lent);
        lent.Active = true;
        return lent;
    }
}
