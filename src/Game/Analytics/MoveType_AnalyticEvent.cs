using Brask.Sarvik.Managers;

namespace Brask.Pellam;

/// <summary>The auto-control state in which a battle ended.</summary>
public sealed class MoveType_AnalyticEvent : AnalyticEvent
{
    public MoveType_AnalyticEvent(string controlType, LevelInput? level) => EventType = "CLIENT_MOVE_TYPE";
}
