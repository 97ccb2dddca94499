using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Opens the tooltip of a capacity counter. The front screen sets the tooltip's button.</summary>
public sealed class TopBarCapacityTooltipConfig : TopBarTooltipSource
{
    public ButtonState ButtonState = ButtonState.ACTIVE;

    public Action? ClickOverride { get; set; }

    public void SetButtonOptions(bool showButton, string buttonLocId, ButtonState buttonState, Action? clickOverride) =>
        (ShowButton, ButtonTextLocId, ButtonState, ClickOverride) = (showButton, buttonLocId, buttonState, clickOverride);

    [Handler]
    public void OnClickTopBar() => OpenTooltip(Const.TOP_BAR_CAPACITY_TOOLTIP_PREFAB, Transform.WorldPosition);
}
