/*
 * Starts an animation by adding a TargetTransformer to the request's live target and calling Init
 * at once to capture the start pose. The component then runs and removes itself, so this class
 * tracks nothing.
 */
using Engine;

namespace Brask.Pellam.ExecutorSystem;

public sealed class TransformExecutor : IExecutable
{
    public bool CanRunData(ExecutableData data) => data is TransformExecutorData;

    public void Execute(ExecutableDataInstance? dataInstance, ExecutableData executableData)
    {
        if (executableData is not TransformExecutorData data)
            ExecutorUtils.LogError("ExecutorData is not a TransformRunnerData type!", dataInstance, executableData);
        else if (dataInstance?.target.Live() is { } target)
            target.Add<TargetTransformer>().Init(data);
        else
            ExecutorUtils.LogError("TransformExecutor targetcombatActor is null!", dataInstance, data);
    }
}
