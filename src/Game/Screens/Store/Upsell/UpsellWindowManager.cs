using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Tells whether the player is short of a currency, and offers more of it. Ask it before spending.</summary>
public sealed class UpsellWindowManager : IDisposable
{
    private readonly EventListeners listeners = new();
    private readonly Stack<UpsellWindowController> openWindows = [];
    private UpsellWindowHelper lastAnswer;

    public UpsellWindowManager() => listeners.Listen(GameEventsConstants.ON_PRODUCT_PURCHASED, CloseCurrentWindow);

    /// <summary>Offers what the player is short of for a price in coins.</summary>
    /// <returns>Whether the player can't pay.</returns>
    public static bool OfferMissingCoins(int cost) => ServiceLocator.Require<UpsellWindowManager>().OfferMissing(GameCurrency.Type.Soft, cost);

    /// <summary>Opens the offer that belongs to the currency if the player can't pay the cost.</summary>
    /// <returns>Whether the player can't pay.</returns>
    public bool OfferMissing(GameCurrency.Type currency, int cost)
    {
        if (!ShouldOpenUpsellWindow(currency, cost))
            return false;
        OpenUpsellWindow(GetTypeFor(currency), lastAnswer.AmountNeeded, inStore: false);
        return true;
    }

    /// <summary>The same for a price of several parts. The first one that the player can't pay is offered.</summary>
    public bool OfferMissing(List<GamedataKeyValueStringInteger> costs, int multiplier = 1)
    {
        if (!ShouldOpenUpsellWindow(costs, multiplier))
            return false;
        OpenUpsellWindow(GetTypeFor(lastAnswer.CurrencyNeeded), lastAnswer.AmountNeeded, inStore: false);
        return true;
    }

    /// <summary>False for real money.</summary>
    public bool ShouldOpenUpsellWindow(GameCurrency.Type currency, int cost) =>
        Compare(currency, cost).ShouldOpenWindow && currency != GameCurrency.Type.IAP;

    /// <summary>Items among the costs are not looked at.</summary>
    public bool ShouldOpenUpsellWindow(List<GamedataKeyValueStringInteger> costs, int multiplier) => costs
        .GroupBy(cost => GameCurrency.GetCurrencyForGamedataId(cost.Key))
        .Any(group => group.Key != GameCurrency.Type.None && ShouldOpenUpsellWindow(group.Key, multiplier * group.Sum(cost => cost.GetValue())));

    public bool ShouldOpenUpsellWindowForEnergy(int cost) => ShouldOpenUpsellWindow(GameCurrency.Type.EnergyPVE, cost);

    /// <summary>What the last question found out.</summary>
    public UpsellWindowHelper GetUpsellWindowHelper() => lastAnswer;

    /// <param name="inStore">Whether it opens over the store.</param>
    public void OpenUpsellWindow(UpsellType type, int amountNeeded, bool inStore)
    {
        if (WindowsManager.Open<UpsellWindowController>(Const.STORE_UPSELL_SCREEN_PREFAB, UILayer.POPUP) is not { } window)
            return;
        window.Init(new() { UpsellType = type, AmountNeeded = amountNeeded, CellPath = Const.STORE_CURRENCY_CELL_PREFAB, InStore = inStore });
        ForgetClosedWindows();
        openWindows.Push(window);
    }

    /// <summary>Closes the newest one that is still open.</summary>
    public void CloseCurrentWindow()
    {
        ForgetClosedWindows();
        if (openWindows.TryPop(out var newest))
            newest.Close();
    }

    public void Dispose() => listeners.Dispose();

    private void ForgetClosedWindows()
    {
        while (openWindows.TryPeek(out var newest) && newest.Live() is not { IsClosing: false })
            openWindows.Pop();
    }

    private static UpsellType GetTypeFor(GameCurrency.Type currency) => currency switch
    {
        GameCurrency.Type.Soft => UpsellType.Corrim,
        GameCurrency.Type.EnergyPVE => UpsellType.Energy,
        _ => UpsellType.Gem,
    };

    private UpsellWindowHelper Compare(GameCurrency.Type currency, int cost)
    {
        int missing = cost - GameCurrency.GetUserCurrencyValue(currency);
        return lastAnswer = new(currency, missing > 0, missing);
    }

    /// <param name="AmountNeeded">Zero or less when nothing is missing.</param>
    public readonly record struct UpsellWindowHelper(GameCurrency.Type CurrencyNeeded, bool ShouldOpenWindow, int AmountNeeded);
}
