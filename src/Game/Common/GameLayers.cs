namespace Brask;

/// <summary>The render and physics layers that the game uses by name.</summary>
public static class GameLayers
{
    public const int Character = 9;
    public const int CharacterPhys = 10;

    public static void Register()
    {
        Engine.Layers.Name(Character, nameof(Character));
        Engine.Layers.Name(CharacterPhys, nameof(CharacterPhys));
    }
}
