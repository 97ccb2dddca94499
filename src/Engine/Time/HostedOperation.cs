namespace Engine;

/// <summary>An operation that lives on an object and ends when that is switched off or destroyed.</summary>
public abstract class HostedOperation : Operation
{
    private static int lastOrder;

    private protected HostedOperation(SceneObject? owner, Component? component)
    {
        Owner = owner;
        Component = component;
    }

    /// <summary>Whether something may start there now.</summary>
    internal static bool CanHost(SceneObject? owner, Component? component) =>
        (owner is null || owner.ActiveInTree) && component is not { IsBeingDestroyed: true };

    internal SceneObject? Owner { get; }

    /// <summary>Set where it ends with that component too.</summary>
    internal Component? Component { get; }

    /// <summary>Counts up with every start.</summary>
    internal int Order { get; } = ++lastOrder;

    /// <summary>Ends it; those who wait hear of it later, in its step of the frame.</summary>
    internal void Halt(Ending ending)
    {
        if (Close(ending))
            CleanUp();
    }

    /// <summary>
    /// Ends several together, so that none wakes because another one ended.
    /// What was started last may be what the others wait for: it goes first.
    /// </summary>
    internal static void HaltAll(List<HostedOperation> all, Ending ending)
    {
        all.Sort(static (a, b) => b.Order.CompareTo(a.Order));
        for (int i = all.Count - 1; i >= 0; i--)
            if (!all[i].Close(ending))
                all.RemoveAt(i);
        foreach (var one in all)
            one.CleanUp();
    }

    /// <summary>From here on it is over. False if it was before, or if it is just running and ends itself.</summary>
    private protected abstract bool Close(Ending ending);

    /// <summary>What remains to be done after the end, in code that may do anything.</summary>
    private protected virtual void CleanUp() { }

    private protected void Attach() => Owner?.Hosted.Add(this);

    private protected void Detach() => Owner?.Hosted.Remove(this);
}
