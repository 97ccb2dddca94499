namespace Engine;

/// <summary>The runtime behaviour of a clip. If it is authored directly, a copy of it runs.</summary>
public abstract class ClipBehaviour : ClipContent
{
    /// <summary>The clip it runs for; null on the authored instance.</summary>
    public SequenceClip? Clip { get; internal set; }

    /// <summary>The blend weight, from 0 outside the clip to 1.</summary>
    public float Weight { get; internal set; }

    /// <summary>Since the clip's start, in seconds.</summary>
    public float Time { get; internal set; }

    internal bool IsRunning { get; set; }

    /// <summary>Called when the clip starts or resumes.</summary>
    protected internal virtual void OnStart() { }

    /// <summary>Called when the clip ends, or the director pauses or stops.</summary>
    protected internal virtual void OnStop() { }

    protected internal override ClipBehaviour MakeBehaviour(SceneObject owner) => (ClipBehaviour)Copy();
}
