using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The player's siege target and attacking party.</summary>
public sealed class Siege
{
    /// <summary>When the offer ends, as a Unix timestamp in seconds.</summary>
    [JsonProperty("e_at")] public long ExpiresAt { get; set; }

    [JsonProperty("opponent_user_info")] public UserInfo? OpponentInfo { get; set; }
    [JsonProperty("opponent_castle")] public Castle? OpponentCastle { get; set; }
    [JsonProperty("opponent_user_mercenaries")] public List<UserMercenary> OpponentMercenaries { get; set; } = [];
    [JsonProperty("opponent_talismans")] public List<Talisman> OpponentTalismans { get; set; } = [];
    [JsonProperty("opponentWinStreak")] public int OpponentWinStreak { get; set; }
    [JsonProperty("siege_rewards")] public SiegeRewards? SiegeRewards { get; set; }

    /// <summary>The instance ids of the attacking heroes.</summary>
    [JsonProperty("party")] public List<string> Party { get; set; } = [];

    /// <summary>The player may attack now.</summary>
    [JsonProperty("eligible")] public bool Eligible { get; set; }

    [JsonProperty("talentStats")] public Dictionary<string, TalentStat> TalentStats { get; set; } = [];
    [JsonProperty("attackTalents")] public List<AttackTalent> AttackTalents { get; set; } = [];

    public UserMercenary? GetUserMercenaryById(string mercId) => OpponentMercenaries.Find(hero => hero.ID == mercId);
}
