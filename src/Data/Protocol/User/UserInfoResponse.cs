using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>The public profiles of several players.</summary>
public sealed class UserInfoResponse : Response
{
    [JsonProperty("userInfo")] public List<UserInfo> UserInfo { get; set; } = [];
}
