/*
 * Gathers a public profile from two sources: Create copies the account and its statistics, and
 * SetGuild adds the clan afterwards. Until SetGuild runs, a profile from Create has an empty
 * GuildId, so IsInGuild returns false. Id serves both as the cache key and for finding the player
 * among the clan's members.
 */
namespace Brask.Client.Model;

/// <summary>A player's public profile.</summary>
public sealed class UserInfo : ICacheable
{
    public string Id { get; set; } = "";
    public string Nickname { get; set; } = "";
    public int Level { get; set; }
    public int Influences { get; set; }
    public int XP { get; set; }

    public bool Online { get; set; }

    /// <summary>Empty while the player hasn't given one.</summary>
    public string CastleName { get; set; } = "";

    /// <summary>Empty without a clan.</summary>
    public string GuildId { get; set; } = "";

    public string GuildName { get; set; } = "";
    public GuildUserStatus GuildUserStatus { get; set; }
    public string GuildIcon { get; set; } = "";
    public string GuildBanner { get; set; } = "";
    public string GuildIconColor { get; set; } = "";
    public string GuildPrimaryColor { get; set; } = "";
    public string GuildSecondaryColor { get; set; } = "";
    public UserGameStats? UserGameStats { get; set; }
    public List<PartyMemberInfo> PartyInfo { get; set; } = [];

    /// <summary>
    /// PartyInfo is the stat's own list, not a copy, so a member added to one appears in the other.
    /// </summary>
    public static UserInfo Create(User user, UserStat stat, string castleName) => new()
    {
        Id = user.Id ?? "",
        Nickname = user.Nickname ?? "",
        Level = stat.Level,
        XP = stat.XP,
        Influences = stat.Influences,
        CastleName = castleName,
        PartyInfo = stat.PartyInfo,
    };

    /// <summary>Shows the clan, and the player's rank if he is a member.</summary>
    public void SetGuild(Guild guild)
    {
        // Needs Id to be set. For a non-member GuildUserStatus keeps its earlier value, while the
        // clan fields below are filled all the same.
        if (guild.Users.TryGetValue(Id, out var member))
            GuildUserStatus = member.Status;
        GuildId = guild.Id;
        GuildName = guild.Name;
        GuildIcon = guild.Icon;
        GuildBanner = guild.IconShape;
        GuildIconColor = guild.IconColor;
        GuildPrimaryColor = guild.PrimaryColor;
        GuildSecondaryColor = guild.SecondaryColor;
    }

    public bool IsInGuild() => !string.IsNullOrEmpty(GuildId);

    public string CacheKey() => Id;

    /// <summary>
    /// Without game data the fallback is an empty string.
    /// </summary>
    public string GetCastleName() =>
        !string.IsNullOrEmpty(CastleName) ? CastleName : RecordContext.Current.Gamedata?.Constants.GetCastleNameDefault() ?? "";
}
