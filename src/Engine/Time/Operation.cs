using System.Runtime.ExceptionServices;

namespace Engine;

/// <summary>
/// An asynchronous operation that ends exactly once. Async methods await its <see cref="Task"/>; step functions wait for it
/// with <see cref="Wait"/>.
/// </summary>
public abstract class Operation
{
    private Action<Ending>? next;
    private TaskCompletionSource? completion;

    public bool Done { get; private set; }

    /// <summary>How it ended, once it is done.</summary>
    public Ending Ending { get; private set; }

    public Exception? Error { get; private set; }

    /// <summary>Completes, fails or is cancelled with the operation.</summary>
    public Task Task
    {
        get
        {
            if (completion is null)
            {
                completion = new TaskCompletionSource();
                if (Notified)
                    CompleteTask(completion);
            }
            return completion.Task;
        }
    }

    /// <summary>Its callbacks have run.</summary>
    internal bool Notified { get; private set; }

    /// <summary>Runs the callback exactly once when it ends, or immediately if it has ended.</summary>
    public void Then(Action<Ending> action)
    {
        if (Notified)
            Notify(action);
        else
            next += action;
    }

    /// <summary>Ends it and runs its callbacks inside this call.</summary>
    protected internal void End(Ending ending, Exception? error = null)
    {
        if (Done)
            return;
        Close(ending, error);
        NotifyAll();
    }

    /// <summary>Ends it, but defers its callbacks to that frame step, so that no callback runs inside a Stop.</summary>
    protected internal void EndQuietly(Ending ending, FrameStep step, Exception? error = null)
    {
        if (Done)
            return;
        Close(ending, error);
        Completions.Add(step, this);
    }

    internal void ThrowIfFailed()
    {
        if (Error is not null)
            ExceptionDispatchInfo.Throw(Error);
    }

    internal void NotifyAll()
    {
        Notified = true;
        if (next is not null)
            foreach (var action in Delegate.EnumerateInvocationList(next))
                Notify(action);
        next = null;
        if (completion is not null)
            CompleteTask(completion);
    }

    private void Close(Ending ending, Exception? error) => (Done, Ending, Error) = (true, ending, error);

    private void Notify(Action<Ending> action)
    {
        try
        {
            action(Ending);
        }
        catch (Exception error)
        {
            Log.Error($"{action.Target ?? action.Method.DeclaringType}: {action.Method.Name} failed after an operation ended", error);
        }
    }

    private void CompleteTask(TaskCompletionSource task)
    {
        switch (Ending)
        {
            case Ending.Failed when Error is not null: task.TrySetException(Error); break;
            case Ending.Stopped or Ending.Destroyed: task.TrySetCanceled(); break;
            default: task.TrySetResult(); break;
        }
    }
}
