using System.Numerics;

namespace Brask.Sarvik.UI;

/// <summary>Shows the one tooltip of the game. A new one replaces the last.</summary>
public interface ITooltipProvider
{
    /// <param name="target">The point in the world beside which it opens.</param>
    /// <param name="pivot">The point of the tooltip that lands there.</param>
    void OpenTooltip(
        GlobalTooltipController.TooltipContent content,
        Vector3 target,
        UILayer layer = UILayer.DIALOGUE,
        GlobalTooltipManager.TooltipPivot pivot = GlobalTooltipManager.TooltipPivot.CENTER);

    /// <summary>Also cancels a tooltip that is still loading.</summary>
    void CloseTooltip();

    /// <returns>Null before the first opening.</returns>
    GlobalTooltipController? GetTooltip();
}
