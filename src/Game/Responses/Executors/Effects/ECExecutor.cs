/*
 * Handles effect actions through their whole life: Prepare fills the pool, Execute finds the
 * targets and stops or plays effects on them, and CleanUp drops the remembered state. Looping
 * effects that have an execution id are recorded for each target in activeInstanceTargetFXMap, so
 * that a later action can stop them by that id. Targets come from GetTargets, which keeps its own
 * state between calls.
 */
using Engine;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>Plays and stops general effects. There is one for each battle.</summary>
public sealed partial class ECExecutor : IExecutable
{
    // By execution id and the target's id.
    private readonly Dictionary<(string ExecutionId, int TargetId), (FX Effect, int Lease)> activeInstanceTargetFXMap = [];

    public bool CanRunData(ExecutableData data) => data is ECExecutorData;

    public void Prepare(ExecutableData executableData)
    {
        if (executableData is not ECExecutorData data)
        {
            LogManager.LogError($"[Executor] Prepare: ExecutorData is not an ECExecutorData type! ExecutorData: {executableData}");
            return;
        }
        // An action that only stops effects, or asks for no pooled instances, needs no
        // preparation.
        if (!data.HasPlayableData || data.poolCount < 1)
            return;
        var effects = FXManager.Instance;
        effects.PreloadFX(data.ecName);
        string id = FXManager.EFFECTS + data.ecName + AssetId.TemplateExtension;
        // If the asset does not load or has no FX, the method ends before anything is prewarmed or
        // registered as pooled.
        if ((AssetManager.Instance?.LoadAsset(id, AssetManager.AssetStorage.PERMANENT) as SceneObject)?.Get<FX>() is not { } template)
            return;
        for (int i = 0; i < data.poolCount; i++)
            effects.PrewarmFX(template);
        effects.RegisterPooledFX(data.ecName);
    }

    public void Execute(ExecutableDataInstance? dataInstance, ExecutableData executableData)
    {
        if (executableData is not ECExecutorData data)
        {
            ExecutorUtils.LogError("ExecutorData is not an ECRunnerData type!", dataInstance, executableData);
            return;
        }
        // An action must name an effect to play, an execution id to stop, or both.
        if (!data.HasPlayableData && !data.HasStopableData)
        {
            ExecutorUtils.LogError("ECExecutorData missing EC Data or Target Event to stop data!", dataInstance, data);
            return;
        }
        var targets = GetTargets(dataInstance, data);
        // Stopping comes first, so an action whose stopExecutionId equals its own executionId ends
        // the old loop and leaves the new one playing.
        if (data.HasStopableData)
            foreach (var target in targets)
                StopECOnTarget(data.stopExecutionId, target);
        if (data.HasPlayableData)
            foreach (var target in targets)
                PlayECOnTarget(data, target);
    }

    public void CleanUp()
    {
        // The field still refers to the destroyed object afterwards; GetTargets checks it with
        // Live before using it again.
        zeroZeroZero?.DestroyNow();
        targetProxyMap.Clear();
        layoutObjectMap.Clear();
        activeInstanceTargetFXMap.Clear();
    }

    private void PlayECOnTarget(ECExecutorData data, SceneObject? target)
    {
        // One-shot effects and loops without an id are not recorded, so no later action can stop
        // them by id.
        bool isRemembered = data.loop && data.executionId.Length > 0;
        // Before the load, which hands a pooled effect that is still playing back to us.
        if (isRemembered)
            StopECOnTarget(data.executionId, target);
        if (FXManager.Instance.LoadFX(data.ecName, target) is not { } fx)
            return;
        (fx.useStandardUpdate, fx.loop) = (true, data.loop);
        fx.Play();
        // The lease number is stored too, because a pooled effect can be handed out again and
        // StopLease must be told which use is meant. The target! relies on LoadFX having returned
        // null for a missing target.
        if (isRemembered)
            activeInstanceTargetFXMap[(data.executionId, target!.Id)] = (fx, fx.LeaseNumber);
    }

    private void StopECOnTarget(string executionId, SceneObject? target)
    {
        // Remove looks up and forgets the loop in one step, so a repeated stop for the same id and
        // target does nothing.
        if (target != null && activeInstanceTargetFXMap.Remove((executionId, target.Id), out var looping))
            looping.Effect.StopLease(looping.Lease);
    }
}
