namespace Brask.Client.Model;

/// <summary>The members of a clan, by user id.</summary>
public sealed class GuildUsers : Dictionary<string, GuildUser>;
