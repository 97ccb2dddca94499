namespace Brask;

public sealed partial class AudioManager
{
    /// <summary>The kinds of sound whose volumes differ.</summary>
    public enum AudioType
    {
        UI = 0,
        AMBIENCE = 1,
        MUSIC = 2,
        SFX = 3,
        AMBIENCEFX = 4,
        SFX_IMPORTANT = 5,
        CHARACTER_IMPORTANT = 6,
        CHARACTER = 7,

        /// <summary>How many there are; as an argument: the sound's own.</summary>
        MAX = 8,
    }
}
