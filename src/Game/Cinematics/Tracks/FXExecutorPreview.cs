/*
 * Loads the move or effect of a clip for each of its targets, starts it at the clip's time and
 * then steps it by hand. Execute checks the request and picks the loader, Play starts the instance
 * and adds it to activeFXs, and Update advances each entry or destroys it. Update has to be called
 * for anything to move, because Play turns the standard update off.
 */
using Engine;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>Previews the move and effect clips of a timeline while it is being authored, from the clip's current time on.</summary>
public sealed class FXExecutorPreview : IExecutable
{
    private const string HolderName = "fx_executor_holder";
    /// <summary>
    /// Ends an effect slightly early: with a duration of 2 seconds, one whose next time would pass
    /// 1.95 is removed instead of advanced.
    /// </summary>
    private const float EndMarginSeconds = 0.05f;

    private readonly ECExecutor ecExecutor = new();
    /// <summary>
    /// An existing holder of this name is reused, so previews share one parent, and CleanUp
    /// destroys it even if another instance made it.
    /// </summary>
    private readonly SceneObject moveHolder = Scenes.Find(HolderName) ?? new SceneObject(HolderName);
    private readonly List<FXBase> activeFXs = [];

    public bool CanRunData(ExecutableData data) => data is MoveExecutorData or ECExecutorData;

    public void Execute(ExecutableDataInstance? dataInstance, ExecutableData data)
    {
        if (dataInstance is not FXExecutorDataInstance request)
            LogManager.LogError($"[Executor] ExecutableDataInstance is not a FXExecutorDataInstance type! Event: {dataInstance}, ExecutorData: {data}");
        else if (data is MoveExecutorData { HasPlayableData: true } move)
            Array.ForEach(MoveExecutor.GetTargets(request, move), target => Play(FXManager.Instance.LoadMove(move.moveName, target), target, request.time));
        else if (data is ECExecutorData { HasPlayableData: true } effect)
            Array.ForEach(ecExecutor.GetTargets(request, effect), target => Play(FXManager.Instance.LoadFX(effect.ecName, target), target, request.time));
        else
            LogManager.LogError(data switch
            {
                MoveExecutorData => $"[Executor] MoveExecutorData missing Move object! ExecutorData: {data}",
                ECExecutorData => $"[Executor] ECExecutorData missing EC object! ExecutorData: {data}",
                _ => $"[Executor] ExecutorData is not a MoveExecutorData or ECExecutorData type! Event: {dataInstance}, ExecutorData: {data}",
            });
    }

    /// <param name="deltaTime">Negative when the timeline is scrubbed back.</param>
    public void Update(float deltaTime)
    {
        // Goes backwards, so that RemoveAt doesn't shift entries still to be visited.
        for (int i = activeFXs.Count - 1; i >= 0; i--)
        {
            var effect = activeFXs[i];
            // The time after this step, tested before it is applied. Scrubbing back 0.2 from 0.1
            // gives -0.1, so the effect is removed rather than stepped to before its start.
            float time = effect.CurrentTime + deltaTime;
            if (effect is { Object.ActiveInTree: true, currentState: FXState.PLAYING } && time >= 0 && time + EndMarginSeconds <= effect.fxPlayDuration)
            {
                effect.UpdateState(deltaTime);
                Sample(effect);
                continue;
            }
            activeFXs.RemoveAt(i);
            effect.CleanUp();
            effect.Object.DestroyNow();
        }
    }

    public void CleanUp()
    {
        ecExecutor.CleanUp();
        moveHolder.DestroyNow();
    }

    private static void Sample(FXBase effect)
    {
        // Only a move with a target animation and a target entity has a pose to show; other
        // effects are left to UpdateState.
        if (effect is not Move { targetAnim: { } clip } || effect.targetEntity?.GetOrAdd<ClipPlayer>() is not { } player)
            return;
        player.Clips = [clip];
        player.Pose(clip.Name, effect.CurrentTime);
    }

    private void Play(FXBase? effect, SceneObject? target, float time)
    {
        if (effect == null)
            return;
        effect.Object.SetParent(moveHolder, keepWorld: true);
        effect.useStandardUpdate = false;
        effect.Play(target);
        // Set between Play and Sample, so that the first pose already shows the clip's current
        // time and not the start.
        effect.CurrentTime = time;
        activeFXs.Add(effect);
        Sample(effect);
    }
}
