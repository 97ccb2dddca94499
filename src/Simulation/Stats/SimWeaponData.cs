/*
 * JSON row for a weapon with damage, speed, type and asset name. Rarity is text here, unlike the
 * number in SimMercenaryModle.
 */
namespace Brask.Simulation;

public sealed record SimWeaponData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("dmg")] public int Damage { get; init; }
    [JsonProperty("spd")] public int Speed { get; init; }
    [JsonProperty("rar")] public string Rarity { get; init; } = "";
    [JsonProperty("type")] public string Type { get; init; } = "";
    [JsonProperty("wpf")] public string WeaponAsset { get; init; } = "";
}
