namespace Engine;

// What its states and clips tell. It is kept until the pose stands, so that whoever hears it finds the joints in place.
public sealed partial class Animator
{
    private readonly List<ClipEvent> passed = [];
    private readonly List<(StateReport Report, ClipEvent? Event)> notes = [];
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

    private void Note(StateChange change, StateRun run) => notes.Add((new(this, change, run.Info), null));

    /// <summary>Calls what the event means on that object; for a figure clip's words its animator's controller says that.</summary>
    internal static void Send(SceneObject target, Animator? animator, ClipEvent one)
    {
        var call = animator?.controller?.Graph.Calls.GetValueOrDefault(one.Call) ?? one;
        target.Send(call.Call, call.Constant);
    }

    private void NotePassed()
    {
        if (!IsLed)
            foreach (var one in passed)
                notes.Add((default, one));
        passed.Clear();
    }

    private void Tell()
    {
        // What a listener causes at once is told after what was noted before.
        for (int i = 0; i < notes.Count; i++)
        {
            var (report, clipEvent) = notes[i];
            if (clipEvent is not null)
                Send(Object, this, clipEvent);
            else
                Tell(report);
        }
        notes.Clear();
    }

    private void Tell(StateReport report)
    {
        if (signals.TryGetValue(report.State.Hash, out var signal))
            signal.Raise(report);
        StateChanged.Raise(report);
    }
}
