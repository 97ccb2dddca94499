using Brask.Client.Gamedata;

namespace Brask.Client.Model;

/// <summary>How far the player has come in a level.</summary>
public sealed class CampaignLevel
{
    /// <summary>The level's id.</summary>
    public string Lid { get; set; } = "";

    /// <summary>Whether each objective is reached.</summary>
    public Dictionary<string, bool> Stars { get; set; } = [];

    public bool HasBeenPlayed { get; set; }

    public bool HasAStar() => RecordContext.Current.Gamedata?.ChapterLevels.FindByPK(Lid) is { } level
        && Enumerable.Range(0, GameStatsData.MAX_STAR_OBJECTIVES).Any(star => Stars.GetValueOrDefault(level.GetStarObjective(star)));

    /// <summary>Only then can the level be raided. One without objectives has no stars to win.</summary>
    public bool HasAllStars() => RecordContext.Current.Gamedata?.ChapterLevels.FindByPK(Lid) is { StarObjectives.Count: > 0 } level
        && level.StarObjectives.TrueForAll(objective => Stars.GetValueOrDefault(objective.Key));
}
