using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class GetPODLeaderBoardResponse
{
    public List<PODLeaderboardEntry> PODLeaderboardEntries { get; set; } = [];

    /// <summary>Null until the player has won a floor.</summary>
    [JsonProperty("userPODLeaderBoardEntry")] public PODLeaderboardEntry? UserPODLeaderBoardEntry { get; set; }
}
