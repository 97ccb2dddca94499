namespace Engine;

// State changes and clip events. They are queued until the pose is applied, so listeners see the final joint positions.
public sealed partial class Animator
{
    private readonly List<ClipEvent> passedEvents = [];
    private readonly List<(StateReport Report, ClipEvent? Event)> notifications = [];
    private readonly Dictionary<int, Signal<StateReport>> signals = [];

    /// <summary>Raised when any state is entered, updated or exited.</summary>
    public readonly Signal<StateReport> StateChanged = new();

    /// <summary>Raised when the state with that name hash is entered, updated or exited, in any controller.</summary>
    public Signal<StateReport> StateChangesOf(int state)
    {
        if (!signals.TryGetValue(state, out var signal))
            signals[state] = signal = new();
        return signal;
    }

    public Signal<StateReport> StateChangesOf(string state) => StateChangesOf(Hash(state));

    private void Enqueue(StateChange change, StateRun run) => notifications.Add((new(this, change, run.Info), null));

    /// <summary>Calls the event's handler on the target. For figure clips, the controller maps event names to handlers.</summary>
    internal static void Send(SceneObject target, Animator? animator, ClipEvent clipEvent)
    {
        var call = animator?.controller?.Graph.Calls.GetValueOrDefault(clipEvent.Call) ?? clipEvent;
        target.Send(call.Call, call.Constant);
    }

    private void EnqueuePassedEvents()
    {
        if (!IsOverridden)
            foreach (var clipEvent in passedEvents)
                notifications.Add((default, clipEvent));
        passedEvents.Clear();
    }

    private void Dispatch()
    {
        // Notifications caused by a listener are dispatched after those already queued.
        for (int i = 0; i < notifications.Count; i++)
        {
            var (report, clipEvent) = notifications[i];
            if (clipEvent is not null)
                Send(Object, this, clipEvent);
            else
                Dispatch(report);
        }
        notifications.Clear();
    }

    private void Dispatch(StateReport report)
    {
        if (signals.TryGetValue(report.State.Hash, out var signal))
            signal.Raise(report);
        StateChanged.Raise(report);
    }
}
