namespace Brask.Pellam;

/// <summary>The player completed the tutorial.</summary>
public sealed class FTEComplete_AnalyticEvent : AnalyticEvent
{
    public override void ProcessEvent() => AttributionService.TrackEvent(new(AttributionEvent.TutorialComplete));
}
