/*
 * Puts the scroll panel into a tooltip by passing the untyped tooltip config on to the inherited
 * Init.
 */
using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The description of an enchantment scroll as a tooltip.</summary>
public sealed class EnchantmentTooltip : EnchantmentScrollWidget, ITooltipObject
{
    [Stored] private Vector2 _TooltipOffset = default;

    public void InitTooltipObject(object? config, Action loadCompleted)
    {
        Init(config as Config);
        // Loading is reported complete only with a scroll; a config of another type becomes null
        // in Init, which logs it.
        if (config is Config { Scroll: not null })
            loadCompleted();
    }

    public Vector2 GetOffsetVector() => _TooltipOffset;

    public UIRect GetTooltipRectTransform() => Rect;

    protected override Color GetColor(int itemRarity) => UIColorsHelper.GetEnchantmentColor(itemRarity);
}
