using Brask.Client.Service;
using Newtonsoft.Json;

namespace Brask.Sarvik.Managers;

/// <summary>Completes a campaign, timed-dungeon or tower battle.</summary>
public sealed class CompleteCampaignData : CompleteBattlePayload
{
    [JsonProperty("level")] public LevelInput? LevelInput;
}
