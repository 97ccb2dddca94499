using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The player's state in all arenas.</summary>
public sealed class UserColiseum
{
    /// <summary>The player's progress in each arena, by the arena's id.</summary>
    [JsonProperty("coliseums")] public Dictionary<string, UserColiseumProgress> Progress { get; set; } = [];

    [JsonProperty("mercStats")] public MercStatsDict MercStats { get; set; } = [];

    public void Copy(UserColiseum userColiseum) => (Progress, MercStats) = (userColiseum.Progress, userColiseum.MercStats);

    public UserColiseumProgress? GetUserColiseumProgress(string coliseumId) => Progress.GetValueOrDefault(coliseumId);

    public UserInfo? GetOpponentUserInfo(string coliseumId, string opponentId) =>
        GetUserColiseumProgress(coliseumId)?.Opponents.Find(opponent => opponent.OpponentId == opponentId)?.OpponentInfo;
}
