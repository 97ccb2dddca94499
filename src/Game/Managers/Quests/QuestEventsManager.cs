using Brask.Client.SocketPush.Payloads;

namespace Brask.Sarvik.Managers;

/// <summary>The running contest events.</summary>
public sealed class QuestEventsManager
{
    public void OnMilestonesReached(List<PushContestEventUpdate.ContestMilestoneInfo> milestones)
    {
    }
}
