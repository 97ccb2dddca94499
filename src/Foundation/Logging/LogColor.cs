namespace Brask.Pellam;

/// <summary>The colour of a log line in a log viewer; GENERAL has none.</summary>
public enum LogColor
{
    GENERAL = 0,
    GREEN = 1,
    RED = 2,
    ORANGE = 3,
    CYAN = 4,
    YELLOW = 5,
    WHITE = 6,
}
