namespace Engine;

/// <summary>A stretch of a track.</summary>
public sealed class SequenceClip(ClipContent content)
{
    /// <summary>What its author calls it.</summary>
    public string Name { get; set; } = "";

    /// <summary>In seconds, like all of its times.</summary>
    public float Start { get; set; }

    public float Duration { get; set; }

    public float End => Start + Duration;

    /// <summary>How long it takes from nothing to its full weight.</summary>
    public float EaseIn { get; set; }

    /// <summary>How long it takes back to nothing at its end.</summary>
    public float EaseOut { get; set; }

    public ClipContent Content { get; private set; } = content;

    internal SequenceClip Copy()
    {
        var copy = (SequenceClip)MemberwiseClone();
        copy.Content = Content.Copy();
        return copy;
    }
}
