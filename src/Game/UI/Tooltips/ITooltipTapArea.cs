using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The content of a tooltip of which only a part counts as the tooltip when the player taps.</summary>
public interface ITooltipTapArea
{
    UIRect GetRectTransformForTap();
}
