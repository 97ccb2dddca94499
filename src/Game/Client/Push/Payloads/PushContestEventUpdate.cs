/*
 * Passes pushed contest milestones to the QuestEventsManager when the update type matches, and
 * otherwise only logs an error.
 */
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Client.SocketPush.Payloads;

/// <summary>Milestones of contest events have been reached.</summary>
public sealed class PushContestEventUpdate() : SocketPushMessagePayload(SocketPushMessageType.PushContestEventUpdate)
{
    public const string MILESTONE_REACHED = "MILESTONE_REACHED";

    public sealed record ContestMilestoneInfo(string EventId, string MilestoneId);

    public string? UpdateType { get; set; }
    /// <summary>
    /// Starts empty, so a message that leaves the list unset hands on no milestones instead of
    /// null.
    /// </summary>
    public List<ContestMilestoneInfo> milestonesInfo { get; set; } = [];

    public override void ProcessPush()
    {
        // The match is exact and case-sensitive; a null type also ends in the error log.
        if (UpdateType == MILESTONE_REACHED)
            ServiceLocator.Require<QuestEventsManager>().OnMilestonesReached(milestonesInfo);
        else
            LogManager.LogError("PushContestEventUpdate Type not supported " + UpdateType);
    }
}
