/*
 * Shows a product with its price and buys it when the player agrees. Init stores product and
 * callback and fills in the texts. OnClickBuy sends the purchase through ProductsManager; on
 * success the drops go to the callback and the window closes, while an error is logged with the
 * product's id and leaves the window open.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Asks before a product is bought.</summary>
public sealed class GachaConfirmController : SarvikWindowController
{
    [Stored] private Label _TitleText = null!;
    [Stored] private Label _BodyText = null!;
    [Stored] private ButtonBaseController _ConfirmButton = null!;

    private Product _product = new();
    private Action<ProductDropWrapper>? _buyProductResponse;

    /// <param name="onBought">Called with what the purchase gave.</param>
    public void Init(Product product, Action<ProductDropWrapper>? onBought)
    {
        (_product, _buyProductResponse) = (product, onBought);
        SetUpView();
    }

    public void SetUpView()
    {
        _TitleText.Text = LocalizeText(_product.Name);
        _BodyText.Text = LocalizeText(_product.Description);
        _ConfirmButton.SetText(_product.GetFormattedPrice(currencyCost: true, 1));
    }

    [Handler]
    public void OnClickBuy() => CallServer<ProductDropWrapper>(
        done => ProductsManager.Instance!.BuyProduct(_product, (error, drops) => done(error, drops)),
        drops =>
        {
            // Comes before Close, so the callback runs while this window is still open.
            _buyProductResponse?.Invoke(drops);
            Close();
        },
        _ => LogManager.LogError("Error buying product: " + _product.ID));
}
