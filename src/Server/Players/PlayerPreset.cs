namespace Brask.Server;

/// <summary>What a player has when he is made.</summary>
public enum PlayerPreset
{
    New,

    /// <summary>The opening tutorial and its levels are done.</summary>
    AfterTutorial,

    /// <summary>The highest level, everything unlocked, 500 heroes and 500 talismans.</summary>
    Veteran,

    /// <summary>A row of content/server/players.json, played by the server.</summary>
    MadeUp,
}
