using System.Numerics;
using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

// Where the tooltip stands: beside its target and in view.
public sealed partial class GlobalTooltipManager
{
    /// <summary>The point of the tooltip that lands on the target.</summary>
    public enum TooltipPivot
    {
        CENTER = 0,
        TOPLEFT = 1,
        TOPCENTER = 2,
        TOPRIGHT = 3,
        CENTERLEFT = 4,
        CENTERRIGHT = 5,
        BOTTOMLEFT = 6,
        BOTTOMCENTER = 7,
        BOTTOMRIGHT = 8,
    }

    private const string IPhoneXConstant = "iphonex_bounds_constant";

    // The offset from the requested to the actual position.
    private Vector2 push;

    /// <summary>How far the edge of the view has pushed the tooltip: arrows still point at the target.</summary>
    public float GetXOffset() => push.X;

    public float GetYOffset() => push.Y;

    private void Place(GlobalTooltipController tooltip, Vector3 target, TooltipPivot pivot)
    {
        var rect = tooltip.Object.Rect!;
        var asked = WindowsManager.ScreenPointToUIRect(WindowsManager.WorldToUIScreen(target))
            + rect.Size / 2 * GetPivotOffset(pivot)
            + tooltip.GetTooltipOffset();
        var placed = KeepInView(asked, rect.Size);
        push = asked - placed;
        rect.Position = placed;
        tooltip.ShowTooltip();
    }

    /// <returns>The offset from that pivot to the tooltip's centre, in half sizes.</returns>
    private static Vector2 GetPivotOffset(TooltipPivot pivot) => pivot switch
    {
        TooltipPivot.TOPLEFT => new(1, -1),
        TooltipPivot.TOPCENTER => new(0, -1),
        TooltipPivot.TOPRIGHT => new(-1, -1),
        TooltipPivot.CENTERLEFT => new(1, 0),
        TooltipPivot.CENTERRIGHT => new(-1, 0),
        TooltipPivot.BOTTOMLEFT => new(1, 1),
        TooltipPivot.BOTTOMCENTER => new(0, 1),
        TooltipPivot.BOTTOMRIGHT => new(-1, 1),
        _ => Vector2.Zero,
    };

    private static Vector2 KeepInView(Vector2 place, Vector2 size)
    {
        if (WindowsManager.Instance is not { } manager)
            return place;
        var half = manager.ViewSize / 2;
        // Very wide screens have round corners.
        if (manager.GetScreenRatio() == ScreenRatio.RATIO_IPHONEX)
            half.X *= ServiceLocator.Require<IGamedataProvider>().Gamedata?.Constants.GetFloatConstant(IPhoneXConstant, 0.9f) ?? 0.9f;
        var room = half - size / 2;
        return new(Clamp(place.X, room.X), Clamp(place.Y, room.Y));
    }

    // The bounds are swapped if the tooltip is larger than the view.
    private static float Clamp(float value, float bound) => value < -bound ? -bound : Math.Min(value, bound);
}
