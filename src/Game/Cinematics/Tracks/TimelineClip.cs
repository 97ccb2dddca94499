using Engine;

namespace Brask.Pellam.Timeline;

/// <summary>A clip that runs as a copy of its template.</summary>
public abstract class TimelineClip<T> : ClipContent where T : TimelineBehaviour, new()
{
    public T template = new();

    protected override ClipBehaviour MakeBehaviour(SceneObject owner) => template.Instantiate(owner);
}
