namespace Brask.Server;

/// <summary>A row of content/server/players.json.</summary>
public sealed record MadeUpPlayer
{
    public string Name { get; init; } = "";
    public int Level { get; init; }

    /// <summary>The castle's name.</summary>
    public string Castle { get; init; } = "";

    /// <summary>What the player says in the chat.</summary>
    public string Line { get; init; } = "";

    /// <summary>The heroes, each as "id:level:stars:rarity".</summary>
    public List<string> Party { get; init; } = [];
}
