using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// Paying for heroes: for one, for several, or with a video.
public sealed partial class GachaListController
{
    /// <summary>The product that the running video pays for.</summary>
    private string _videoProductId = "";

    [Handler]
    public void OnClickBuy()
    {
        if (_selectedProduct is not { Product: { } product } selected || !CanDraw(selected) || CheckAndShowSlotsFullPopup(0) || OfferMissing(selected, 1))
            return;
        Draw(selected, 1, showSkipButton: product.Payload?.HideSkipButton != true, CheckForAutoPartySwap);
    }

    [Handler]
    public void OnClickBuyMulti()
    {
        if (_selectedProduct is not { Product: { Payload.MultiBuyCount: > 0 } product } selected)
        {
            LogManager.LogError("Invalid product to buy multi.");
            return;
        }

        int count = GetPayableCount(product);
        if (CanDraw(selected) && !OfferMissing(selected, count) && !CheckAndShowSlotsFullPopup(count))
            Draw(selected, count, showSkipButton: true, null);
    }

    /// <summary>Asked before the video plays.</summary>
    public bool CheckIfShouldShowVideo()
    {
        if (_selectedProduct is not { Product: { } product } selected || !CanDraw(selected) || CheckAndShowSlotsFullPopup(0))
            return false;
        _videoProductId = product.ID;
        return true;
    }

    public void OnWatchVideoProductReceived()
    {
        string id = _videoProductId;
        _videoProductId = "";
        if (Store.GetProductById(id) is { } watched && watched.Product!.UserCanBuy(1))
            Draw(watched, 1, showSkipButton: true, CheckForAutoPartySwap);
    }

    /// <summary>Tells the player of a lamp that has expired or is sold out. While the list fades out for a reveal, its buttons do nothing.</summary>
    private bool CanDraw(UserProduct selected)
    {
        string? reason = selected.Product!.IsExpired() ? "ID_ERROR_EXPIRED" : selected.IsSoldOut() ? "ID_ERROR_PURCHASE_LIMIT_REACHED" : null;
        if (!_isRevealing && reason != null)
            Alert.ShowGenericErrorAlert(reason, UILayer.POPUP);
        return !_isRevealing && reason == null;
    }

    /// <summary>Free draws cost nothing, whatever the price is. Only the draws beyond them are paid.</summary>
    private static bool OfferMissing(UserProduct selected, int count)
    {
        var product = selected.Product!;
        count -= selected.Tokens?.Total ?? 0;
        if (count <= 0)
            return false;
        var upsell = ServiceLocator.Require<UpsellWindowManager>();
        return product.CurrencyType == Consumables.Types.HARD_CURRENCY
            ? upsell.OfferMissing(GameCurrency.Type.Premium, count * (int)product.Price)
            : upsell.OfferMissing(GameCurrency.Type.Soft, product.GetRecipeCurrencyCostAsInt(count));
    }

    /// <param name="onOpened">Called with what was drawn when its reveal has begun.</param>
    private void Draw(UserProduct product, int count, bool showSkipButton, Action<ProductDropWrapper>? onOpened)
    {
        EndWaiting();
        _waiting = WindowsManager.HoldLoading(LoadingViewType.SERVER);
        if (count <= 1)
        {
            Store.BuyProduct(product, OnBought);
            return;
        }

        // The reveal plays the sound of spending itself.
        StoreManager.AudioEnabled = false;
        var several = product.Clone();
        several.Product!.Payload!.MultiBuyCount = count;
        Store.MultiBuyProduct(several, OnBought);

        void OnBought(ResponseError? error, ProductDropWrapper? drops)
        {
            if (Destroyed)
                return;
            EndWaiting();
            if (error != null || drops == null || IsClosing || _mainController.Live() is not { } stage)
                return;
            if (!stage.OpenGacha(new() { DropWrapper = drops, GemPrefab = GetGemPrefab(product), ShowSkipButton = showSkipButton }))
            {
                RefreshList();
                return;
            }

            UISounds.Play("hub_soulstone_startprocess");
            AnimateOut();
            onOpened?.Invoke(drops);
        }
    }

    /// <summary>A step of the tutorial may put the hero into a certain place of the main party.</summary>
    private static void CheckForAutoPartySwap(ProductDropWrapper drops)
    {
        if (drops.Drops is not [{ Payload.Mercenary: { } hero }] || !int.TryParse(FtueManager.GetCurrentStep()?.PartySwap, out int slot))
            return;
        var parties = ServiceLocator.Require<PartyManager>();

        // The reveal may have put the hero into the first free place.
        int filled = parties.MainParty.IndexOf(hero.ID);
        if (filled >= 0)
            parties.ReplaceMercenaryMainPartySlot(filled, "");
        parties.ReplaceMercenaryMainPartySlot(slot, hero.ID);
        parties.UpdateServerParties();
    }
}
