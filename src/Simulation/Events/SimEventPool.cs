/*
 * Lends out events and arguments during a tick and takes them all back together in ReturnEvents.
 * GetEvent draws an event and fills it, wrapping an int or bool in a pooled holder, while the
 * other arguments are taken by their own getter or by key and filled by the caller. Nothing is
 * returned singly, so ReturnEvents may run only after the last listener has read the tick's
 * events. The pools have no locks and belong to one thread.
 */
namespace Brask.Simulation;

/// <summary>
/// Pools events and their most frequent arguments, so that a normal tick allocates none. Each battle has its own pool, so
/// battles can run on separate threads.
/// </summary>
public sealed class SimEventPool
{
    /// <summary>
    /// Not a key of the argument table: GetEventArg throws for it, and events come from GetEvent.
    /// </summary>
    public const string SimEventKey = "simEvent";
    /// <summary>
    /// The key and the requested type have to match. GetEventArg with this key must ask for
    /// MoveInfo, as any other type fails in the cast to its pool.
    /// </summary>
    public const string ArgMoveInfoKey = "moveInfo";
    public const string ArgOrientationInfoKey = "oriInfo";
    public const string ArgPropertyInfoKey = "propInfo";
    public const string ArgLeaderCollisionInfoKey = "leaderColInfo";
    public const string ArgIntKey = "int";
    public const string ArgBoolKey = "bool";

    private readonly Pool<SimEvent> pooledEvents = new(64);
    private readonly Pool<SimEvent.MoveInfo> moves = new(32);
    private readonly Pool<SimEvent.OrientationInfo> orientations = new(32);
    private readonly Pool<SimEvent.PropertyEffectInfo> properties = new(32);
    private readonly Pool<SimEvent.LeaderCollisionInfo> collisions = new(8);
    private readonly Pool<SimEvent.SimEventArgInt> ints = new(32);
    private readonly Pool<SimEvent.SimEventArgBool> bools = new(32);
    /// <summary>
    /// Holds the same pools as the fields above, so ReturnEvents also releases what was taken by
    /// key.
    /// </summary>
    private readonly Dictionary<string, IPool> pooledEventArgs;

    /// <summary>
    /// Built in the constructor because a field initializer can't refer to other instance fields.
    /// </summary>
    public SimEventPool() => pooledEventArgs = new()
    {
        [ArgMoveInfoKey] = moves,
        [ArgOrientationInfoKey] = orientations,
        [ArgPropertyInfoKey] = properties,
        [ArgLeaderCollisionInfoKey] = collisions,
        [ArgIntKey] = ints,
        [ArgBoolKey] = bools,
    };

    /// <summary>The event has the field values it was returned with.</summary>
    public SimEvent GetEvent() => pooledEvents.Take();

    public SimEvent GetEvent(SimAgent? agent, SimEventTypes type, int value) =>
        GetEvent().Init(agent, type, GetEventArg(value));

    public SimEvent GetEvent(SimAgent? agent, SimEventTypes type, bool value) =>
        GetEvent().Init(agent, type, GetEventArg(value));

    /// <summary>
    /// Passes the argument on unwrapped. An int already typed as object lands here, and
    /// GetIntArgValue would then throw for it.
    /// </summary>
    public SimEvent GetEvent(SimAgent? agent, SimEventTypes type, object? arg) => GetEvent().Init(agent, type, arg);

    public SimEvent.SimEventArgInt GetEventArg(int value)
    {
        var arg = ints.Take();
        arg.Value = value;
        return arg;
    }

    public SimEvent.SimEventArgBool GetEventArg(bool value)
    {
        var arg = bools.Take();
        arg.Value = value;
        return arg;
    }

    /// <summary>The argument has the field values it last had.</summary>
    public T GetEventArg<T>(string key) where T : class, new() => pooledEventArgs.TryGetValue(key, out var pool)
        ? ((Pool<T>)pool).Take()
        : throw new KeyNotFoundException($"Event Arg is not in the pool! Key={key}");

    public SimEvent.MoveInfo GetMoveInfoArg() => moves.Take();

    public SimEvent.OrientationInfo GetOrientationInfoArg() => orientations.Take();

    public SimEvent.PropertyEffectInfo GetPropertyInfoArg() => properties.Take();

    public SimEvent.LeaderCollisionInfo GetLeaderCollisionInfoArg() => collisions.Take();

    public void ReturnEvents()
    {
        // Has to come before ReturnAll, which sets the count to 0 and so leaves Taken empty.
        // Arguments aren't cleared and keep their old values.
        foreach (var e in pooledEvents.Taken)
            e.Clear();
        pooledEvents.ReturnAll();
        moves.ReturnAll();
        orientations.ReturnAll();
        properties.ReturnAll();
        collisions.ReturnAll();
        ints.ReturnAll();
        bools.ReturnAll();
    }

    /// <summary>
    /// Has no members; it only lets pools of different types share one dictionary.
    /// </summary>
    private interface IPool;

    /// <summary>Objects in use are at the front, so releasing them all is one assignment.</summary>
    private sealed class Pool<T> : IPool where T : class, new()
    {
        private readonly List<T> objects;
        private int taken;

        public Pool(int size)
        {
            objects = new(size);
            for (int i = 0; i < size; i++)
                objects.Add(new());
        }

        /// <summary>
        /// Views the list's own storage up to the objects in use. It mustn't be kept across a Take,
        /// which may grow the list and move it to new storage.
        /// </summary>
        public ReadOnlySpan<T> Taken => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(objects)[..taken];

        public T Take()
        {
            // The size is a start and no limit: in a pool of 8 the ninth Take adds an object,
            // which stays for later ticks.
            if (taken == objects.Count)
                objects.Add(new());
            return objects[taken++];
        }

        public void ReturnAll() => taken = 0;
    }
}
