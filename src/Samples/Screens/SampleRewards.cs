/*
 * Shows a list of made-up rewards, a menu in a tooltip and a popup for sorting. OnStart fills the
 * list, and the two handlers open the menu and the popup. Both write their outcome to the same
 * label, so the later one replaces the text of the earlier. Only the sort option is remembered, in
 * sortedBy.
 */
using Brask.Client;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Rewards that say what they are, a menu beside a button and the sort popup.</summary>
internal sealed class SampleRewards : SarvikWindowController
{
    /// <summary>
    /// The position of a name is the option number that the sort popup receives and hands back, so
    /// the order matters.
    /// </summary>
    private static readonly string[] options = ["stars", "level", "affinity", "rarity", "the newest", "name"];

    [Stored] private UIItemRewardListView _Rewards = null!;
    [Stored] private ButtonBaseController _Menu = null!;
    [Stored] private Label _Sorted = null!;

    /// <summary>
    /// An index into options; 2 makes the window start with "Sorted by affinity".
    /// </summary>
    private int sortedBy = 2;

    [SampleScreen]
    public static void Rewards() => WindowsManager.Open("Samples/SampleRewards", UILayer.SCREEN);

    protected override void OnStart()
    {
        base.OnStart();
        _Rewards.Init(
            [
                new SampleReward(Consumables.Types.SOFT_CURRENCY, "icons/currency-soft", 1800, "Coins", "Every market takes them."),
                new SampleReward(Consumables.Types.HARD_CURRENCY, "icons/currency-premium", 20, "Gems", "They shine, and the Calling Lamp likes that."),
                new SampleReward(Consumables.Types.TALISMAN, "items/ember_oath", 1, "Oath of Embers", ""),
                new SampleReward(Consumables.Types.ENERGY_ITEMS, "items/item_snack", 3, "A snack", "For the way."),
                new SampleReward(Consumables.Types.RaidTickets, "icons/currency-raid", 2, "Raid tickets", "A battle that is already won."),
            ],
            null);
        ShowSorting(sortedBy);
    }

    [Handler]
    private void OpenMenu()
    {
        var button = _Menu.Rect;
        // The menu's bottom center is pinned to a point 10 units beyond the button's Max.Y. That
        // point is given in the button's own coordinates and converted to world space, so the menu
        // follows wherever the button is laid out.
        ServiceLocator.Require<ITooltipProvider>().OpenTooltip(
            new()
            {
                ObjPrefab = Const.BUTTON_LIST_WIDGET_PREFAB,
                ObjConfig = new ButtonListWidgetController.Config(
                [
                    new("Look closer", ButtonState.ACTIVE, isInteractible: true, () => _Sorted.Text = "You look closer."),
                    new("Take along", ButtonState.ACTIVE, isInteractible: true, () => _Sorted.Text = "He comes along."),
                    new("Sell", ButtonState.DISABLED, isInteractible: false, null),
                ]),
            },
            button.PointToWorld(new(0, button.Area.Max.Y + 10, 0)),
            pivot: GlobalTooltipManager.TooltipPivot.BOTTOMCENTER);
    }

    /// <summary>
    /// The popup starts with the current option and calls ShowSorting when confirmed, so the next
    /// opening starts with the new choice. If no controller comes back, nothing is configured.
    /// </summary>
    [Handler]
    private void Sort() =>
        WindowsManager.Open<UISortController>(Const.CHARACTER_SORT_OPTIONS, UILayer.POPUP)
            ?.Configure(new UISortController.Config { Option = sortedBy, OnConfirm = ShowSorting });

    /// <summary>
    /// The option has to be from 0 to 5, or the lookup of its name throws.
    /// </summary>
    private void ShowSorting(int option)
    {
        sortedBy = option;
        _Sorted.Text = $"Sorted by {options[option]}";
    }
}
