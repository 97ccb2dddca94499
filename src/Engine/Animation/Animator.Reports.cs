namespace Engine;

// What its states and clips tell. It is kept until the pose stands, so that whoever hears it finds the joints in place.
public sealed partial class Animator
{
    private readonly List<ClipEvent> passedEvents = [];
    private readonly List<(StateReport Report, ClipEvent? Event)> notifications = [];
    private readonly Dictionary<int, Signal<StateReport>> signals = [];

    /// <summary>Tells what happens to every state.</summary>
    public readonly Signal<StateReport> StateChanged = new();

    /// <summary>Tells what happens to that state, whichever controller it belongs to.</summary>
    public Signal<StateReport> StateChangesOf(int state)
    {
        if (!signals.TryGetValue(state, out var signal))
            signals[state] = signal = new();
        return signal;
    }

    public Signal<StateReport> StateChangesOf(string state) => StateChangesOf(Hash(state));

    private void Enqueue(StateChange change, StateRun run) => notifications.Add((new(this, change, run.Info), null));

    /// <summary>Calls what the event means on that object; for a figure clip's words its animator's controller says that.</summary>
    internal static void Send(SceneObject target, Animator? animator, ClipEvent one)
    {
        var call = animator?.controller?.Graph.Calls.GetValueOrDefault(one.Call) ?? one;
        target.Send(call.Call, call.Constant);
    }

    private void EnqueuePassedEvents()
    {
        if (!IsOverridden)
            foreach (var one in passedEvents)
                notifications.Add((default, one));
        passedEvents.Clear();
    }

    private void Dispatch()
    {
        // What a listener causes at once is told after what was noted before.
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
