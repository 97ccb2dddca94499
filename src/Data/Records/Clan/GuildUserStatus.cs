namespace Brask.Client.Model;

/// <summary>A member's rank. Without a clan there is none.</summary>
public enum GuildUserStatus
{
    LEADER = 1,
    CO_LEADER = 2,
    ELDER = 3,
    MEMBER = 4,
}
