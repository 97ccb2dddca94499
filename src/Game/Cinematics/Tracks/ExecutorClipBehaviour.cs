using Brask.Pellam.Timeline;
using Engine;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>A clip that runs one action through the executor.</summary>
public abstract class ExecutorClipBehaviour : TimelineBehaviour, IExecutableDataProvider
{
    /// <summary>Replaces the track's object as the action's target.</summary>
    public SceneObject? customTarget;

    /// <returns>Null for clips of other kinds.</returns>
    public static ExecutorClipBehaviour? FindTemplate(SequenceClip clip) => clip.Content switch
    {
        MoveExecutorPlayableClip move => move.template,
        ECExecutorPlayableClip effect => effect.template,
        _ => null,
    };

    public abstract ExecutableData GetData();
}
