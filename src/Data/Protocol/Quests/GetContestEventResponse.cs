/*
 * Brings the contest events, the player's and the clan's progress in them, and the standings.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class GetContestEventResponse
{
    public List<QuestEvent> QuestEvents { get; set; } = [];

    /// <summary>
    /// The player's own progress, in the same type as the clan's, so take care not to swap them.
    /// </summary>
    public UserQuestEvents UserQuestEvent { get; set; } = new();

    /// <summary>The progress of the player's clan.</summary>
    public UserQuestEvents GuildQuestEvent { get; set; } = new();

    public List<EventStanding> EventStandings { get; set; } = [];
}
