using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client.Service;

/// <summary>Both heroes after a swap and the talismans of each, in the order of the request.</summary>
public sealed class SwapTalismansResponse
{
    [JsonProperty("mercenaries")] public List<UserMercenary> Mercenaries { get; set; } = [];
    [JsonProperty("talismans")] public List<List<Talisman>> Talismans { get; set; } = [];
}
