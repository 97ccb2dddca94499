namespace Engine;

// The state machine: current state and transitions.
public sealed partial class Animator
{
    // Fading states, then the current one, then the next. Each is blended over the ones before it.
    private readonly List<StateRun> runs = [];
    private readonly Stack<StateRun> freeRuns = new();
    private StateRun? current;
    private StateRun? next;
    private bool hasEntered;
    private Request? pendingRequest;

    /// <param name="At">The normalized start time.</param>
    /// <param name="Offset">An additional start offset in seconds.</param>
    private readonly record struct Request(AnimationState State, float At, float Seconds, float Offset, float Begun);

    /// <summary>The current state; during a transition, the one being left.</summary>
    public StateInfo Current => current?.Info ?? default;

    /// <summary>The state being entered, or null outside a transition.</summary>
    public StateInfo? Next => next?.Info;

    /// <summary>Switches to the state without blending, at the next animator update. Returns false if it doesn't exist.</summary>
    /// <param name="at">The normalized start time.</param>
    public bool Play(int state, float at = 0) => RequestState(state, at, 0, 0, 0);

    public bool Play(string state, float at = 0) => Play(Hash(state), at);

    /// <summary>Starts a transition to the state at the next animator update. Returns false if it doesn't exist.</summary>
    /// <param name="seconds">How long the two states overlap.</param>
    /// <param name="offset">Where the state begins, in seconds.</param>
    /// <param name="begun">The initial progress of the transition, from 0 to 1.</param>
    public bool CrossFade(int state, float seconds, float offset = 0, float begun = 0) => RequestState(state, 0, seconds, offset, begun);

    public bool CrossFade(string state, float seconds, float offset = 0, float begun = 0) => CrossFade(Hash(state), seconds, offset, begun);

    private bool RequestState(int state, float at, float seconds, float offset, float begun)
    {
        if (controller?.Graph.FindState(state) is not { } found)
            return false;
        pendingRequest = new(found, at, seconds, offset, begun);
        return true;
    }

    private void BeginFirst()
    {
        current = Begin(new(controller!.Graph.States[0], 0, 0, 0, 0));
        current.CurrentSince = Clock.Frame;
    }

    private StateRun Begin(Request request)
    {
        var run = freeRuns.TryPop(out var used) ? used : new(this);
        run.Begin(request.State, request.At, request.Seconds, request.Begun);
        run.Skip(request.Offset + request.Begun * request.Seconds);
        runs.Add(run);
        return run;
    }

    private void AdvanceStates()
    {
        float seconds = Clock.Delta * Speed;
        for (int i = 0; i < runs.Count; i++)
        {
            bool isHeard = hasEntered && (runs[i] == current || runs[i] == next);
            if (isHeard)
                Enqueue(StateChange.Update, runs[i]);
            runs[i].Advance(seconds, isHeard ? passedEvents : null);
            EnqueuePassedEvents();
        }
        if (next is { IsFadedIn: true })
            CompleteTransition();
    }

    /// <summary>Enters at most one state per frame, so that every state becomes current before the next follows.</summary>
    private void ChooseState()
    {
        if (!hasEntered)
        {
            EnterFirst();
        }
        else if (pendingRequest is { } request)
        {
            pendingRequest = null;
            Enter(request);
        }
        else if (FindTransition(next ?? current!) is { } transition)
        {
            foreach (var condition in transition.Conditions)
                fired[condition.Parameter] = false;
            Enter(new(transition.To, transition.Offset, transition.Seconds, 0, 0));
        }
    }

    /// <summary>A state requested before the default state was reported replaces the default state.</summary>
    private void EnterFirst()
    {
        if (pendingRequest is { } request)
        {
            pendingRequest = null;
            DropRuns(runs.Count);
            current = Begin(request with { Seconds = 0 });
            current.CurrentSince = Clock.Frame;
        }
        hasEntered = true;
        Enqueue(StateChange.Enter, current!);
    }

    private void Enter(Request request)
    {
        // The interrupted state becomes current, if only briefly.
        if (next is not null)
            LeaveCurrent();
        next = Begin(request);
        Enqueue(StateChange.Enter, next);
        if (next.IsFadedIn && current!.CurrentSince < Clock.Frame)
            CompleteTransition();
    }

    private void CompleteTransition()
    {
        LeaveCurrent();
        DropRuns(runs.IndexOf(current!));
    }

    private void LeaveCurrent()
    {
        Enqueue(StateChange.Exit, current!);
        (current, next) = (next, null);
        current!.CurrentSince = Clock.Frame;
    }

    private Transition? FindTransition(StateRun from)
    {
        foreach (var transition in controller!.Graph.AnyStateTransitions)
            if ((transition.To != from.State || IsFired(transition)) && CanTake(transition, from))
                return transition;
        foreach (var transition in from.State.Transitions)
            if (CanTake(transition, from))
                return transition;
        return null;
    }

    private bool CanTake(Transition transition, StateRun from)
    {
        foreach (var condition in transition.Conditions)
            if (!IsMet(condition))
                return false;
        return from.IsPast(transition);
    }

    /// <summary>A condition that stays true would restart its target state every frame; a trigger restarts it once.</summary>
    private bool IsFired(Transition transition)
    {
        foreach (var condition in transition.Conditions)
            if (fired[condition.Parameter])
                return true;
        return false;
    }

    private void DropRuns(int count)
    {
        for (int i = 0; i < count; i++)
            freeRuns.Push(runs[i]);
        runs.RemoveRange(0, count);
    }

    /// <summary>Exits the current state. The next update starts from the controller's first state.</summary>
    private void ResetStates()
    {
        if (hasEntered)
        {
            Enqueue(StateChange.Exit, current!);
            if (next is not null)
                Enqueue(StateChange.Exit, next);
        }
        DropRuns(runs.Count);
        current = null;
        next = null;
        pendingRequest = null;
        hasEntered = false;
        Array.Clear(fired);
    }
}
