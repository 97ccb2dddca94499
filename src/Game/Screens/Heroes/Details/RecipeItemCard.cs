/*
 * Shows one recipe ingredient as an item card with an owned/required count and a check mark. Init
 * settles first whether the requirement is met, and that result drives the check mark, the colour
 * of the count and GetIsFullfilled.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An item that a recipe asks for, and how many of it the player has.</summary>
public sealed class RecipeItemCard : ScrollViewCell
{
    public sealed class Config
    {
        public ItemData? ItemData;
        public int OwnedAmount;
        public int RequiredAmount;
        public bool IsInteractable;
    }

    [Stored] private Transform _CardContainer = null!;
    [Stored] private Label? _NameText = null;
    [Stored] private CheckboxWidgetController? _CheckBoxWidget = null;

    private ItemInfoWidget? _card;
    private bool _IsFullfilled;

    public void Init(Config config)
    {
        // Must come before the card is filled, because the colour of its bottom text depends on
        // the result.
        SetAmount(config.OwnedAmount, config.RequiredAmount);
        // Keeps a card that is still alive, so filling the cell again doesn't stack a second one.
        _card = _card.Live() ?? UIPrefabsManager.Load<ItemInfoWidget>(Const.ITEM_CARD_PREFAB);
        UIUtility.ExpandToParent(_CardContainer, _card?.Rect);
        if (config.ItemData is not { } item)
            return;
        _card?.Init(new()
        {
            ItemId = item.ID,
            IconPath = Const.COMMON_ICONS_DIR + item.Icon,
            TopText = LocalizeText(item.GetLocalizedCardText()),
            BottomText = $"{config.OwnedAmount}/{config.RequiredAmount}",
            IsInteractible = config.IsInteractable,
        });
        // With 3 of 5 the count reads "3/5" in madder; with 5 of 5 it turns cream.
        _card?.SetBottomTextColor(Palette.Get(_IsFullfilled ? "cream" : "madder"));
    }

    /// <summary>
    /// Updates the check mark and the stored result but not the card's count or colour, which only
    /// Init sets. A required amount of 0 is met with nothing owned.
    /// </summary>
    public void SetAmount(int owned, int required)
    {
        _IsFullfilled = owned >= required;
        _CheckBoxWidget?.SetCheck(_IsFullfilled);
    }

    public bool GetIsFullfilled() => _IsFullfilled;

    public void SetName(string name)
    {
        _NameText.SafeSetText(name);
        _NameText.SafeSetActive(true);
    }
}
