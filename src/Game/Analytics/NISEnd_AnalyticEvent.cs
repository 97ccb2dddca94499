namespace Brask.Pellam;

/// <summary>A cinematic ended.</summary>
public sealed class NISEnd_AnalyticEvent : AnalyticEvent
{
    public string NisId;

    public NISEnd_AnalyticEvent(string nisId) =>
        (EventType, NisId) = ("CLIENT_NIS_END", nisId);
}
