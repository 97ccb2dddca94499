using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client.Service;

/// <summary>The support hero lent for one battle.</summary>
public sealed class SupportInfo
{
    [JsonProperty("merc")] public UserMercenary? Merc;
    [JsonProperty("talismans")] public List<Talisman>? Talismans;
}
