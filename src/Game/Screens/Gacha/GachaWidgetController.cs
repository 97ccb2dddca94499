/*
 * Shows one product of the lamp list with its price, countdown and icon, and passes clicks to the
 * owner. Init stores the product and calls SetUpView, which can be called again to redraw from the
 * same product. When the countdown ends, SetProductExpired blocks further clicks until the next
 * SetUpView.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One lamp of the list.</summary>
public sealed class GachaWidgetController : ScrollViewCell
{
    private const string MERCENARY_ICON = "Characters/icon_mercenary";

    [Stored] private Label _NameText = null!;
    [Stored] private Label _DescriptionText = null!;
    [Stored] private Label _PriceText = null!;
    [Stored] private SceneObject _Highlight = null!;
    [Stored] private Image _Icon = null!;
    [Stored] private SceneObject _HeroBackground = null!;
    [Stored] private SceneObject _Pip = null!;
    [Stored] private TimerWidgetController _Timer = null!;

    private bool _allowPurchasing = true;
    private UserProduct? _userProduct;
    private Action<UserProduct?>? _onClick;

    public void Init(UserProduct userProduct, Action<UserProduct?> onClick)
    {
        (_userProduct, _onClick) = (userProduct, onClick);
        SetUpView();
    }

    public void SetUpView()
    {
        if (_userProduct?.Product is not { } product)
            return;
        // Lifts the block left by an expired product, and does so before the timer starts, whose
        // callback sets it again.
        _allowPurchasing = true;
        _NameText.Text = LocalizeText(product.Name);
        _DescriptionText.Text = LocalizeText(product.Description);
        _PriceText.Text = GetPriceText(product, _userProduct.Tokens?.Total ?? 0);
        // The pip marks a draw that is payable with items and not sold out.
        _Pip.Active = product.HasRecipeItemsCost(1) && !_userProduct.IsSoldOut();
        // A reused cell may still be counting down for its former product, and one without an
        // expiry never reaches Init below.
        _Timer.Stop();
        _Timer.SafeSetActive(product.ExpiresAt > 0);
        if (product.ExpiresAt > 0)
            _Timer.Init(product.ExpiresAt, SetProductExpired, LocalizeText("ID_STORE_FRAGMENT_TIMER_FORMAT"));

        string icon = product.Payload?.IconTemplate ?? "";
        _Icon.SafeSetActive(icon.Length > 0);
        if (icon.Length > 0)
            _Icon.Sprite = UIPrefabsManager.LoadSprite(Const.COMMON_ICONS_DIR + icon);
        // Without an icon the text is empty, so the hero background is hidden too.
        _HeroBackground.Active = icon.Contains(MERCENARY_ICON);
    }

    [Handler]
    public void OnClick()
    {
        if (_allowPurchasing)
            _onClick?.Invoke(_userProduct);
    }

    public void SetSelected(bool isSelected)
    {
        _Highlight.Active = isSelected;
        _NameText.Color = Palette.Get(isSelected ? "bark" : "cream");
        _DescriptionText.Color = Palette.Get(isSelected ? "wood" : "quiet");
        _PriceText.Color = Palette.Get(isSelected ? "bark" : "figure");
    }

    public UserProduct? GetUserProduct() => _userProduct;

    public void SetProductExpired()
    {
        // The cell stays in the list with this label in place of the time; OnClick then does
        // nothing.
        _Timer.TimeLabel.SafeSetText(LocalizeText("ID_ITEM_GACHA_EXPIRED"));
        _allowPurchasing = false;
    }

    private string GetPriceText(Product product, int freeDraws)
    {
        // Free draws take precedence over the price: three tokens give the free label with ×3, one
        // gives the label alone, and none shows the price unless the product costs nothing.
        if (freeDraws > 1)
            return $"{LocalizeText("ID_BUTTON_FREE")} ×{freeDraws}";
        if (freeDraws == 1 || GachaPrice.IsFree(product))
            return LocalizeText("ID_BUTTON_FREE");
        string price = GachaPrice.ShowItem(product, product.GetFormattedPrice(currencyCost: false, 1));
        // Fragment products get the word after the amount, since the price alone doesn't name
        // them.
        return GachaListController.IsFragment(product) ? $"{price} {LocalizeText("ID_ITEM_FRAGMENTS")}" : price;
    }
}
