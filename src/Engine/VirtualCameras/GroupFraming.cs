namespace Engine;

/// <summary>Which dimensions of a group are fitted into the view.</summary>
public enum GroupFraming
{
    Horizontal,
    Vertical,
    HorizontalAndVertical,

    /// <summary>The camera keeps its distance.</summary>
    None,
}
