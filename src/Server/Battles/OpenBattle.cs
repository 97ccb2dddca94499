namespace Brask.Server;

/// <summary>A battle that was started and not yet completed. Each kind of battle fills its own members.</summary>
internal sealed class OpenBattle
{
    public string Id { get; set; } = "";

    /// <summary>The request's "battleType".</summary>
    public string Type { get; set; } = "";

    public List<string> Party { get; set; } = [];
    public List<LootInfo> Loot { get; set; } = [];
    public int Revives { get; set; }
    public string? LevelId { get; set; }

    /// <summary>Who was borrowed; empty for nobody.</summary>
    public string SupportId { get; set; } = "";

    /// <summary>The tower's or arena's season; null for other battles.</summary>
    public Season? Season { get; set; }

    /// <summary>What a win in the coliseum brings.</summary>
    public int Points { get; set; }

    public Siege? Siege { get; set; }

    /// <summary>The rooms of a siege in the order of the attack.</summary>
    public List<string> Path { get; set; } = [];

    /// <returns>Without those that were sold meanwhile.</returns>
    public List<UserMercenary> FindHeroes(Player player) => [.. Party.Select(player.FindHero).OfType<UserMercenary>()];
}
