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

        /// <summary>The number of types. As an argument it means the sound's own type.</summary>
        MAX = 8,
    }
}
