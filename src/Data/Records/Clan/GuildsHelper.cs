/*
 * Builds a rank's text id from its enum name, so renaming a rank changes the id: LEADER gives
 * ID_GUILD_USER_STATUS_LEADER.
 */
namespace Brask.Client.Model;

public static class GuildsHelper
{
    public static string GetLocalizedGuildUserStatus(GuildUserStatus status) => RecordContext.Current.Localize($"ID_GUILD_USER_STATUS_{status}");
}
