using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

// Where callouts stand, in UI units from the middle of the view.
public static partial class GlobalCalloutsController
{
    public enum PresetPosition
    {
        TOP = 0,
        MIDDLE = 1,
        BOTTOM = 2,
    }

    private static Vector2 ViewSize => WindowsManager.Instance?.ViewSize ?? Vector2.Zero;

    public static Vector2 GetPresetPosition(PresetPosition position) => position switch
    {
        PresetPosition.TOP => new(0, 0.25f * ViewSize.Y),
        PresetPosition.BOTTOM => new(0, -0.25f * ViewSize.Y),
        _ => Vector2.Zero,
    };

    /// <summary>The nearest place at which all of the callout is in view.</summary>
    public static Vector2 ClampCalloutTargetPosition(Vector2 position, UIRect callout)
    {
        var room = (ViewSize - callout.Size) / 2;
        return new(Clamp(position.X, room.X), Clamp(position.Y, room.Y));
    }

    // The bounds are swapped if the callout is larger than the view.
    private static float Clamp(float value, float bound) => value < -bound ? -bound : Math.Min(value, bound);

    internal static void PlaceInView(BaseCalloutController callout, Vector2 position)
    {
        // Its size follows its text.
        Canvas.LayoutNow(callout.RectTransform);
        callout.RectTransform.Position = ClampCalloutTargetPosition(position, callout.RectTransform);
    }
}
