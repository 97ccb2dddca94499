using System.Numerics;

namespace Engine;

/// <summary>Keeps copies of templates by the template's name, so that nothing is made while the game is busy.</summary>
public sealed class InstancePool : Component
{
    private readonly Dictionary<string, Stock> stocks = [];

    /// <summary>Makes that many free ones. Each is handed over once, to be prepared.</summary>
    public void Add(SceneObject template, int count, Action<SceneObject>? prepare = null)
    {
        if (!stocks.TryGetValue(template.Name, out var stock))
            stocks[template.Name] = stock = new Stock(template);
        Fill(stock, count, prepare);
    }

    /// <summary>The same for a template that it knows. False if it does not.</summary>
    public bool Add(string name, int count, Action<SceneObject>? prepare = null)
    {
        if (!stocks.TryGetValue(name, out var stock))
            return false;
        Fill(stock, count, prepare);
        return true;
    }

    public bool Has(string name) => stocks.ContainsKey(name);

    /// <summary>A free copy, or a new one, placed in the world before it wakes. Null for an unknown name.</summary>
    public SceneObject? Spawn(string name, Vector3 position = default, Quaternion? rotation = null) =>
        stocks.TryGetValue(name, out var stock) ? Spawn(stock, position, rotation ?? Quaternion.Identity) : null;

    /// <summary>The same, and makes the template known.</summary>
    public SceneObject Spawn(SceneObject template, Vector3 position = default, Quaternion? rotation = null)
    {
        Add(template, 0);
        return Spawn(stocks[template.Name], position, rotation ?? Quaternion.Identity);
    }

    /// <summary>Takes a copy back and switches it off. False if it is none of its own in use.</summary>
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

    /// <summary>All copies of that template, in use and free.</summary>
    public int Count(string name) => stocks.TryGetValue(name, out var stock) ? stock.CountUsed() + stock.CountFree() : 0;

    public int CountFree(string name) => stocks.TryGetValue(name, out var stock) ? stock.CountFree() : 0;

    /// <summary>Forgets the template and destroys all its copies, also those in use.</summary>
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

    /// <summary>The copies of one template. Others may have destroyed some of them.</summary>
    private sealed class Stock(SceneObject template)
    {
        public SceneObject Template { get; } = template;

        public HashSet<SceneObject> Used { get; } = [];

        public Stack<SceneObject> Free { get; } = [];

        public int CountUsed()
        {
            Used.RemoveWhere(static one => one.Destroyed);
            return Used.Count;
        }

        public int CountFree() => Free.Count(static one => !one.Destroyed);
    }
}
