/*
 * Tests how GameCurrency maps gamedata keys to currencies, reads the player's amounts, writes them
 * as text and weighs prices against them. The constructor sets up a PlayedGame with one item,
 * star, and a player's balances. It also fixes the culture, since the thousands separators in the
 * expected texts depend on it. Dispose puts the culture back and disposes the game.
 */
using System.Globalization;
using Brask.Client.Model;
using Brask.Sarvik.UI;

namespace Brask.Tests.UI;

using Currency = GameCurrency.Type;

public sealed class GameCurrencyTests : IDisposable
{
    private readonly PlayedGame game = new("""{"items": {"pk": "id", "items": [{"id": "star", "i_icon": "*"}]}}""");
    private readonly CultureInfo culture = CultureInfo.CurrentCulture;

    public GameCurrencyTests()
    {
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("en-US");
        // Soft money is the sum of soft and paid_soft, 50 + 20 = 70 in the tests below.
        game.UserStat = PlayedGame.Read<UserStat>("""{"soft": 50, "paid_soft": 20, "soulDust": 3, "energy_pve_max": 9}""");
        game.Items.Add("pod_keys", 4);
    }

    public void Dispose()
    {
        CultureInfo.CurrentCulture = culture;
        game.Dispose();
    }

    [Theory]
    [InlineData("sc", Currency.Soft, 70)]
    [InlineData("sd", Currency.SoulDust, 3)]
    [InlineData("pod_keys", Currency.PodKeys, 4)]
    [InlineData("pve_energy_refill", Currency.EnergyPVE, 9)]
    [InlineData("pve", Currency.EnergyPVE, 9)]
    [InlineData("iap", Currency.IAP, 0)]
    [InlineData("SC", Currency.None, 0)]
    [InlineData("x_pve", Currency.None, 0)]
    [InlineData(null, Currency.None, 0)]
    public void Keys_name_what_the_player_has(string? key, Currency currency, int amount)
    {
        // Keys match whole and by case: SC and x_pve give None, as does null.
        Assert.Equal(currency, GameCurrency.GetCurrencyForGamedataId(key));
        Assert.Equal(amount, GameCurrency.GetUserCurrencyValue(currency));
    }

    [Fact]
    public void Amounts_are_written_with_their_icons()
    {
        Assert.Equal("<sprite=\"currency\" index=2>1,234,567", GameCurrency.FormatWithIcon(Currency.Soft, 1_234_567));
        // The star takes its icon from the item data; given as the key sc, the amount has neither
        // icon nor separators.
        Assert.Equal(("*1,234", "1234"), (GameCurrency.FormatWithIcon("star", 1234), GameCurrency.FormatWithIcon("sc", 1234)));
        Assert.Equal("*1 2", GameCurrency.GetPriceTextFromCostKeyValueList([new("star", 1), new("sc", 2)]));
    }

    [Fact]
    public void The_player_sees_what_falls_short()
    {
        Assert.Equal((true, false), (GameCurrency.UserCanBuy(Currency.Soft, 70), GameCurrency.UserCanBuy(Currency.Soft, 71)));
        Assert.Equal((true, true, false), (GameCurrency.UserCanBuy(null), GameCurrency.UserCanBuy([new("sc", 70), new("sc", 1)]), GameCurrency.UserCanBuy([new("star", 0)])));

        // 70 - 30 - 50 leaves -10. A price in star, which is no currency, gives int.MaxValue, and
        // no price at all gives 0.
        Assert.Equal(new("sc", -10), GameCurrency.GetCurrencyAmountAfterBuying([new("sc", 30), new("sc", 50)]));
        Assert.Equal(new("", int.MaxValue), GameCurrency.GetCurrencyAmountAfterBuying([new("star", 1)]));
        Assert.Equal(new("", 0), GameCurrency.GetCurrencyAmountAfterBuying(null));

        Assert.Equal([("sc", 70), ("pod_keys", 4), ("sd", 3)], GameCurrency.GetCurrenciesAsInventoryItem().Select(item => (item.GetID(), item.GetQuantity())));
    }
}
