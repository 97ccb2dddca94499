using Engine;

namespace Brask.Pellam.Timeline;

/// <summary>The behaviour that a <see cref="TimelineClip{T}"/> holds as its template.</summary>
public abstract class TimelineBehaviour : ClipBehaviour
{
    internal ClipBehaviour Instantiate(SceneObject owner) => MakeBehaviour(owner);
}
