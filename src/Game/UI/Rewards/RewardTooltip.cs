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
        RewardItemTooltipWidget.Open(
            TooltipPlaces.GetBeside(cell, out _), texts.Localize(item.GetLocalizedName()), texts.Localize(item.GetLocalizedDescription()));
    }
}
