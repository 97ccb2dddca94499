using Brask.Simulation.Dungeon;

namespace Brask.Server;

/// <summary>A battle that was started and not yet completed. Each kind of battle fills its own members.</summary>
internal sealed class OpenBattle
{
    public string Id { get; set; } = "";

    /// <summary>The request's "battleType".</summary>
    public string Type { get; set; } = "";

    /// <summary>A Unix timestamp in seconds; 0 where it isn't known.</summary>
    public double StartedAt { get; set; }

    public List<string> Party { get; set; } = [];
    public List<LootInfo> Loot { get; set; } = [];
    public int Revives { get; set; }
    public string? LevelId { get; set; }

    /// <summary>Who was borrowed; empty for nobody.</summary>
    public string SupportId { get; set; } = "";

    /// <summary>The season of the tower, arena or timed dungeon; null for other battles.</summary>
    public Season? Season { get; set; }

    /// <summary>The player had not won this floor of the tower in its season.</summary>
    public bool IsNewFloor { get; set; }

    /// <summary>What a win in the coliseum brings.</summary>
    public int Points { get; set; }

    /// <summary>The opponent in the coliseum.</summary>
    public string OpponentId { get; set; } = "";

    /// <summary>Null for a real player and for a level: the <see cref="RivalRating"/> doesn't follow these.</summary>
    public Risk? Risk { get; set; }

    public Siege? Siege { get; set; }

    /// <summary>The rooms of a siege in the order of the attack.</summary>
    public List<string> Path { get; set; } = [];

    /// <summary>A siege leads along its path, the arena has one room.</summary>
    public int CountRooms(GamedataWrapper tables) => tables.ChapterLevels.FindByPK(LevelId) is { } level
        ? new SimDungeonData(tables.Dungeons.FindByPK(level.DungeonID)).Rooms.Count
        : Math.Max(1, Path.Count);

    /// <returns>Without those that were sold meanwhile.</returns>
    public List<UserMercenary> FindHeroes(Player player) => [.. Party.Select(player.FindHero).OfType<UserMercenary>()];
}
