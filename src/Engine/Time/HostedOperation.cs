namespace Engine;

/// <summary>An operation that runs on an object and ends when that is deactivated or destroyed.</summary>
public abstract class HostedOperation : Operation
{
    private static int lastOrder;

    private protected HostedOperation(SceneObject? owner, Component? component)
    {
        Owner = owner;
        Component = component;
    }

    /// <summary>Whether an operation may start on that object now.</summary>
    internal static bool CanHost(SceneObject? owner, Component? component) =>
        (owner is null || owner.ActiveInTree) && component is not { IsBeingDestroyed: true };

    internal SceneObject? Owner { get; }

    /// <summary>If set, the operation also ends with this component.</summary>
    internal Component? Component { get; }

    /// <summary>Its position in start order.</summary>
    internal int Order { get; } = ++lastOrder;

    /// <summary>Ends it. Its callbacks run later, in its frame step.</summary>
    internal void Halt(Ending ending)
    {
        if (Close(ending))
            CleanUp();
    }

    /// <summary>
    /// Ends several at once, so that none resumes because another ended. The newest ends first, since the others may be
    /// waiting for it.
    /// </summary>
    internal static void HaltAll(List<HostedOperation> all, Ending ending)
    {
        all.Sort(static (a, b) => b.Order.CompareTo(a.Order));
        for (int i = all.Count - 1; i >= 0; i--)
            if (!all[i].Close(ending))
                all.RemoveAt(i);
        foreach (var operation in all)
            operation.CleanUp();
    }

    /// <summary>Marks it as done. Returns false if it already was, or if it is executing and will end itself.</summary>
    private protected abstract bool Close(Ending ending);

    /// <summary>Runs after it is marked as done, and may call arbitrary code.</summary>
    private protected virtual void CleanUp() { }

    private protected void Attach() => Owner?.Hosted.Add(this);

    private protected void Detach() => Owner?.Hosted.Remove(this);
}
