namespace Engine;

/// <summary>Applies a track's clips to its bound object during one playback.</summary>
public abstract class TrackMixer
{
    /// <summary>The clips in their order, with weight and time as of this frame.</summary>
    public IReadOnlyList<ClipBehaviour> Inputs { get; internal set; } = [];

    /// <summary>Called when playback begins, before any clip has started.</summary>
    protected internal virtual void OnStart() { }

    /// <summary>Called first in each evaluated frame.</summary>
    /// <param name="delta">The time advanced, or 0 if the time was only set.</param>
    protected internal virtual void OnFrameStart(float delta) { }

    /// <param name="bound">What the director binds the track to.</param>
    protected internal virtual void OnFrame(object? bound) { }

    protected internal virtual void OnStop() { }
}
