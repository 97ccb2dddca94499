/*
 * Localizes a guild status through a text id that ends in the enum member's name.
 */
namespace Brask.Client.Model;

public static class GuildsHelper
{
    public static string GetLocalizedGuildUserStatus(GuildUserStatus status) => Providers.Localize($"ID_GUILD_USER_STATUS_{status}");
}
