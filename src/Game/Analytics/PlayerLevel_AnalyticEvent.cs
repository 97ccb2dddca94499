namespace Brask.Pellam;

/// <summary>The player's level or experience has changed.</summary>
public sealed class PlayerLevel_AnalyticEvent : AnalyticEvent
{
    public int previousLevel = -1;
    public int newLevel = -1;
}
