using Engine;

namespace Brask.Pellam;

/// <summary>Queues work from any thread for the main thread. It is added during boot.</summary>
public sealed class MainThreadManager : Component
{
    private static MainThreadManager? _instance;

    public static MainThreadManager? Instance => _instance.Live();

    /// <summary>Runs the action later, in queue order. An exception is logged and doesn't affect the others.</summary>
    public void QueueEvent(Action action) => App.Post(action);

    protected override void OnCreate() => _instance = this;
}
