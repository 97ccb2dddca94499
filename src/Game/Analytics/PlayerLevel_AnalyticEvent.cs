namespace Brask.Pellam;

/// <summary>The player's level or experience changed.</summary>
public sealed class PlayerLevel_AnalyticEvent : AnalyticEvent
{
    private static readonly (int Level, string Token)[] milestonesDescending =
        [(15, AttributionEvent.Level15), (10, AttributionEvent.Level10), (5, AttributionEvent.Level5)];

    public int previousLevel = -1;
    public int newLevel = -1;

    /// <summary>Tracks only the highest milestone that was crossed.</summary>
    public override void ProcessEvent()
    {
        if (Array.Find(milestonesDescending, milestone => previousLevel < milestone.Level && newLevel >= milestone.Level).Token is { } token)
            AttributionService.TrackEvent(new(token));
    }
}
