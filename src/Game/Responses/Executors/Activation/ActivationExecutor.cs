/*
 * Switches the object or component named in the action's data on or off. Execute picks the branch
 * by mode, derives the new state from the current one and the requested modification, and assigns
 * it. Data of the wrong type or a missing target is logged and changes nothing.
 */
using Engine;

namespace Brask.Pellam.ExecutorSystem;

public sealed class ActivationExecutor : IExecutable
{
    public bool CanRunData(ExecutableData data) => data is ActivationExecutorData;

    public void Execute(ExecutableDataInstance? dataInstance, ExecutableData executableData)
    {
        // Checked here as well as in CanRunData, so a wrong type leads to a log entry and not to a
        // cast exception.
        if (executableData is not ActivationExecutorData data)
        {
            ExecutorUtils.LogError("ExecutorData is not an ActivationExecutorData type!", dataInstance, executableData);
        }
        else if (data.mode == ActivationExecutorData.Mode.Component)
        {
            // The current state is passed in because a modification such as Invert depends on it.
            if (data.targetComponent.Live() is { } component)
                component.Enabled = ExecutorUtils.ResolveActivationModification(component.Enabled, data.modification, dataInstance, false);
            else
                ExecutorUtils.LogError("ActivationExecutor component is null!", dataInstance, data);
        }
        else if (data.target.Live() is { } target)
        {
            target.Active = ExecutorUtils.ResolveActivationModification(target.Active, data.modification, dataInstance, false);
        }
        else
        {
            ExecutorUtils.LogError("ActivationExecutor target is null!", dataInstance, data);
        }
    }
}
