namespace Engine;

/// <summary>By which of its measures a group is brought into the picture.</summary>
public enum GroupFraming
{
    Horizontal,
    Vertical,
    HorizontalAndVertical,

    /// <summary>The camera keeps its distance.</summary>
    None,
}
