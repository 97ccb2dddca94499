using Engine;

namespace Brask.Pellam;

/// <summary>Hands work from any thread to the main thread. The boot adds it; before that there is none.</summary>
public sealed class MainThreadManager : Component
{
    private static MainThreadManager? _instance;

    public static MainThreadManager? Instance => _instance.Live();

    /// <summary>
    /// Runs the action in the next frame, after those queued before it. A failing one is logged and holds up none.
    /// </summary>
    public void QueueEvent(Action action) => App.Post(action);

    protected override void OnCreate() => _instance = this;
}
