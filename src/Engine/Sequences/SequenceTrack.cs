namespace Engine;

/// <summary>A list of clips that drive one object. The game derives its own kinds.</summary>
public abstract class SequenceTrack
{
    /// <summary>The name by which directors bind the track.</summary>
    public string Name { get; set; } = "";

    public bool Muted { get; set; }

    public List<SequenceClip> Clips { get; private set; } = [];

    /// <summary>The binding override set by a director on its own copy.</summary>
    internal object? Bound { get; set; }

    /// <summary>Creates the mixer that applies the clips, once per playback.</summary>
    /// <param name="owner">The object that plays the sequence.</param>
    protected internal abstract TrackMixer MakeMixer(SceneObject owner);

    internal SequenceTrack Copy()
    {
        var copy = (SequenceTrack)MemberwiseClone();
        copy.Clips = [.. Clips.Select(clip => clip.Copy())];
        return copy;
    }
}
