namespace Brask.Client.Model;

/// <summary>A member asks the clan for help.</summary>
public abstract class HelpPayload(GuildFeedItemPayloadType type) : GuildFeedItemPayload(type)
{
    /// <summary>How often each member helped, by user id.</summary>
    public Dictionary<string, int> Helpers { get; set; } = [];

    public int MaxHelps { get; set; }

    public override string GetCellPath() => "Sarvik/11.0_Clans/ClanFeed/ClanFeedHelpCell";

    public int GetHelpCount() => Helpers.Values.Sum();

    public bool HasUserHelped(string userId) => Helpers.ContainsKey(userId);

    /// <summary>Only beyond the max, so that the asker's copy still takes the update with the last help.</summary>
    public bool HasReachedMaxHelp() => GetHelpCount() > MaxHelps;
}
