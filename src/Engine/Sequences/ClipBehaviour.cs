namespace Engine;

/// <summary>A running clip. It may be authored itself: then a copy of it runs.</summary>
public abstract class ClipBehaviour : ClipContent
{
    /// <summary>The clip that it runs for; null in what was authored.</summary>
    public SequenceClip? Clip { get; internal set; }

    /// <summary>From 0, outside of the clip, to 1.</summary>
    public float Weight { get; internal set; }

    /// <summary>Since the clip's start, in seconds.</summary>
    public float Time { get; internal set; }

    internal bool IsRunning { get; set; }

    /// <summary>The clip begins, or goes on after a pause.</summary>
    protected internal virtual void OnStart() { }

    /// <summary>Its end was passed, or the director paused or stopped.</summary>
    protected internal virtual void OnStop() { }

    protected internal override ClipBehaviour MakeBehaviour(SceneObject owner) => (ClipBehaviour)Copy();
}
