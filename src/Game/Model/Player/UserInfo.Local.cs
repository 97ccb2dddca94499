/*
 * Builds the signed-in player's public profile from the data that the running game already holds.
 * GetLocalUserInfo copies identity and statistics, and ShowGuild then adds the guild's fields.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Client.Model;

public sealed partial class UserInfo
{
    /// <returns>The signed-in player as others see him; nothing before he is signed in.</returns>
    public static UserInfo? GetLocalUserInfo()
    {
        if (ServiceLocator.Get<IUserProvider>()?.User is not { } user || ServiceLocator.Get<IUserStatProvider>()?.UserStat is not { } stat)
            return null;

        var info = new UserInfo
        {
            Id = user.Id ?? "",
            Nickname = user.Nickname ?? "",
            CastleName = ServiceLocator.Get<ICastleManager>()?.CastleName ?? "",
            XP = stat.XP,
            Level = stat.Level,
            Influences = stat.Influences,
            PartyInfo = stat.PartyInfo,
        };
        // Unless the loaded guild is the one that the statistics name, the guild fields keep their
        // defaults.
        if (ServiceLocator.Get<IGuildManager>()?.CurrentGuild is { } guild && guild.Id == stat.GuildId)
            info.ShowGuild(guild);
        return info;
    }

    private void ShowGuild(Guild guild)
    {
        // Needs Id to be set already. A player missing from the member list keeps the default
        // status but still shows the guild.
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
}
