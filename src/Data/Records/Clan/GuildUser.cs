namespace Brask.Client.Model;

/// <summary>A member of a clan.</summary>
public sealed class GuildUser
{
    public string Id { get; set; } = "";
    public GuildUserStatus Status { get; set; }
}
