using System.Globalization;
using Brask.Sarvik.Managers;

namespace Brask.Pellam;

/// <summary>The auto-control state in which a battle ended.</summary>
public sealed class MoveType_AnalyticEvent : AnalyticEvent
{
    public string ControlType;
    public string? GameMode;
    public string? Difficulty;
    public string? Chapter;
    public string? Level;

    public MoveType_AnalyticEvent(string controlType, LevelInput? level)
    {
        EventType = "CLIENT_MOVE_TYPE";
        ControlType = controlType;
        GameMode = level?.GameMode.ToString();
        Difficulty = level?.Difficulty;
        Chapter = level?.Chapter;
        Level = level?.Level.ToString(CultureInfo.InvariantCulture);
    }
}
