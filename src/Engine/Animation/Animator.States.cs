namespace Engine;

// Which state it is in, and how it comes to another one.
public sealed partial class Animator
{
    // Those that fade out, then the current one, then the next: each covers what lies before it.
    private readonly List<StateRun> runs = [];
    private readonly Stack<StateRun> freeRuns = new();
    private StateRun? current;
    private StateRun? next;
    private bool hasEntered;
    private Request? pendingRequest;

    /// <param name="At">Where the state begins, in runs.</param>
    /// <param name="Offset">The same in seconds.</param>
    private readonly record struct Request(AnimationState State, float At, float Seconds, float Offset, float Begun);

    /// <summary>The state that it is in; during a transition the one that it leaves.</summary>
    public StateInfo Current => current?.Info ?? default;

    /// <summary>The state that it comes to; null when there is no transition.</summary>
    public StateInfo? Next => next?.Info;

    /// <summary>Goes to that state at once, when animators move on next. False if there is no such state.</summary>
    /// <param name="at">Where the state begins, as part of a run.</param>
    public bool Play(int state, float at = 0) => RequestState(state, at, 0, 0, 0);

    public bool Play(string state, float at = 0) => Play(Hash(state), at);

    /// <summary>Begins a transition to that state when animators move on next. False if there is no such state.</summary>
    /// <param name="seconds">How long the two states overlap.</param>
    /// <param name="offset">Where the state begins, in seconds.</param>
    /// <param name="begun">How much of the transition is over already, from 0 to 1.</param>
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

    /// <summary>At most one state a frame is entered, so that each can become the current one before another follows.</summary>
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

    /// <summary>Whoever asked for a state before anybody was told of the first one gets that state as the first.</summary>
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
        // The interrupted state is the current one now, however briefly.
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

    /// <summary>A lasting condition would restart the state that it leads to in every frame; a trigger restarts it once.</summary>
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

    /// <summary>What it was in is left; the next time it moves on it begins with the controller's first state.</summary>
    private void ResetStates()
    {
        if (hasEntered)
        {
            Enqueue(StateChange.Exit, current!);
            if (next is not null)
                Enqueue(StateChange.Exit, next);
        }
        DropRuns(runs.Count);
        (current, next, pendingRequest, hasEntered) = (null, null, null, false);
        Array.Clear(fired);
    }
}
