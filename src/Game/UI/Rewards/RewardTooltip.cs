/*
 * Opens a tooltip beside a list cell with the localized name and description of its reward; a null
 * item opens nothing.
 */
using Brask.Client;

namespace Brask.Sarvik.UI;

/// <summary>Tells what a reward in a list is.</summary>
public static class RewardTooltip
{
    public static void OpenBeside(ScrollViewCell cell, IConsumable? item)
    {
        if (item == null)
            return;
        RewardItemTooltipWidget.Open(
            TooltipPlaces.GetBeside(cell, out _), Texts.Localize(item.GetLocalizedName()), Texts.Localize(item.GetLocalizedDescription()));
    }
}
