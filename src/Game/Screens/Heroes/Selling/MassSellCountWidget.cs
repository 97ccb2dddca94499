using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Adds up what is chosen for sale.</summary>
public sealed class MassSellCountWidget : UIComponentBase
{
    public const string ITEMS_FORMAT_LOC_KEY = "ID_MULTI_SELL_WIDGET_ITEMS_LABEL";

    [Stored] private Label? _ItemCountLabel = null;
    [Stored] private Label? _SellValueLabel = null;

    /// <summary>What the player will have after the sale.</summary>
    [Stored] private Label? _TotalCurrencyLabel = null;
    [Stored] private ButtonBaseController? _SellButton = null;

    private Action? _OnSellClicked;
    private int _CurrentItems;
    private int _SellValue;
    private int _CurrencyValue;
    private GameCurrency.Type _CurrencyType;

    /// <summary>Starts again with nothing chosen.</summary>
    public void Initialize(Action? onSellClicked, GameCurrency.Type currency)
    {
        (_OnSellClicked, _CurrencyType) = (onSellClicked, currency);
        _CurrentItems = 0;
        _SellValue = 0;
        _CurrencyValue = GameCurrency.GetUserCurrencyValue(currency);
        UpdateSellValueAmount(0);
        UpdateItemAmount(0);
    }

    /// <param name="step">Negative for an item that the player has dropped again.</param>
    public void UpdateSellValueAmount(int step)
    {
        _SellValue += step;
        _SellValueLabel.SafeSetText(GameCurrency.FormatWithIcon(_CurrencyType, _SellValue));
        _TotalCurrencyLabel.SafeSetText(GameCurrency.FormatWithIcon(_CurrencyType, _SellValue + _CurrencyValue));
    }

    /// <param name="step">Negative for an item that the player has dropped again.</param>
    public void UpdateItemAmount(int step)
    {
        _CurrentItems += step;
        _ItemCountLabel.SafeSetText(LocalizeText(ITEMS_FORMAT_LOC_KEY, _CurrentItems));
        _SellButton?.SetState(_CurrentItems < 1 ? ButtonState.DISABLED : ButtonState.ACTIVE);
    }

    [Handler]
    public void OnSellClicked() => _OnSellClicked?.Invoke();
}
