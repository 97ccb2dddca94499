using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>The result of every sign-in. The user and the session token travel in the envelope.</summary>
public sealed class UserLoginResponse
{
    /// <summary>-1 when the answer has no count.</summary>
    [JsonProperty("daily_rewards")] public int DailyRewards { get; set; } = -1;
}
