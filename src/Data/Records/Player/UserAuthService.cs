using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>An outside account that the player's own is linked to.</summary>
public sealed class UserAuthService
{
    [JsonProperty("id")] public string? ID { get; set; }
    [JsonProperty("token")] public string? Token { get; set; }
}
