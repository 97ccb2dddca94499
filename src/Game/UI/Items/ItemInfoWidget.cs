/*
 * Draws an item from a Config, which Init stores and applies as a whole. SetItem and Set turn a
 * consumable or a store icon into a Config with Describe, adjust it and call Init; ShowItem does
 * so through SetItem and hides the widget for null. The Config is kept, because later calls still
 * read it: a click needs its callback or item id, and the text setters need its hide flags. The
 * single setters change only what is on screen, so the next Init overwrites them.
 */
using System.Globalization;
using System.Numerics;
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.UI.Store;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An item's icon between its name and its quantity. A click calls the owner back or opens the item's tooltip.</summary>
public class ItemInfoWidget : UIComponentBase, InventoryTabsController.IConsumableCard, IStoreIcon
{
    public sealed class Config
    {
        /// <summary>An empty path keeps the icon that is shown.</summary>
        public string IconPath = "";
        public string TopText = "";
        public string BottomText = "";
        public string ItemId = "";

        /// <summary>Of a hero or talisman; an item's own stands in the game data.</summary>
        public RarityHelper.ItemRarity? Rarity;

        /// <summary>
        /// Set passes in its own value, while SetItem leaves it at true.
        /// </summary>
        public bool IsInteractible = true;
        public bool HideTopText;
        public bool HideBottomText;

        /// <summary>Marks the item as a bonus.</summary>
        public bool IsExtra;

        /// <summary>Replaces the tooltip.</summary>
        public Action? OnClick;
    }

    [Stored] private Image? _Icon = null;
    [Stored] private Image? _RarityRim = null;
    [Stored] private Label? _TopText = null;
    [Stored] private SceneObject? _TopBar = null;
    [Stored] private Label? _BottomText = null;
    [Stored] private SceneObject? _BottomBar = null;
    [Stored] private SceneObject? _ExtraBackground = null;

    private Config config = new();

    public virtual bool IsReady { get; protected set; }

    public virtual string TemplatePath { get; set; } = "";

    /// <summary>
    /// Looked up on each access by the id of the current config, so it follows every Init. Null if
    /// the item table has no such id.
    /// </summary>
    private ItemData? Row => Gamedata.Items.FindByPK(config.ItemId);

    public void Init(Config config)
    {
        // Has to be stored first: the text setters below read the hide flags from the field, and
        // the rarity lookup reads its item id.
        this.config = config;
        SetButtonInteractible(config.IsInteractible);
        SetIcon(config.IconPath);
        SetTopText(config.TopText);
        SetBottomText(config.BottomText);
        SetExtraBackground(config.IsExtra);
        // A rarity in the config wins over the game data. Otherwise a row's rarity of 3 is looked
        // up as 2, or as 3 for a scroll; an item without a row counts as 1 and is looked up as 0.
        _RarityRim?.Color = UIColorsHelper.GetRarityColor((int)(config.Rarity ?? FindItemRarity())).MainColor;
    }

    /// <summary>
    /// Without a callback, a click opens the tooltip.
    /// </summary>
    public virtual void SetItem(IConsumable item, Action<IConsumable?>? onClick)
    {
        var shown = Describe(item, item.GetQuantity());
        // Influence can also be lost, and Describe hides quantities below 1. So the text is shown
        // in any case and carries a sign: 5 gives "+5", -5 gives "−5" and 0 gives "0".
        if (item.ConsumableType() == Consumables.Types.INFLUENCE)
            (shown.HideBottomText, shown.BottomText) = (false, item.GetQuantity().ToString("+0;−0;0", CultureInfo.CurrentCulture));
        // For a bonus, the title takes the place of the item's name above the icon.
        if (item is ProductDrop drop && drop.IsExtra())
            (shown.IsExtra, shown.TopText) = (true, LocalizeText("ID_BOOST_BONUS_TITLE"));
        if (onClick != null)
            shown.OnClick = () => onClick(item);
        Init(shown);
    }

    /// <summary>Hides the widget if there is no item.</summary>
    public void ShowItem(IConsumable? item)
    {
        Object.Active = item != null;
        if (item != null)
            SetItem(item, null);
    }

