/*
 * Prices an amount of soft currency or supplies in hard currency: both public methods turn their
 * table into pairs, and Exchange interpolates between the two rows around the amount.
 */
using Brask.Client.Model;

namespace Brask.Pellam.UI.Store;

/// <summary>Converts amounts into hard currency by the exchange tables of the game data.</summary>
public static class CurrencyHelper
{
    public static int GetHardCurrencyForSoftCurrency(int amount) =>
        Exchange(amount, [.. Tables.SoftCurrencyExchangeRate.Items.Select(row => (row.SoftCurrency, row.HCExchange))]);

    public static int GetHardCurrencyForSupplies(int amount) =>
        Exchange(amount, [.. Tables.SuppliesExchangeRate.Items.Select(row => (row.Supplies, row.HCExchange))]);

    private static Client.Gamedata.GamedataWrapper Tables =>
        RecordContext.Current.Gamedata ?? throw new InvalidOperationException("The game data is not loaded yet");

    /// <summary>Interpolates between the rows, which ascend, and rounds up.</summary>
    private static int Exchange(int amount, List<(int Amount, int HardCurrency)> rates)
    {
        int next = rates.FindIndex(rate => rate.Amount > amount);
        // An amount below the first row, zero included, costs 1.
        if (next == 0)
            return 1;
        if (next < 0)
        {
            LogManager.LogError("Trying to convert too much softCurrency into hc, this is probably an error");
            return amount;
        }

        // The lower row is at most the amount and the upper one above it, so steps is at least 1.
        var (lower, upper) = (rates[next - 1], rates[next]);
        long steps = upper.Amount - lower.Amount;
        // Adding steps - 1 rounds up: between rows (100, 10) and (200, 15), 130 gives 10 + (30 * 5
        // + 99) / 100 = 12.
        return lower.HardCurrency + (int)(((long)(amount - lower.Amount) * (upper.HardCurrency - lower.HardCurrency) + steps - 1) / steps);
    }
}
