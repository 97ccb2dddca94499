/*
 * Draws a scroll's card and turns a click into either a selection or a tooltip. The scroll
 * selection calls Init with a full config, while SetItem and Set serve the inventory and the store
 * icons by building a config from an item id through Describe. All three end in Init, which stores
 * the config, sets the overlay and button, and draws the item. The click handler reads the stored
 * config, so it acts on whatever was shown last.
 */
using System.Numerics;
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.UI.Store;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The card of an enchantment scroll, in the scroll selection and wherever items are listed.</summary>
public sealed class UIEnchantmentCardView : ScrollViewCell, InventoryTabsController.IConsumableCard, IStoreIcon
{
    public sealed class Config
    {
        public EnchantmentScrollsData? Scroll;

        /// <summary>The item of the scroll's id.</summary>
        public ItemData? ScrollData;
        public int Quantity;
        public bool IsInteractible = true;
        public bool IsDisabled;

        /// <summary>Receives the scroll, the card's place in the world and the card. Without it, a click opens the item's tooltip.</summary>
        public Action<EnchantmentScrollsData, Vector3, UIEnchantmentCardView>? OnSelect;
        public int ButtonID;
    }

    [Stored] private Image? _CardFrame = null;
    [Stored] private Image? _Icon = null;
    [Stored] private Label? _Count = null;
    [Stored] private Label? _Text = null;
    [Stored] private SceneObject? _DisabledOverlay = null;
    [Stored] private SceneObject? _SelectedOverlay = null;

    /// <summary>
    /// Starts as an empty config rather than null, so a click or SetUpView before Init finds no
    /// item and does nothing.
    /// </summary>
    private Config config = new();

    public EnchantmentScrollsData? Scroll => config.Scroll;

    public string TemplatePath { get; set; } = "";

    public bool IsReady { get; private set; }

    public void Init(Config config)
    {
        this.config = config;
        // The overlay only changes the look; whether the button reacts is set separately on the
        // next line. A card can thus be dimmed and still be clickable.
        SetDisabledOverlay(config.IsDisabled);
        SetButtonInteractible(config.IsInteractible);
        SetUpView();
    }

    public void SetUpView()
    {
        // Without an item the frame, icon and texts stay as they were, though the overlay and
        // button have already been set.
        if (config.ScrollData is not { } item)
            return;

        var rarity = RarityHelper.GetItemRarity(item.Rarity);
        _Icon?.Sprite = UIPrefabsManager.LoadSprite(item.GetIcon(fullPath: true));
        _Count.SafeSetText(LocalizeText("ID_ITEM_QUANTITY_TEXT", config.Quantity));
        _Text?.Color = UIColorsHelper.GetEnchantmentColor((int)rarity);
        // A card text is preferred, and the full name is used when it is null or empty.
        _Text.SafeSetText(LocalizeText(item.GetLocalizedCardText() is { Length: > 0 } cardText ? cardText : item.GetLocalizedName()));
        SetFrame(RarityHelper.RarityCardFramePaths[rarity]);
    }

    public void SetFrame(string path) => _CardFrame?.Sprite = UIPrefabsManager.LoadSprite(path);

    [Handler]
    public void OnSelect()
    {
        // A selection needs both the callback and a scroll row. If the id has no row among the
        // scrolls, even a card with a callback falls through to the tooltip.
        if (config is { OnSelect: { } select, Scroll: { } scroll })
            select(scroll, Transform.WorldPosition, this);
        else if (config.ScrollData is { } item)
            RewardItemTooltipWidget.OpenBelow(Rect, LocalizeText(item.GetLocalizedName()), LocalizeText(item.GetLocalizedDescription()));
    }

    public void ToggleSelectedOverlay(bool isSelected) => _SelectedOverlay.SafeSetActive(isSelected);

    public void SetDisabledOverlay(bool isDisabled) => _DisabledOverlay.SafeSetActive(isDisabled);

    public void SetButtonInteractible(bool interactible) => Get<Button>()?.Interactable = interactible;

    public void SetSelected(bool isSelected)
    {
    }

    public void SetItem(IConsumable item, Action<IConsumable?>? onClick)
    {
        var shown = Describe(item.GetID(), item.GetQuantity());
        // The callback gets the item passed in here and ignores the scroll, position and card.
        // With a null onClick no callback is set, so a click opens the tooltip.
        if (onClick != null)
            shown.OnSelect = (_, _, _) => onClick(item);
        Init(shown);
    }

    public void Set(IconConfig icon, bool isInteractable, Vector2 tooltipOffset)
    {
        var shown = Describe(icon.Id, icon.GetQuantity());
        shown.IsInteractible = isInteractable;
        Init(shown);
        // Becomes true only here, after the icon has been drawn; Init and SetItem do not change
        // it.
        IsReady = true;
    }

    public Transform GetTransform() => Transform;

    public void OnReuse()
    {
    }

    /// <summary>
    /// Looks the id up in both tables, and either row may be null. The interactible and disabled
    /// flags keep their defaults, so the card can be clicked and is not dimmed unless the caller
    /// changes them.
    /// </summary>
    private Config Describe(string id, int quantity) => new()
    {
        Scroll = Gamedata.EnchantmentScrolls.FindByPK(id),
        ScrollData = Gamedata.Items.FindByPK(id),
        Quantity = quantity,
    };
}
