namespace Engine;

// The operations that run on the object: step functions, tweens and clips.
public sealed partial class SceneObject
{
    private List<HostedOperation>? hosted;

    internal List<HostedOperation> Hosted => hosted ??= [];

    /// <summary>Ends everything that runs for that component.</summary>
    internal void HaltHosted(Component component) => Halt(component, Ending.Destroyed, static (_, _) => true, null);

    /// <summary>Stops that component's step functions, all or those of one name.</summary>
    internal void StopSteps(Component component, string? name) => Halt(component, Ending.Stopped,
        static (operation, name) => operation is StepHandle steps && (name is null || steps.Name == name), name);

    private void Halt(Component component, Ending ending, Func<HostedOperation, string?, bool> isMeant, string? name)
    {
        if (hosted is null or { Count: 0 })
            return;
        var halted = ListPool<HostedOperation>.Rent();
        foreach (var operation in hosted)
            if (operation.Component == component && isMeant(operation, name))
                halted.Add(operation);
        HostedOperation.HaltAll(halted, ending);
        ListPool<HostedOperation>.Return(halted);
    }
}
