/*
 * Opens a reward tooltip near the middle of the screen. Tooltip finds the provider and the place,
 * and Content builds a new configuration at each call, which other code can use as well.
 */
using System.Numerics;
using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

/// <summary>A tooltip to look at.</summary>
public static class SampleTooltip
{
    [SampleScreen]
    public static void Tooltip()
    {
        var tooltips = ServiceLocator.Require<ITooltipProvider>();
        var middle = WindowsManager.UIScreenToWorldPoint(new(Engine.Screen.Size / 2, 0));
        // The 20 units are added after the conversion, so they are world units and not pixels of
        // the screen.
        tooltips.OpenTooltip(Content(), middle + Vector3.UnitX * 20, pivot: GlobalTooltipManager.TooltipPivot.BOTTOMCENTER);
    }

    public static GlobalTooltipController.TooltipContent Content() => new()
    {
        ObjPrefab = Const.REWARD_ITEM_TOOLTIP_PREFAB,
        ObjConfig = new RewardItemTooltipWidget.Config
        {
            HeaderText = "Lantern of the First Watch",
            BodyText = "It has burned since the gate was built. Whoever carries it finds the way back, even through the pit.",
            ManaText = Const.INLINE_ICON_MANA + " 40",
            Locked = true,
            UnlockLevel = 12,
        },
    };
}
