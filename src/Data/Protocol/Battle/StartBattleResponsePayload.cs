/*
 * Gives the payloads of started battles their common members; StartBattleResponse accepts only
 * subclasses of it, which add what their kind of battle needs.
 */
using Brask.Simulation;
using Newtonsoft.Json;

namespace Brask.Client.Service;

/// <summary>What the server prepared for a battle.</summary>
public abstract class StartBattleResponsePayload
{
    /// <summary>
    /// Stays null when the answer brings no support hero, so check it before reading the hero or
    /// the talismans.
    /// </summary>
    [JsonProperty("support")] public SupportInfo? SupportInfo;
    [JsonProperty("loot")] public List<LootInfo>? Loot;
    [JsonProperty("seed")] public int Seed;
    [JsonProperty("modifiers")] public List<SimModifierModel>? Modifiers;
}
