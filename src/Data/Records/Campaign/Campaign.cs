namespace Brask.Client.Model;

/// <summary>A chapter that the player has entered.</summary>
public sealed class Campaign
{
    /// <summary>Game mode, difficulty and chapter, joined by "_".</summary>
    public string CId { get; set; } = "";

    public CampaignLevels ActiveLevelMap { get; set; } = [];
    public string d_id { get; set; } = "";
}
