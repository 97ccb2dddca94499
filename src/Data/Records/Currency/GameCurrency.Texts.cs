/*
 * Turns currencies and amounts into display text, usually an inline icon followed by the number.
 * Callers may start from a currency type, an item id, a list of costs or a consumable; all of
 * these come down to the FormatWithIcon and FormatCurrencyValue overloads. The source of the icon
 * depends on the route: a currency type uses the switch here, while an item id uses the item's own
 * InlineIcon.
 */
using System.Globalization;
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

// How amounts are written.
public static partial class GameCurrency
{
    /// <summary>
    /// None and IAP have no icon and give empty text, so FormatWithIcon then shows the bare number.
    /// </summary>
    public static string GetInlineIconForCurrency(Type currency) => currency switch
    {
        Type.Soft => CreateIcon(2),
        Type.Premium => CreateIcon(1),
        Type.EnergyPVE => CreateIcon(0),
        Type.PvpCurrency => CreateIcon(13),
        Type.EnergyPVP => CreateIcon(3),
        Type.SiegePoints => CreateIcon(10),
        Type.GuildCurrency => CreateIcon(11),
        Type.PodKeys => CreateIcon(9),
        Type.RaidTickets => CreateIcon(6),
        Type.SoulDust => CreateIcon(12),
        _ => "",
    };

    /// <summary>Formats a whole number in the player's culture.</summary>
    public static string FormatCurrencyValue(int value) => value.ToString("N0", CultureInfo.CurrentCulture);

    /// <summary>
    /// Rounds to a whole number instead of cutting off: 2.7 shows as 3.
    /// </summary>
    public static string FormatCurrencyValue(float value) => value.ToString("N0", CultureInfo.CurrentCulture);

    public static string FormatWithIcon(Type currency, float value) => GetInlineIconForCurrency(currency) + FormatCurrencyValue(value);

    public static string FormatWithIcon(Type currency, int value) => GetInlineIconForCurrency(currency) + FormatCurrencyValue(value);

    /// <returns>"Free" if the price is zero.</returns>
    public static string FormatPrice(Type currency, int price) =>
        price == 0 ? RecordContext.Current.Localize("ID_BUTTON_COST_FREE") : FormatWithIcon(currency, price);

    /// <returns>Just the number for an unknown item.</returns>
    public static string FormatWithIcon(string itemId, int value) =>
        RecordContext.Current.Gamedata?.Items.FindByPK(itemId) is { } item
            ? item.InlineIcon + FormatCurrencyValue(value)
            : value.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Reads the balance at the time of the call, so the text doesn't follow later changes.
    /// </summary>
    public static string GetFormattedUserCurrency(Type currency, bool includeIcon) =>
        includeIcon ? FormatWithIcon(currency, GetUserCurrencyValue(currency)) : FormatCurrencyValue(GetUserCurrencyValue(currency));

    /// <summary>
    /// Passes the key as an item id, so an id missing from the item table gives a plain number
    /// without icon or group separators.
    /// </summary>
    public static string GetPriceTextFromKeyValue(GamedataKeyValueStringInteger cost) => FormatWithIcon(cost.Key, cost.GetValue());

    /// <summary>
    /// Joins the prices with spaces in list order; a null or empty list gives empty text.
    /// </summary>
    public static string GetPriceTextFromCostKeyValueList(List<GamedataKeyValueStringInteger>? costs) =>
        string.Join(' ', (costs ?? []).Select(GetPriceTextFromKeyValue));

    /// <summary>The icons are the currencies' own, not the items'.</summary>
    public static string BuildCostString(List<GamedataKeyValueStringInteger>? costs, int multiplier) =>
        string.Join(' ', (costs ?? []).Select(cost => FormatWithIcon(GetCurrencyForGamedataId(cost.Key), cost.GetValue() * multiplier)));

    /// <summary>
    /// A non-empty id decides the currency, and the consumable's type counts only when the id is
    /// empty. An id that is no currency therefore gives the bare quantity, even if the type would
    /// have matched one.
    /// </summary>
    public static string GetFormattedCurrencyForIConsumable(IConsumable? consumable)
    {
        if (consumable == null)
            return "0";
        string id = consumable.GetID();
        var currency = id != "" ? GetCurrencyForGamedataId(id) : ConsumableTypeToCurrencyType(consumable.ConsumableType());
        return FormatWithIcon(currency, consumable.GetQuantity());
    }

    /// <summary>
    /// The index picks an image within the sprite asset named currency, so reordering that asset
    /// would change the icons.
    /// </summary>
    private static string CreateIcon(int index) => $"<sprite=\"currency\" index={index}>";
}
