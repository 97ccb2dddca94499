namespace Engine;

/// <summary>Lets the object that a track is bound to follow the track's clips. It lives for one play.</summary>
public abstract class TrackMixer
{
    /// <summary>The clips in their order, with weight and time as of this frame.</summary>
    public IReadOnlyList<ClipBehaviour> Inputs { get; internal set; } = [];

    /// <summary>The play begins. All inputs are there; none has started.</summary>
    protected internal virtual void OnStart() { }

    /// <summary>First in each evaluated frame.</summary>
    /// <param name="delta">How far the sequence moved on; 0 when somebody only set its time.</param>
    protected internal virtual void OnFrameStart(float delta) { }

    /// <param name="bound">What the director binds the track to.</param>
    protected internal virtual void OnFrame(object? bound) { }

    protected internal virtual void OnStop() { }
}
