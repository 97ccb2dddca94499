using System.Numerics;
using Brask.Client;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Tells what a reward in a list is.</summary>
public static class RewardTooltip
{
    // So that it touches the card with its side.
    private const float TOOLTIP_WIDTH = 315;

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
            GetPlaceBeside(cell),
            UILayer.DIALOGUE,
            GlobalTooltipManager.TooltipPivot.CENTER);
    }

    /// <summary>On the side that faces the middle of the screen.</summary>
    private static Vector3 GetPlaceBeside(ScrollViewCell cell)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        cell.UIRect.WorldCorners(corners);
        var (lowerLeft, upperRight) = (corners[0], corners[2]);
        var place = cell.Transform.WorldPosition;
        float way = TOOLTIP_WIDTH / 2 * cell.Transform.WorldScale.X;
        bool isLeft = WindowsManager.WorldToUIScreen(place).X < Screen.Width / 2f;
        return new(isLeft ? upperRight.X + way : lowerLeft.X - way, (lowerLeft.Y + upperRight.Y) / 2, place.Z);
    }
}
