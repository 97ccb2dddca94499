namespace Brask.Pellam;

/// <summary>The player founded or joined a clan.</summary>
public sealed class JoinGuild_AnalyticEvent : AnalyticEvent
{
    public override void ProcessEvent() => AttributionService.TrackEvent(new(AttributionEvent.JoinClan));
}
