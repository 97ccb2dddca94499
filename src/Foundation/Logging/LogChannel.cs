namespace Brask.Pellam;

/// <summary>What a log line is about. Each channel can be switched off.</summary>
public enum LogChannel
{
    GENERAL = 0,
    AI = 1,
    ANIMATION = 2,
    AUDIO = 3,
    RENDERING = 4,
    SERVER = 5,
    GAMEPLAY = 6,
    UI = 7,
    ASSETS = 8,
}
