/*
 * Shows the selected lamp with its texts, prices, buttons and model. OnClickProduct stores the
 * selection and then updates each section from it. PreviewGem keeps a container for each lamp's
 * name and loads the model into it asynchronously, so a lamp seen before is only switched on
 * again. ShowButtons weighs stock, video ads, free draws and item costs, and uses the same helpers
 * for the single and the multiple purchase.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

// The selected lamp: what it costs, who may come, and the lamp itself on the stage.
public sealed partial class GachaListController
{
    private const string DEFAULT_GEM = "Gem_Basic_Rig";

    /// <summary>Products whose id contains this are paid with the splinters that a hero is made of.</summary>
    private const string FRAGMENT = "_fragment";

    [Stored] private Label _DescriptionText = null!;
    [Stored] private Label _ExtraDescriptionText = null!;
    [Stored] private SceneObject _NoPreviewGroup = null!;
    [Stored] private GachaPreviewGroupController _PreviewGroup = null!;
    [Stored] private ButtonBaseController _InfoButton = null!;
    [Stored] private ButtonBaseController _BuyButton = null!;
    [Stored] private Label _BuyText = null!;
    [Stored] private ButtonBaseController _MultiBuyButton = null!;
    [Stored] private Label _MultiBuyText = null!;
    [Stored] private VideoAdsButton _VideoButton = null!;
    [Stored] private ProgressWidgetsController _FragmentProgress = null!;

    /// <summary>The lamps on the stage by their names, each in a container of its own.</summary>
    private readonly Dictionary<string, SceneObject> _gemsDict = [];
    /// <summary>
    /// Holds a name from the start of its load until the callback, whether that succeeds or not.
    /// This tells a lamp still on its way from one that failed, as GetGem gives null for both.
    /// </summary>
    private readonly HashSet<string> _loadingGems = [];
    /// <summary>
    /// The intro sound started last, kept so that the next selection can stop it.
    /// </summary>
    private int gemAudioIntro = -1;

    /// <summary>
    /// The match is case-sensitive and may lie anywhere in the id.
    /// </summary>
    internal static bool IsFragment(Product product) => product.ID.Contains(FRAGMENT);

    public void OnClickProduct(UserProduct? userProduct)
    {
        if (userProduct?.Product is not { } product)
            return;
        // Must be set before ShowButtons, which reads stock and free draws from this field and not
        // from its argument.
        _selectedProduct = userProduct;
        // A product that isn't in the list gives -1, which becomes 0.
        _lastSelectedIndex = Math.Max(0, _gachaProducts.IndexOf(userProduct));
        RefreshWidgets();
        PreviewGem(userProduct);
        ShowFragments(product);
        ShowTexts(product);
        ShowButtons(product);
    }

    public void PreviewGem(UserProduct userProduct)
    {
        string name = GetGemPrefab(userProduct);
        // This also hides containers whose lamp is still loading. A lamp that arrives late joins
        // its hidden container and doesn't appear over the one selected since.
        foreach (var lamp in _gemsDict.Values)
            lamp.Active = false;
        AudioManager.Instance?.StopFromId(gemAudioIntro);
        // The new container is stored before its load starts, so selecting the same lamp again
        // finds it and starts no second load. Without a stage nothing is stored, and the next
        // selection tries again.
        if (_gemsDict.TryGetValue(name, out var known))
            known.Active = true;
        else if (_mainController.Live()?.GetGemContainer() is { } stage)
            LoadGem(name, _gemsDict[name] = new SceneObject(name, stage, rect: true));
        gemAudioIntro = AudioManager.PlayIdFromAudioBank("hub_soulstone_intro");
    }

    public string GetGemPrefab(UserProduct userProduct)
    {
        // The name is both the key in _gemsDict and the end of the prefab's path.
        if (userProduct.Product?.Payload?.GemTemplate is { Length: > 0 } name)
            return name;
        LogManager.LogWarning($"Gem prefab missing from payload. Defaulting to {DEFAULT_GEM}.");
        return DEFAULT_GEM;
    }

    /// <returns>Null while it is loading, and if it can't be loaded.</returns>
    public SceneObject? GetGem(string gemName) =>
        _gemsDict.GetValueOrDefault(gemName).Live() is { Children: [var lamp, ..] } ? lamp : null;

    public bool IsLoadingGem(string gemName) => _loadingGems.Contains(gemName);

    [Handler]
    public void OnClickInfo()
    {
        if (_selectedProduct?.Product?.Payload?.DropRates is { Count: > 0 } rates)
            WindowsManager.Open<GachaDropRatesController>(Const.GACHA_DROP_RATE_POPUP_PREFAB, UILayer.POPUP)?.Init(rates);
    }

    private void LoadGem(string name, SceneObject container)
    {
        _loadingGems.Add(name);
        UIPrefabsManager.LoadAsync<SceneObject>(Const.GACHA_STONES_DIR + name, instantiate: true, lamp =>
        {
            _loadingGems.Remove(name);
            // The container may have been destroyed during the load. The lamp would then be left
            // without a parent, so it is destroyed as well.
            if (container.Live() != null)
                lamp?.SetParent(container);
            else
                lamp?.Destroy();
        });
    }

    private void ShowFragments(Product product)
    {
        _FragmentProgress.SafeSetActive(IsFragment(product));
        if (!IsFragment(product))
            return;
        var (owned, needed) = product.GetRecipeItemsInventoryCount();
        string amount = GachaPrice.ShowItem(product, product.GetFormattedPrice(currencyCost: false, 1));
        // 5 of 20 gives 0.25, and 30 of 20 is held at 1. A need below 1 gives 0, which also avoids
        // a division by zero.
        _FragmentProgress.Set(needed < 1 ? 0 : Math.Min(1, (float)owned / needed), amount);
    }

    private void ShowTexts(Product product)
    {
        string extra = product.Payload?.ExtraDesc is { Length: > 0 } id ? LocalizeText(id) : "";
        // Without a payload this compares null with 0, which is false. Since hasPreview works the
        // same way, it being true proves that the payload exists where it is used below.
        bool hasRates = product.Payload?.DropRates.Count > 0;
        bool hasPreview = product.Payload?.PreviewMercs.Count > 0;
        _DescriptionText.Text = LocalizeText(product.Description);
        _ExtraDescriptionText.Text = extra;
        _InfoButton.SafeSetActive(hasRates);
        _NoPreviewGroup.Active = !hasPreview;
        _PreviewGroup.SafeSetActive(hasPreview);
        if (hasPreview)
            _PreviewGroup.Init(product.Payload!.PreviewMercs, hasRates, extra);
    }

    private void ShowButtons(Product product)
    {
        bool isSoldOut = _selectedProduct?.IsSoldOut() == true;
        // Being sold out outweighs the video: the buy button then takes the video button's place,
        // disabled and with the cooldown text.
        bool isVideo = product.Payload?.IsVideoAd == true && !isSoldOut;
        int multiCount = isVideo || isSoldOut ? 0 : product.Payload?.MultiBuyCount ?? 0;
        int freeDraws = _selectedProduct?.Tokens?.Total ?? 0;
        _VideoButton.SafeSetActive(isVideo);
        _BuyButton.SafeSetActive(!isVideo);
        _BuyButton.SetText(isSoldOut ? LocalizeText("ID_STORE_PRODUCT_STATE_COOLDOWN") : GetPriceText(product, 1, freeDraws));

        // Only one button is amber: the one for several heroes, if there is one.
        _BuyButton.SetState(isSoldOut || LacksItems(product, 1, freeDraws) ? ButtonState.DISABLED : multiCount > 0 ? ButtonState.ACTIVE : ButtonState.SELECTED);
        _BuyButton.Get<DisabledButtonReason>()?.Reason = isSoldOut ? "ID_ERROR_PURCHASE_LIMIT_REACHED" : "ID_ERROR_NOT_ENOUGH_FUNDS";
        // Has to follow SetState, since the colour depends on the button's state.
        _BuyText.Color = GetCaptionColor(_BuyButton);
        _MultiBuyButton.SafeSetActive(multiCount > 0);
        if (multiCount < 1)
            return;
        // If 10 are offered and the items pay for 4, the button offers 4. If they pay for one or
        // none, it still names 10, and LacksItems decides whether it can be pressed.
        int payable = GetPayableCount(product);
        int count = payable > 1 ? payable : multiCount;
        _MultiBuyText.Text = LocalizeText("ID_STORE_OPEN_MULTI", count);
        _MultiBuyButton.SetText(GetPriceText(product, count, freeDraws));
        _MultiBuyButton.SetState(LacksItems(product, count, freeDraws) ? ButtonState.DISABLED : ButtonState.ACTIVE);
        _MultiBuyText.Color = GetCaptionColor(_MultiBuyButton);
    }

    /// <summary>The button itself only colours its price.</summary>
    private static Color GetCaptionColor(ButtonBaseController button) =>
        Palette.Get(button.state == ButtonState.DISABLED ? "disabled-text" : "bark");

    /// <summary>
    /// Only draws beyond the free ones need items: 10 draws with 3 free need items for 7. A product
    /// without recipe costs lacks none, and currencies aren't checked here.
    /// </summary>
    private static bool LacksItems(Product product, int count, int freeDraws) =>
        count > freeDraws && product.RecipeCosts.Count > 0 && !product.HasRecipeItemsCost(count - freeDraws);

    /// <summary>The currencies, or the number of items where only items pay.</summary>
    private string GetPriceText(Product product, int count, int freeDraws)
    {
        // Free draws are used up first, so 10 draws with 3 free are priced as 7, and up to 3 draws
        // cost nothing. Where the currency price is empty, the items are added up: costs of 5 and
        // 1 make 7 * 6 = 42.
        int paidDraws = count - freeDraws;
        return paidDraws <= 0 || GachaPrice.IsFree(product) ? LocalizeText("ID_BUTTON_FREE")
            : product.GetFormattedPrice(currencyCost: true, paidDraws) is { Length: > 0 } price ? price
            : GachaPrice.ShowItem(product, Const.INLINE_ICON_STACK + paidDraws * product.RecipeCosts.Sum(cost => cost.GetValue()));
    }

    /// <summary>How many heroes are called at once: with items, only as many as they pay for.</summary>
    private static int GetPayableCount(Product product)
    {
        // A missing payload gives 0. Without recipe costs no items limit the number, so 10 stays
        // 10.
        int count = product.Payload?.MultiBuyCount ?? 0;
        return product.RecipeCosts.Count > 0 ? Math.Min(count, product.CheckHowManyRecipeCanBuyByItems()) : count;
    }
}
