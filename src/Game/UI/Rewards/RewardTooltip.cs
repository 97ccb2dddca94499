using Brask.Client;
using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

/// <summary>Tells what a reward in a list is.</summary>
public static class RewardTooltip
{
    public static void OpenBeside(ScrollViewCell cell, IConsumable? item)
    {
        if (item == null)
            return;
        var texts = ServiceLocator.Require<ILocalizationProvider>();
        ServiceLocator.Require<ITooltipProvider>().OpenTooltip(
            new()
            {
                ObjPrefab = Const.REWARD_ITEM_TOOLTIP_PREFAB,
                ObjConfig = new RewardItemTooltipWidget.Config
                {
                    HeaderText = texts.Localize(item.GetLocalizedName()),
                    BodyText = texts.Localize(item.GetLocalizedDescription()),
                },
            },
            TooltipPlaces.GetBeside(cell, out _),
            UILayer.DIALOGUE,
            GlobalTooltipManager.TooltipPivot.CENTER);
    }
}
