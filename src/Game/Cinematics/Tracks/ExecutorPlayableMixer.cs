using Brask.Gameplay.Combat.NIS;
using Brask.Pellam.Timeline;
using Engine;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>Runs each clip of a move or effect track once, when it becomes the track's dominant clip.</summary>
public sealed class ExecutorPlayableMixer(Director? director) : TrackMixer
{
    private const float StartTolerance = 1e-5f;

    private ExecutorClipBehaviour? lastClip;
    private bool wasAtStart = true;

    public static void ExecuteClipData(object? binding, ExecutorClipBehaviour clip)
    {
        var bound = binding as SceneObject;
        var placeholder = (bound ?? (binding as Component)?.Object)?.Get<NISCharacterMoveExecutor>();
        if ((placeholder?.nisCharacter?.characterInstance ?? clip.customTarget.Live() ?? bound) is { } target)
            Executor.Instance?.Execute(new FXExecutorDataInstance { target = target, time = clip.Time }, clip.GetData());
    }

    // A jump back to the start lets the first clip run again; being held there doesn't.
    protected override void OnFrameStart(float delta)
    {
        bool isAtStart = director?.Time < StartTolerance;
        if (isAtStart && !wasAtStart)
            lastClip = null;
        wasAtStart = isAtStart;
    }

    protected override void OnFrame(object? bound)
    {
        var clip = this.FindActivePlayable() as ExecutorClipBehaviour;
        if (clip != null && clip != lastClip)
            ExecuteClipData(bound, clip);
        lastClip = clip;
    }
}
