namespace Brask.Pellam;

/// <summary>The player reached a step of the tutorial.</summary>
public sealed class FTEStep_AnalyticEvent : AnalyticEvent
{
    public string FteId;
    public string ASeq;

    public FTEStep_AnalyticEvent(string stepId, string sequence, string alternateSequence) =>
        (EventType, FteId, ASeq) = ("CLIENT_FTE_STEP", $"{stepId}#{sequence}", alternateSequence);
}
