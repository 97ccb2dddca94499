using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client.Service;

/// <summary>A hero and the talismans that were taken off.</summary>
public sealed class TalismanListResponse
{
    [JsonProperty("talismans")] public List<Talisman>? Talismans { get; set; }
    [JsonProperty("mercenary")] public UserMercenary? Mercenary { get; set; }
}
