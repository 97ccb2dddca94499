using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Client.Model;

public static class LocalUserInfo
{
    extension(UserInfo)
    {
        /// <returns>The signed-in player as others see them; null before the sign-in.</returns>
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
            if (ServiceLocator.Get<GuildManager>()?.CurrentGuild is { } guild && guild.Id == stat.GuildId)
                ShowGuild(info, guild);
            return info;
        }
    }

    private static void ShowGuild(UserInfo info, Guild guild)
    {
        if (guild.Users.TryGetValue(info.Id, out var member))
            info.GuildUserStatus = member.Status;
        info.GuildId = guild.Id;
        info.GuildName = guild.Name;
        info.GuildIcon = guild.Icon;
        info.GuildBanner = guild.IconShape;
        info.GuildIconColor = guild.IconColor;
        info.GuildPrimaryColor = guild.PrimaryColor;
        info.GuildSecondaryColor = guild.SecondaryColor;
    }
}
