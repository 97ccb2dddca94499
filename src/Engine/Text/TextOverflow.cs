namespace Engine;

/// <summary>What a label does with a text that is larger than its rectangle.</summary>
public enum TextOverflow
{
    /// <summary>Draws past the edge.</summary>
    Visible,

    /// <summary>Shrinks the font down to <see cref="Label.MinFontSize"/>, then cuts the text with an ellipsis.</summary>
    Ellipsis,
}
