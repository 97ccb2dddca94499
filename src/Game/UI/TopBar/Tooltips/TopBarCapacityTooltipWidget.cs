/*
 * Fills the bubble from the counter's config and keeps the config's click action from that moment,
 * so setting another one later does not affect an open tooltip.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Explains a capacity, and may offer to raise it.</summary>
public sealed class TopBarCapacityTooltipWidget : TopBarTooltipBase<TopBarCapacityTooltipConfig>
{
    private Action? clickOverride;

    public override void Init(TopBarCapacityTooltipConfig config)
    {
        base.Init(config);
        clickOverride = config.ClickOverride;
        SetButton(config.ShowButton, config.ButtonTextLocId, config.ButtonState);
    }

    [Handler]
    public void OnButtonClicked() => clickOverride?.Invoke();
}
