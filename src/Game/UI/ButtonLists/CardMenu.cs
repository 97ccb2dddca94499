using System.Numerics;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.GlobalTooltipManager;
using static Brask.Sarvik.UI.MercenaryCardTooltipController;

namespace Brask.Sarvik.UI;

/// <summary>Builds what can be done with a card, and shows it as a menu beside the card.</summary>
public static class CardMenu
{
    /// <param name="isHeal">The button stands out: it heals or recharges.</param>
    /// <param name="prefabPath">The button's template.</param>
    public static void AddTooltipButton(
        List<ButtonListWidgetController.ButtonConfig> buttons,
        string text,
        Action? onClick,
        bool isActive = true,
        bool isHeal = false,
        string prefabPath = Const.LIST_BUTTON_BASE_PREFAB) => buttons.Add(new(text, isActive ? ButtonState.ACTIVE : ButtonState.DISABLED, isActive, onClick)
        {
            ButtonBackground = isHeal ? Const.BUTTON_BASE_GREEN_ICON : Const.BUTTON_BASE_DEFAULT_ICON,
            Prefab = prefabPath,
        });

    /// <summary>Adds a button that plays a video for a reward. It shows by itself when there is none to play.</summary>
    /// <param name="rewardId">What the reward is for, such as the hero's id.</param>
    /// <param name="isActive">False: the reward would be of no use now.</param>
    public static void AddWatchVideoButton(
        List<ButtonListWidgetController.ButtonConfig> buttons, RewardedVideoPlacement placement, string rewardId, bool isActive)
    {
        if (!isActive)
        {
            string text = Texts.Localize("ID_WATCH_VIDEO_BUTTON_VIDEO_AVAILABLE");
            AddTooltipButton(buttons, text, null, isActive: false, isHeal: true);
            return;
        }
        buttons.Add(new ButtonListWidgetController.WatchVideoButtonConfig
        {
            State = ButtonState.ACTIVE,
            IsInteractible = true,
            ButtonBackground = Const.BUTTON_BASE_GREEN_ICON,
            Prefab = Const.WATCH_VIDEO_BUTTON_PREFAB,
            VideoPlacement = placement,
            RewardId = rewardId,
        });
    }

    /// <summary>Opens the menu on the side of the card that has more room.</summary>
    public static void OpenTooltip(Component card, List<ButtonListWidgetController.ButtonConfig> buttons)
    {
        var target = TooltipPlaces.GetBeside(card, out bool toTheRight);
        Open(buttons, target, toTheRight ? ArrowPosition.LEFT : ArrowPosition.RIGHT, TooltipPivot.CENTER);
    }

    /// <summary>Opens the menu above a button at the foot of the screen.</summary>
    public static void OpenAbove(Component button, List<ButtonListWidgetController.ButtonConfig> buttons) =>
        Open(buttons, TooltipPlaces.GetAbove(button), ArrowPosition.DOWN, TooltipPivot.BOTTOMCENTER);

    private static void Open(List<ButtonListWidgetController.ButtonConfig> buttons, Vector3 target, ArrowPosition arrow, TooltipPivot pivot)
    {
        var menu = new MercenaryCardTooltipController.Config { ButtonListConfig = new(buttons), ArrowPos = arrow };
        ServiceLocator.Require<ITooltipProvider>()
            .OpenTooltip(new() { ObjPrefab = Const.POD_CARD_MENU_LIST_TOOLTIP_PREFAB, ObjConfig = menu }, target, pivot: pivot);
    }
}
