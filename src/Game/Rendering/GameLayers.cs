/*
 * Ties layer numbers to names: code uses the constants, and Register tells the engine what each
 * number is called. The names come from nameof, so renaming a constant also renames its layer for
 * anything that looks it up by text.
 */
namespace Brask;

/// <summary>The render and physics layers that the game uses by name.</summary>
public static class GameLayers
{
    public const int UI = 5;
    public const int Character = 9;
    public const int CharacterPhys = 10;
    public const int Distortion = 11;
    public const int DistortionAndColor = 12;
    public const int Audio = 14;
    public const int Foreground = 15;

    /// <summary>What the tutorial highlights in the world.</summary>
    public const int FTE = 19;

    /// <summary>
    /// A new constant needs its own line here, or the engine never learns its name from this class.
    /// </summary>
    public static void Register()
    {
        Engine.Layers.Name(UI, nameof(UI));
        Engine.Layers.Name(Character, nameof(Character));
        Engine.Layers.Name(CharacterPhys, nameof(CharacterPhys));
        Engine.Layers.Name(Distortion, nameof(Distortion));
        Engine.Layers.Name(DistortionAndColor, nameof(DistortionAndColor));
        Engine.Layers.Name(Audio, nameof(Audio));
        Engine.Layers.Name(Foreground, nameof(Foreground));
        Engine.Layers.Name(FTE, nameof(FTE));
    }
}
