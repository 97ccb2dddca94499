/*
 * Compares costs with what the player has and announces a shortage, with a popup for energy and a
 * callout for the rest. Each comparison overwrites lastAnswer, and the callout takes its currency
 * from there, so ask about the cost right before calling OpenUpsellWindow.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

/// <summary>Tells whether the player is short of a currency, and says so.</summary>
public sealed class UpsellWindowManager
{
    private UpsellWindowHelper lastAnswer;

    /// <summary>
    /// Exists stops at the first cost that can't be paid, so lastAnswer describes that one. If all
    /// can be paid it describes the last cost, and an empty list leaves it unchanged.
    /// </summary>
    public bool ShouldOpenUpsellWindow(List<GamedataKeyValueStringInteger> costs, int multiplier) => costs.Exists(cost =>
        IsShortOf(GameCurrency.GetCurrencyForGamedataId(cost.Key), cost.GetValue() * multiplier));

    public bool ShouldOpenUpsellWindowForEnergy(int cost) => IsShortOf(GameCurrency.Type.EnergyPVE, cost);

    public UpsellWindowHelper GetUpsellWindowHelper() => lastAnswer;

    public void OpenUpsellWindow(UpsellType type, int amountNeeded, bool inStore)
    {
        if (type == UpsellType.Energy)
            WindowsManager.Open(Const.OUT_OF_ENERGY_POPUP_PREFAB, UILayer.POPUP);
        else
            GlobalCalloutsController.ShowInMiddle(
                ServiceLocator.Require<ILocalizationProvider>().Localize("ID_UPSELL_MISSING", GameCurrency.FormatWithIcon(lastAnswer.CurrencyNeeded, amountNeeded)));
    }

    private bool IsShortOf(GameCurrency.Type currency, int cost)
    {
        int missing = cost - GameCurrency.GetUserCurrencyValue(currency);
        lastAnswer = new(currency, missing > 0, missing);
        return missing > 0;
    }

    public readonly record struct UpsellWindowHelper(GameCurrency.Type CurrencyNeeded, bool ShouldOpenWindow, int AmountNeeded);
}
