/*
 * Answers what the inventory asks about a talisman: its category, texts, icon and card paths,
 * quantity and sell value. The id, name and icon depend on GetGameData, so a talisman of an
 * unknown kind has an empty id and name.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Brask.Client.Model;

// As it lies in the inventory.
public sealed partial class Talisman
{
    [JsonIgnore] public InventoryCategory InventoryCategory => InventoryCategory.TALISMAN;

    /// <returns>The id of the talisman's kind.</returns>
    public string GetID() => GetGameData()?.ID ?? "";

    public Consumables.Types ConsumableType() => Consumables.Types.TALISMAN;

    /// <summary>
    /// For an unknown kind nothing follows the last underscore: icon_card_talisman_.
    /// </summary>
    public string GetIcon(bool fullPath)
    {
        string icon = $"icon_card_talisman_{GetGameData()?.SetId}";
        return fullPath ? $"Sarvik/CommonIcons/Talismans/Set/{icon}" : icon;
    }

    public int GetQuantity() => 1;

    /// <summary>
    /// A {0} in the localized text becomes the slot number; a text without it stays as it is.
    /// </summary>
    public string GetLocalizedName() => GetGameData() is { } kind
        ? RecordContext.Current.Localize(kind.NameLoc).Replace("{0}", kind.SlotNumber.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal)
        : "";

    public string GetLocalizedDescription() => "";

    public string GetLocalizedCardText() => "";

    public string GetCardPath(bool fullPath) => fullPath ? "Sarvik/Cards/TalismanCard" : "TalismanCard";

    public string GetInventoryPopupPath() => "Sarvik/1.0_CharacterManagement/1.2.7.2_TalismanInfo";

    /// <summary>
    /// The base value is 10 without game data and grows with evolution: base 10 at Evo 3 gives 30.
    /// </summary>
    public int GetSellValue() => (RecordContext.Current.Gamedata?.Constants.GetIntConstant("talisman_base_sell_value", 10) ?? 10) * Evo;

    /// <summary>A talisman that a hero wears can't be sold.</summary>
    public bool CanBeSold() => string.IsNullOrEmpty(EquippedOn);

    public bool IsAvailableInStore() => true;
}
