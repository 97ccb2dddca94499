/*
 * Describes how an effect looks and which texts name it, and builds the inline sprite tag from a
 * sprite asset and an index.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>How an effect on a fighter is shown.</summary>
public sealed record StatusEffectTypeData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("i")] public string Icon { get; init; } = "";
    /// <summary>
    /// GetLocalizedName returns this id untranslated, so the caller still has to look up the text.
    /// </summary>
    [JsonProperty("ln")] public string LocalizationName { get; init; } = "";
    [JsonProperty("ld")] public string LocalizationDescription { get; init; } = "";
    [JsonProperty("spa")] public string SpriteAsset { get; init; } = "";
    /// <summary>
    /// Index within SpriteAsset; a row without the key points at sprite 0.
    /// </summary>
    [JsonProperty("sai")] public int SpriteAssetID { get; init; }
    [JsonProperty("saw")] public bool ShowArrow { get; init; }

    /// <returns>The text id.</returns>
    public string GetLocalizedName() => LocalizationName;

    /// <returns>The effect's inline icon.</returns>
    public string GetInlineIcon() => $"<sprite=\"{SpriteAsset}\" index={SpriteAssetID}>";
}
