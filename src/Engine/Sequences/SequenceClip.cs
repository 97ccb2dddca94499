namespace Engine;

/// <summary>A time span on a track, with its content.</summary>
public sealed class SequenceClip(ClipContent content)
{
    /// <summary>The display name.</summary>
    public string Name { get; set; } = "";

    /// <summary>In seconds, like all of its times.</summary>
    public float Start { get; set; }

    public float Duration { get; set; }

    public float End => Start + Duration;

    /// <summary>The duration of the fade-in.</summary>
    public float EaseIn { get; set; }

    /// <summary>The duration of the fade-out.</summary>
    public float EaseOut { get; set; }

    public ClipContent Content { get; private set; } = content;

    internal SequenceClip Copy()
    {
        var copy = (SequenceClip)MemberwiseClone();
        copy.Content = Content.Copy();
        return copy;
    }
}
