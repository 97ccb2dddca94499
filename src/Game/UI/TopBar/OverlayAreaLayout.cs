namespace Brask.Sarvik.UI;

/// <summary>Where the widgets of one area of the top bar can stand.</summary>
public sealed class OverlayAreaLayout : UIComponentBase
{
    public enum LayoutType
    {
        HUB = 0,
        Combat = 1,
    }

    public enum Position
    {
        Left = 0,
        Center = 1,
        Right = 2,
        LeftCenter = 3,
        RightCenter = 4,
    }
}
