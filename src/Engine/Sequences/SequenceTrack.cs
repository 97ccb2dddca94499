namespace Engine;

/// <summary>A line of clips that one object follows. The game derives its own kinds.</summary>
public abstract class SequenceTrack
{
    /// <summary>By which directors find what the track is bound to.</summary>
    public string Name { get; set; } = "";

    /// <summary>Nothing happens on a muted track.</summary>
    public bool Muted { get; set; }

    public List<SequenceClip> Clips { get; private set; } = [];

    /// <summary>What a director binds it to, in its own copy of the sequence.</summary>
    internal object? Bound { get; set; }

    /// <summary>What lets the bound object follow the clips: a new one for every play.</summary>
    /// <param name="owner">The object that plays the sequence.</param>
    protected internal abstract TrackMixer MakeMixer(SceneObject owner);

    internal SequenceTrack Copy()
    {
        var copy = (SequenceTrack)MemberwiseClone();
        copy.Clips = [.. Clips.Select(clip => clip.Copy())];
        return copy;
    }
}
