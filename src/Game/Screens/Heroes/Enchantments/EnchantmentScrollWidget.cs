/*
 * Fills a panel with a scroll's icon, name, rarity, description and price in soft currency, and
 * hands the scroll's id to a callback when its button is clicked. Init checks and keeps the
 * config, then SetUpView draws from it, so SetUpView can be called again alone. Subclasses can
 * change how the rarity number becomes a color by overriding GetColor.
 */
using Brask.Client.Gamedata;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Describes an enchantment scroll, with its price and the button that uses it.</summary>
public class EnchantmentScrollWidget : UIComponentBase
{
    public sealed class Config
    {
        public EnchantmentScrollsData? Scroll;
        public ItemData? ScrollData;

        /// <summary>Receives the scroll's id.</summary>
        public Action<string>? OnUse;
    }

    [Stored] private Image? _Icon = null;
    [Stored] private Label? _Name = null;
    [Stored] private Label? _Quality = null;
    [Stored] private Label? _Desc = null;
    [Stored] private Label? _Cost = null;
    [Stored] private ButtonBaseController? _Button = null;

    private Config? _config;

    public void Init(Config? config)
    {
        // A config without a scroll is refused before it is stored, so the widget keeps showing
        // and using the previous one.
        if (config?.Scroll == null)
        {
            LogManager.LogError("Config or scroll is null");
            return;
        }

        _config = config;
        SetUpView();
    }

    public void SetUpView()
    {
        // Both the scroll and its item are needed: the item gives the texts and rarity, the scroll
        // the price. If either is null, the labels stay as they were.
        if (_config is not { Scroll: { } scroll, ScrollData: { } item })
            return;

        var color = GetColor(item.Rarity);
        _Icon?.Sprite = UIPrefabsManager.LoadSprite(item.GetIcon(fullPath: true));
        _Name?.Color = color;
        _Name.SafeSetText(LocalizeText(item.GetLocalizedName()));
        _Quality?.Color = color;
        // Not in the words of the qualities, which would look like a promise.
        _Quality.SafeSetText(LocalizeText($"ID_TALISMAN_RARITY_{item.Rarity}"));
        _Desc.SafeSetText(LocalizeText(item.GetLocalizedDescription()));
        _Cost.SafeSetText(GameCurrency.FormatWithIcon(GameCurrency.Type.Soft, scroll.ApplyCost));
        _Button?.SetState(ButtonState.ACTIVE);
    }

    [Handler]
    public void OnClickUse()
    {
        if (_config is { OnUse: { } use, Scroll: { } scroll })
            use(scroll.Id);
        else
            LogManager.LogError("No valid callback.");
    }

    /// <summary>
    /// The item's rarity number goes through RarityHelper first, and the number of the resulting
    /// rarity picks the color.
    /// </summary>
    protected virtual Color GetColor(int itemRarity) => UIColorsHelper.GetEnchantmentColor((int)RarityHelper.GetItemRarity(itemRarity));
}
