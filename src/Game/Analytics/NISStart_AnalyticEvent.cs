namespace Brask.Pellam;

/// <summary>A cinematic started.</summary>
public sealed class NISStart_AnalyticEvent : AnalyticEvent
{
    public string NisId;

    public NISStart_AnalyticEvent(string nisId) =>
        (EventType, NisId) = ("CLIENT_NIS_START", nisId);
}
