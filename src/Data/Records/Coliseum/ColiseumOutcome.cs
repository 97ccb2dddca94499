/*
 * The result of one arena battle; ColiseumRewards keeps one for a win and another for a loss.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class ColiseumOutcome
{
    [JsonProperty("delta_influences")] public int DeltaInfluences { get; set; }

    /// <summary>The player's influence after the battle.</summary>
    public int Influences { get; set; }

    public List<ProductDrop> Rewards { get; set; } = [];
}
