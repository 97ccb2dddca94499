using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Tooltip content that limits which area counts as inside the tooltip for taps.</summary>
public interface ITooltipTapArea
{
    UIRect GetRectTransformForTap();
}
