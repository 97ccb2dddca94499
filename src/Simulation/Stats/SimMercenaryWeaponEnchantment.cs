namespace Brask.Simulation;

public sealed record SimMercenaryWeaponEnchantment : ISimHashProvider
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("quality")] public int Quality { get; init; }
    [JsonProperty("rerolls")] public int Rerolls { get; init; }

    public long GetSimHash() => SimUtils.GetStableHashCode(Id) ^ Quality ^ Rerolls;
}
