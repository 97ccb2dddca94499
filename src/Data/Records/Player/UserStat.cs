/*
 * Holds the player's progress under the server's JSON keys, together with the balances and
 * energies that the class declares separately. WinStreak is computed from the signed PVPStreak.
 * Clone lists the properties it copies one by one, so a new property stays at its default in
 * clones until it is added there. A clone gets its own PartyInfo list, but with the same member
 * objects in it, and it shares the TodayGuildLoyalty dictionary with its source.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The player's level, currencies, energies and records. Its times are Unix timestamps in seconds.</summary>
public sealed partial class UserStat
{
    [JsonProperty("level")] public int Level { get; set; }
    [JsonProperty("xp")] public int XP { get; set; }
    [JsonProperty("v_pts")] public int VIPPoints { get; set; }

    /// <summary>Empty without a clan.</summary>
    [JsonProperty("guild_id")] public string GuildId { get; set; } = "";

    [JsonProperty("guild_name")] public string GuildName { get; set; } = "";
    /// <summary>
    /// Clone doesn't carry this over, so a clone has 0 here.
    /// </summary>
    [JsonProperty("guild_join")] public int GuildJoinAtSeconds { get; set; }

    /// <summary>The clan currency earned today, by the server's keys.</summary>
    [JsonProperty("today_guild_currency")] public Dictionary<string, int> TodayGuildLoyalty { get; set; } = [];

    [JsonProperty("total_wins")] public int TotalWins { get; set; }
    [JsonProperty("total_three_stars_wins")] public int TotalThreeStarWins { get; set; }
    /// <summary>
    /// Influences, Donations and League start at 1 when the JSON has no value for them, while
    /// HighestLeague starts at 0.
    /// </summary>
    [JsonProperty("influences")] public int Influences { get; set; } = 1;
    [JsonProperty("donations")] public int Donations { get; set; } = 1;
    [JsonProperty("league")] public int League { get; set; } = 1;
    [JsonProperty("highest_league")] public int HighestLeague { get; set; }
    [JsonProperty("last_iap")] public int LastIAP { get; set; }

    /// <summary>Below 0 while the player loses.</summary>
    [JsonProperty("pvp_streak")] public int PVPStreak { get; set; }

    [JsonProperty("siege_season")] public string SiegeSeason { get; set; } = "";
    /// <summary>
    /// Null until set. Clone passes on the same object, here and for TalismanInfo, so a count
    /// changed through the clone changes in the source too.
    /// </summary>
    [JsonProperty("merc_info")] public StatInfo? MercInfo { get; set; }
    [JsonProperty("talisman_info")] public StatInfo? TalismanInfo { get; set; }
    [JsonProperty("coliseumHighestWinStreak")] public int ColiseumHighestWinStreak { get; set; }

    /// <summary>The main party as others see it.</summary>
    [JsonProperty("partyInfo")] public List<PartyMemberInfo> PartyInfo { get; set; } = [];

    /// <summary>When each active modifier ends.</summary>
    [JsonProperty("modifiers")] public Dictionary<string, double> Modifiers { get; set; } = [];

    /// <summary>
    /// A PVPStreak of 4 gives 4 and one of -3 gives 0, so a losing run counts as no wins.
    /// </summary>
    [JsonIgnore] public int WinStreak => Math.Max(0, PVPStreak);

    /// <summary>Without energies, modifiers and what else only the server's answer brings.</summary>
    public UserStat Clone() => new()
    {
        Level = Level,
        XP = XP,
        FreeSoftCurrency = FreeSoftCurrency,
        PaidSoftCurrency = PaidSoftCurrency,
        PremiumCurrency = PremiumCurrency,
        IAPCurrency = IAPCurrency,
        PVPCurrency = PVPCurrency,
        VIPPoints = VIPPoints,
        GuildId = GuildId,
        GuildName = GuildName,
        TodayGuildLoyalty = TodayGuildLoyalty,
        TotalWins = TotalWins,
        Influences = Influences,
        Donations = Donations,
        League = League,
        HighestLeague = HighestLeague,
        LastIAP = LastIAP,
        PVPStreak = PVPStreak,
        MercInfo = MercInfo,
        TalismanInfo = TalismanInfo,
        PartyInfo = [.. PartyInfo],
    };
}
