namespace Engine;

/// <summary>A place within a rectangle, for text and for what a layout arranges.</summary>
public enum Align
{
    TopLeft, Top, TopRight,
    Left, Center, Right,
    BottomLeft, Bottom, BottomRight,
}
