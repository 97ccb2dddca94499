/*
 * Lets a scene object supply an activation action, and can switch its target off on creation.
 * OnCreate chooses between component and object by data.mode, as ActivationExecutor does.
 */
using Engine;

namespace Brask.Pellam.ExecutorSystem;

public sealed class ActivationExecutorBehaviour : Component, IExecutableDataProvider
{
    public ActivationExecutorData data = new();

    /// <summary>The target starts switched off.</summary>
    public bool disableByDefault;

    public ExecutableData GetData() => data;

    protected override void OnCreate()
    {
        if (!disableByDefault)
            return;
        if (data.mode == ActivationExecutorData.Mode.Component)
            data.targetComponent?.Enabled = false;
        else
            data.target?.Active = false;
    }
}
