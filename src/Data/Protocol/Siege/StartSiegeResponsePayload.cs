/*
 * Extends the common battle-start payload with the siege as updated and the loot of its sections.
 */
using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class StartSiegeResponsePayload : StartBattleResponsePayload
{
    [JsonProperty("userSiege")] public Siege UpdatedSiege { get; set; } = new();
    [JsonProperty("sectionRewards")] public List<LootInfo> SectionRewards { get; set; } = [];
}
