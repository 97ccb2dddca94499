namespace Brask;

/// <summary>Topics of debug output. They are separate from the logger's channels.</summary>
public enum DebugChannel
{
    DBG_GENERAL = 0,
    DBG_RENDERING = 1,
    DBG_CUSTOM1 = 2,
    DBG_CUSTOM2 = 3,
    PVP = 4,
    ABILITIES = 5,
    AI = 6,
    AUDIO = 7,
    OUTPUT = 8,
    SERVER = 9,
    FX = 10,
    DBG_NUM_CHANNELS = 11,
}
