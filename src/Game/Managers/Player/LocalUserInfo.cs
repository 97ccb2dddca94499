/*
 * Builds a UserInfo for the local player from the user record, the stats and the castle name,
 * which falls back to empty.
 */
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

            var info = UserInfo.Create(user, stat, ServiceLocator.Get<ICastleManager>()?.CastleName ?? "");
            // The guild is attached only if its id matches the stats, so one that the stats no
            // longer name is left out.
            if (ServiceLocator.Get<GuildManager>()?.CurrentGuild is { } guild && guild.Id == stat.GuildId)
                info.SetGuild(guild);
            return info;
        }
    }
}
