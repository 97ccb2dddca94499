using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Where a tooltip opens for a card.</summary>
public static class TooltipPlaces
{
    // So that it touches the card with its side.
    private const float TOOLTIP_WIDTH = 315;

    private const float ARROW_HEIGHT = 16;

    /// <returns>The tooltip's lower edge, in the middle above the button.</returns>
    public static Vector3 GetAbove(Component button)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        button.Object.Rect!.WorldCorners(corners);
        return (corners[1] + corners[2]) / 2 + new Vector3(0, ARROW_HEIGHT * button.Transform.WorldScale.Y, 0);
    }

    /// <returns>The tooltip's centre, on the side of the card that faces the middle of the screen.</returns>
    public static Vector3 GetBeside(Component card, out bool isToTheRight)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        card.Object.Rect!.WorldCorners(corners);
        var (lowerLeft, upperRight) = (corners[0], corners[2]);
        var place = card.Transform.WorldPosition;
        float way = TOOLTIP_WIDTH / 2 * card.Transform.WorldScale.X;
        isToTheRight = WindowsManager.WorldToUIScreen(place).X < Screen.Width / 2f;
        return new(isToTheRight ? upperRight.X + way : lowerLeft.X - way, (lowerLeft.Y + upperRight.Y) / 2, place.Z);
    }
}
