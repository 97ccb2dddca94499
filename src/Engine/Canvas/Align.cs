namespace Engine;

/// <summary>An alignment within a rectangle, for text and layouts.</summary>
public enum Align
{
    TopLeft, Top, TopRight,
    Left, Center, Right,
    BottomLeft, Bottom, BottomRight,
}
