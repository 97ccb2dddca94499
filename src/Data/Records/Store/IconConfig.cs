/*
 * Describes one image by template, id and quantity, and supplies usable values where the data
 * leaves them out.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>An image on a product's tile.</summary>
public sealed class IconConfig
{
    /// <summary>Selects the template's folder.</summary>
    [JsonProperty("type")] public string TemplateType { get; set; } = "";

    [JsonProperty("pf")] public string TemplateName { get; set; } = "";
    [JsonProperty("id")] public string Id { get; set; } = "";
    [JsonProperty("qty")] public int Quantity { get; set; }

    public string GetTemplateName() => TemplateName != "" ? TemplateName : "StoreIcon";

    /// <summary>
    /// Matches prefixes, case-sensitively: "card_big" leads to the cards folder, while "Card" falls
    /// through to the store widgets.
    /// </summary>
    public string GetDirectory()
    {
        if (TemplateType.StartsWith("card", StringComparison.Ordinal))
            return "Sarvik/Cards/";
        return TemplateType.StartsWith("talisman_slot", StringComparison.Ordinal)
            ? "Sarvik/1.0_CharacterManagement/TalismanSlotPieces/"
            : "Sarvik/4.0_Store/StoreWidgets/";
    }

    /// <summary>
    /// A missing quantity is read as 0 and counts as 1.
    /// </summary>
    public int GetQuantity() => Math.Max(1, Quantity);
}
