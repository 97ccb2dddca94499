using Brask.Pellam;

namespace Brask.Events;

/// <summary>
/// The game's event bus. Whoever registers a listener takes it off again; the same object and method count as
/// the same listener. Main thread only.
/// </summary>
public sealed class GameEventsManager(ObjectPoolManager pools)
{
    public const string kActionPoolName = "GameEventsManagerActionPool";
    public const string kConfigActionPoolName = "GameEventsManagerConfigActionPool";

    private static GameEventsManager? _instance;

    private readonly ListenerLists<Action> _actions = new(pools, kActionPoolName, listSize: 8);
    private readonly ListenerLists<Action<object?>> _configActions = new(pools, kConfigActionPoolName, listSize: 32);

    public static GameEventsManager Instance => _instance ??= new GameEventsManager(ObjectPoolManager.Instance);

    /// <summary>For all events together: what comes and goes leaves it as it was.</summary>
    public int ListenerCount => _actions.Count + _configActions.Count;

    /// <summary>Drops the instance with all its listeners.</summary>
    public static void ResetInstance() => _instance = null;

    public void RegisterListener(string id, Action action) => _actions.Register(id, action);

    public void RegisterListener(string id, Action<object?> action) => _configActions.Register(id, action);

    public void UnregisterListener(string id, Action action) => _actions.Unregister(id, action);

    public void UnregisterListener(string id, Action<object?> action) => _configActions.Unregister(id, action);

    /// <summary>Calls all plain listeners, then hands <paramref name="config"/> to the others.</summary>
    public void BroadcastMessage(string id, object? config = null)
    {
        if (_actions.Borrow(id) is { } listeners)
        {
            try
            {
                foreach (var listener in listeners)
                    listener();
            }
            finally
            {
                _actions.GiveBack(listeners);
            }
        }

        if (_configActions.Borrow(id) is { } configListeners)
        {
            try
            {
                foreach (var listener in configListeners)
                    listener(config);
            }
            finally
            {
                _configActions.GiveBack(configListeners);
            }
        }
    }

    public void OnDispose()
    {
        pools.DestroyObjectPool(kActionPoolName);
        pools.DestroyObjectPool(kConfigActionPoolName);
    }
}
