using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>The public profile of one player.</summary>
public sealed class UserProfileResponse
{
    [JsonProperty("userInfo")] public UserInfo? UserInfo { get; set; }
}
