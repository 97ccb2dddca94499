namespace Brask.Client.Model;

/// <summary>The player's levels, by the level's id.</summary>
public sealed class CampaignLevels : Dictionary<string, CampaignLevel>;
