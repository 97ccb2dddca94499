namespace Brask.Client.Model;

/// <summary>Who may join a clan.</summary>
public enum GuildTypes
{
    OPEN = 0,
    ASK_TO_JOIN = 1,
}