    public virtual void Set(IconConfig icon, bool isInteractable, Vector2 tooltipOffset)
    {
        // An unknown id is only logged, and the widget keeps what it showed before.
        if (Consumables.FindItemByKey(icon.Id, icon.GetQuantity()) is { } item)
        {
            var shown = Describe(item, icon.GetQuantity());
            // Changed before Init, which applies it to the button.
            shown.IsInteractible = isInteractable;
            Init(shown);
        }
        else
        {
            LogManager.LogError($"id {icon.Id} is not a consumable", LogChannel.UI);
        }
        // Set for an unknown id as well, so it tells that Set has run, not that an item was found.
        IsReady = true;
    }

    public void SetButtonInteractible(bool interactable) => Get<Button>()?.Interactable = interactable;

    public void SetIcon(string path)
    {
        if (_Icon == null || string.IsNullOrEmpty(path))
            return;
        _Icon.Sprite = UIPrefabsManager.LoadSprite(path);
        // A path without a sprite hides the icon instead of leaving an empty image; the next one
        // that loads shows it again.
        _Icon.Object.Active = _Icon.Sprite != null;
    }

    /// <summary>
    /// The flag in the config decides on visibility, not the text, so an empty text still shows its
    /// bar unless HideTopText is set.
    /// </summary>
    public void SetTopText(string text) => ShowText(_TopText, _TopBar, text, !config.HideTopText);

    public void SetBottomText(string text) => ShowText(_BottomText, _BottomBar, text, !config.HideBottomText);

    public void SetBottomTextColor(Color color) => _BottomText?.Color = color;

    public void SetExtraBackground(bool isExtra) => _ExtraBackground.SafeSetActive(isExtra);

    public virtual void SetSelected(bool isSelected) { }

    public virtual void SetDisabledOverlay(bool isDisabled) { }

    public virtual Transform GetTransform() => Transform;

    public virtual void OnReuse() { }

    public virtual void OnRelease() { }

    [Handler]
    public void OnClickCard()
    {
        UISounds.Play(UISounds.SELECT_CARD);
        if (config.OnClick != null)
            config.OnClick();
        else if (Row is { } row) // Heroes and talismans have no row, and so no tooltip.
            RewardItemTooltipWidget.OpenBelow(Rect, LocalizeText(row.GetLocalizedName()), LocalizeText(row.GetLocalizedDescription()));
    }

    /// <summary>Those of scrolls begin at 0, as on the screen that uses them, and those of other items at 1.</summary>
    private RarityHelper.ItemRarity FindItemRarity() =>
        RarityHelper.GetItemRarity((Row?.Rarity ?? 1) - (Gamedata.EnchantmentScrolls.FindByPK(config.ItemId) == null ? 1 : 0));

    /// <summary>
    /// The bar is switched together with its label, so no empty bar is left behind when the text is
    /// hidden.
    /// </summary>
    private static void ShowText(Label? label, SceneObject? bar, string text, bool isShown)
    {
        label.SafeSetText(text);
        label.SafeSetActive(isShown);
        bar.SafeSetActive(isShown);
    }

    /// <summary>
    /// The quantity is a parameter because a store icon brings its own. Below 1 its text is hidden,
    /// while a quantity of 1 is still shown. The card text is used only for inventory items and
    /// recipes that have one; others show their name. A product drop with a talisman or hero takes
    /// icon and rarity from that payload, so those cases stand before the general one. A null
    /// rarity makes Init look in the game data.
    /// </summary>
    private Config Describe(IConsumable item, int quantity) => new()
    {
        TopText = (item is InventoryItem || item.ConsumableType() == Consumables.Types.RECIPE) && item.GetLocalizedCardText() is { Length: > 0 } cardText
            ? LocalizeText(cardText)
            : LocalizeText(item.GetLocalizedName()),
        IconPath = item switch
        {
            ProductDrop { Payload.Talisman: { } talisman } => talisman.GetIcon(fullPath: true),
            ProductDrop { Payload.Mercenary: { } hero } => Const.CHARACTER_ICONS_DIR + hero.GetGameData()?.Icon,
            _ => item.GetIcon(fullPath: true),
        },
        BottomText = LocalizeText("ID_ITEM_QUANTITY_TEXT", quantity),
        HideBottomText = quantity < 1,
        ItemId = item.GetID(),
        Rarity = item switch
        {
            ProductDrop { Payload.Talisman: { } talisman } => RarityHelper.GetItemRarity(talisman.Rarity),
            ProductDrop { Payload.Mercenary: { } hero } => RarityHelper.GetMercenaryRarity(hero.Rarity),
            Talisman talisman => RarityHelper.GetItemRarity(talisman.Rarity),
            _ => null,
        },
    };
}
