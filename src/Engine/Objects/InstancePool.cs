using System.Numerics;

namespace Engine;

/// <summary>Pools instances of templates by template name, to avoid instantiating during play.</summary>
public sealed class InstancePool : Component
{
    private readonly Dictionary<string, Stock> stocks = [];

    /// <summary>Creates free instances and passes each to the optional callback once.</summary>
    public void Add(SceneObject template, int count, Action<SceneObject>? prepare = null)
    {
        if (!stocks.TryGetValue(template.Name, out var stock))
            stocks[template.Name] = stock = new Stock(template);
        Fill(stock, count, prepare);
    }

    /// <summary>Creates free instances of a registered template. Returns false for an unknown name.</summary>
    public bool Add(string name, int count, Action<SceneObject>? prepare = null)
    {
        if (!stocks.TryGetValue(name, out var stock))
            return false;
        Fill(stock, count, prepare);
        return true;
    }

    public bool Has(string name) => stocks.ContainsKey(name);

    /// <summary>
    /// Takes a free instance or creates one, and positions it before activating it. Returns null for an unknown name.
    /// </summary>
    public SceneObject? Spawn(string name, Vector3 position = default, Quaternion? rotation = null) =>
        stocks.TryGetValue(name, out var stock) ? Spawn(stock, position, rotation ?? Quaternion.Identity) : null;

    /// <summary>Registers the template if needed and spawns an instance.</summary>
    public SceneObject Spawn(SceneObject template, Vector3 position = default, Quaternion? rotation = null)
    {
        Add(template, 0);
        return Spawn(stocks[template.Name], position, rotation ?? Quaternion.Identity);
    }

    /// <summary>
    /// Deactivates an instance and returns it to the pool. Returns false if it isn't a spawned instance of this pool.
    /// </summary>
    public bool Despawn(SceneObject instance)
    {
        foreach (var stock in stocks.Values)
        {
            if (!stock.Used.Remove(instance))
                continue;
            instance.Active = false;
            instance.SetParent(Object);
            stock.Free.Push(instance);
            return true;
        }
        return false;
    }

    /// <summary>The number of spawned and free instances.</summary>
    public int Count(string name) => stocks.TryGetValue(name, out var stock) ? stock.CountUsed() + stock.CountFree() : 0;

    public int CountFree(string name) => stocks.TryGetValue(name, out var stock) ? stock.CountFree() : 0;

    /// <summary>Unregisters the template and destroys all its instances, including spawned ones.</summary>
    public void Remove(string name)
    {
        if (!stocks.Remove(name, out var stock))
            return;
        foreach (var instance in stock.Used.Concat(stock.Free))
            instance.Destroy();
    }

    public void Clear()
    {
        foreach (string name in stocks.Keys.ToArray())
            Remove(name);
    }

    protected override void OnDestroy() => Clear();

    private void Fill(Stock stock, int count, Action<SceneObject>? prepare)
    {
        for (int i = 0; i < count; i++)
        {
            var instance = Make(stock, Vector3.Zero, Quaternion.Identity);
            prepare?.Invoke(instance);
            Despawn(instance);
        }
    }

    private SceneObject Spawn(Stock stock, Vector3 position, Quaternion rotation)
    {
        while (stock.Free.TryPop(out var free))
        {
            if (free.Live() is null)
                continue;
            stock.Used.Add(free);
            free.Transform.WorldRotation = rotation;
            free.Transform.WorldPosition = position;
            free.Active = true;
            return free;
        }
        return Make(stock, position, rotation);
    }

    private SceneObject Make(Stock stock, Vector3 position, Quaternion rotation)
    {
        var instance = stock.Template.Copy(Object, position, rotation);
        stock.Used.Add(instance);
        return instance;
    }

    /// <summary>The instances of one template. Some may have been destroyed from outside.</summary>
    private sealed class Stock(SceneObject template)
    {
        public SceneObject Template { get; } = template;

        public HashSet<SceneObject> Used { get; } = [];

        public Stack<SceneObject> Free { get; } = [];

        public int CountUsed()
        {
            Used.RemoveWhere(static instance => instance.Destroyed);
            return Used.Count;
        }

        public int CountFree() => Free.Count(static instance => !instance.Destroyed);
    }
}
