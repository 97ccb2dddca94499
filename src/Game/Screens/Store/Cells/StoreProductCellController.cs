/*
 * Fills a cell with a product's texts, price and state, and passes a press on the buy button to
 * the listener. Init stores the product and writes what needs no borrowed parts, then calls
 * SetupView, which swaps the parts and sets the look of the buttons. SetupView also runs without
 * Init when a cell that was hidden alone is enabled again, so it works from the product it is
 * given.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>Shows a product, with parts that are borrowed from the pools: tags, icons and pictures.</summary>
public partial class StoreProductCellController : ScrollViewCell, IStoreProductCell, IStorePoolObject
{
    [Stored] private Label? _Name = null;
    [Stored] private Label? _Subheader = null;
    [Stored] private Label? _Description = null;
    [Stored] private Label? _Quantity = null;
    [Stored] private StorePriceController? _Price = null;
    [Stored] private Label? _PurchaseLimit = null;
    [Stored] private ButtonBaseController? _BuyButton = null;
    [Stored] private Label? _ContentsText = null;

    [Stored] private StoreProductCellPurchaseLimitController? _SoldLayer = null;

    // How wares with a tag, and the main one of them, stand out.
    [Stored] private Image? _Surface = null;
    [Stored] private Sprite? _TaggedSurface = null;
    [Stored] private Sprite? _MainButton = null;

    private Sprite? plainSurface;
    private Sprite? plainButton;
    /// <summary>
    /// The button on the cell's own object, if it has one; it takes the same state as the buy
    /// button.
    /// </summary>
    private ButtonBaseController? button;
    private IStoreProductCellListener? listener;

    public StoreProduct? StoreProduct { get; private set; }

    public ButtonBaseController? BuyButton => _BuyButton;

    public string TemplatePath { get; set; } = "";

    /// <summary>
    /// Tells that Init has run. Whether the borrowed parts have loaded is a separate question,
    /// which AreWidgetsReady answers.
    /// </summary>
    public bool IsReady { get; private set; }

    public void Init(StoreProduct product, IStoreProductCellListener? listener)
    {
        (StoreProduct, this.listener) = (product, listener);
        _Name.SafeSetText(LocalizeText(product.NameLoc));
        _Subheader.SafeSetText(LocalizeText(product.SpecialSubheader));
        _Description.SafeSetText(LocalizeText(product.DescLoc));
        _Quantity.SafeSetText(StoreHelper.FormatQuantity(product));
        _Price?.Init(product);
        _PurchaseLimit.SafeSetText(product.PurchaseLimitReached ? "" : product.GetPurchaseLimitText());
        _SoldLayer?.Init(product);
        // Without a listener nobody would handle the press, so the button is hidden, as it is for
        // a product that is sold out for this player.
        _BuyButton.SafeSetActive(listener != null && !product.PurchaseLimitReached);
        SetupView(product);
        IsReady = true;
    }

    /// <summary>Fills it with the product's parts.</summary>
    public virtual void SetupView(StoreProduct product)
    {
        ReleaseWidgets();
        BorrowWidgets(product);
        _ContentsText.SafeSetText(LocalizeText(product.ContentsText));
        ShowWhenReady();

        // Has to come before the states are set, because it switches the buy button to ACTIVE to
        // change its sprite.
        ShowHighlight(product);
        var state = IsButtonActive(product) ? ButtonState.ACTIVE : ButtonState.DISABLED;
        button?.SetState(state);
        _BuyButton?.SetState(state);
    }

    public virtual bool IsButtonActive(StoreProduct product) => !product.PurchaseLimitReached && !product.IsExpired;

    [Handler]
    public void OnClickBuy()
    {
        // Asked again at the press, since the offer may have expired after the button was drawn.
        if (StoreProduct is { } product && IsButtonActive(product))
            listener?.OnClickBuy(this);
    }

    public Transform GetTransform() => Transform;

    public void OnReuse()
    {
    }

    public override void OnRelease()
    {
        // The borrowed parts go back to their own pools first, so they don't stay inside a pooled
        // cell.
        ReleaseWidgets();
        base.OnRelease();
    }

    protected override void OnCreate()
    {
        opacity = GetOrAdd<OpacityGroup>();
        button = Get<ButtonBaseController>();
        (plainSurface, plainButton) = (_Surface?.Sprite, _BuyButton?.Face?.Sprite);
    }

    private void ShowHighlight(StoreProduct product)
    {
        // A reused cell may still wear the last product's look, so the plain surface is put back
        // for products without a tag.
        if (_TaggedSurface != null)
            _Surface?.Sprite = product.ShowTag ? _TaggedSurface : plainSurface;
        if (_MainButton == null || _BuyButton?.Face is not { } face)
            return;

        // The disabled appearance replaces the sprite.
        _BuyButton.SetState(ButtonState.ACTIVE);
        face.Sprite = product.IsMainOffer ? _MainButton : plainButton;
    }
}
