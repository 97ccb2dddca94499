using Brask.Pellam;

namespace Brask.Events;

/// <summary>
/// The game's event bus. Listeners must be unregistered by their owner; delegates with the same target and method are
/// equal. Main thread only.
/// </summary>
public sealed class GameEventsManager(ObjectPoolManager pools)
{
    public const string kActionPoolName = "GameEventsManagerActionPool";
    public const string kConfigActionPoolName = "GameEventsManagerConfigActionPool";

    private static GameEventsManager? _instance;

    private readonly ListenerLists<Action> _actions = new(pools, kActionPoolName, listSize: 8);
    private readonly ListenerLists<Action<object?>> _configActions = new(pools, kConfigActionPoolName, listSize: 32);

    public static GameEventsManager Instance => _instance ??= new GameEventsManager(ObjectPoolManager.Instance);

    /// <summary>The total over all events, for leak checks.</summary>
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
