using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A clan.</summary>
public sealed class Guild
{
    [JsonProperty("_id")] public string Id { get; set; } = "";
    public string Name { get; set; } = "";
    public bool ShouldRename { get; set; }
    public int Influence { get; set; }

    /// <summary>The leader's user id.</summary>
    public string Leader { get; set; } = "";

    [JsonConverter(typeof(MillisecondEpochConverter))] public DateTime Created { get; set; }
    public GuildTypes GuildType { get; set; }
    public string Tag { get; set; } = "";
    public string Message { get; set; } = "";
    public string Icon { get; set; } = "";
    public string IconShape { get; set; } = "";
    public string PrimaryColor { get; set; } = "";
    public string SecondaryColor { get; set; } = "";
    public string IconColor { get; set; } = "";

    /// <summary>An id of the table of clan regions.</summary>
    public string Region { get; set; } = "";

    /// <summary>The castle level that it takes to join.</summary>
    public int MinCastleLevel { get; set; }

    /// <summary>The influence that it takes to join.</summary>
    public int MinInfluence { get; set; }

    /// <summary>Whether the player to whom the server describes the clan has asked to join it, and has no answer yet.</summary>
    public bool HasAsked { get; set; }

    /// <summary>The members.</summary>
    public GuildUsers Users { get; set; } = [];

    [JsonIgnore] public int TotalUsers => Users.Count;

    /// <returns>The same clan with the same members, for changes that the server may refuse.</returns>
    public Guild Copy() => (Guild)MemberwiseClone();

    public bool CheckStatus(string userId, GuildUserStatus status) => Users.TryGetValue(userId, out var user) && user.Status == status;

    public string GetLocalizedRegion()
    {
        if (RecordContext.Current.Gamedata?.GuildLocations.FindByPK(Region) is { } region)
            return RecordContext.Current.Localize(region.Text);
        LogManager.LogError($"Unable to find region with id: {Region}. Defaulting to International.");
        return RecordContext.Current.Localize("ID_GUILD_REGION_INTL");
    }
}
