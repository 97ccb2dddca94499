using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>A code that lets another device take over the account.</summary>
public sealed class GetLinkAccountResponse
{
    [JsonProperty("access_code")] public string accessCode { get; set; } = "";
    [JsonProperty("expires_in")] public int expiresIn { get; set; }
}
