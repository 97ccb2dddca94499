using Newtonsoft.Json.Linq;
using static Brask.Simulation.SimSystem;

namespace Brask.Server;

/// <summary>What the server reads of the completion payloads. It trusts the reported course of the battle.</summary>
internal sealed record BattleReport
{
    public string? BattleId { get; init; }
    public ResultTypes Result { get; init; }
    public Dictionary<string, bool> Stars { get; init; } = [];

    /// <summary>The remaining health in percent, by hero id.</summary>
    public Dictionary<string, int> MercHealth { get; init; } = [];

    public List<int> LootIndexes { get; init; } = [];
    public List<int> SectionRewardIndexes { get; init; } = [];

    /// <summary>Kept as it came, to be handed out again.</summary>
    public JRaw? ReplayData { get; init; }

    public bool Won => Result == ResultTypes.WIN;

    private RecordedBattle Recording => field ??= RecordedBattle.Read(ReplayData);

    /// <summary>As the battle's own clock counts: with whole milliseconds for each tick.</summary>
    /// <returns>Null if the replay doesn't tell.</returns>
    public int? FindSeconds()
    {
        int ticks = Recording.SimResult.TotalTicks, ticksPerSecond = Recording.Input.Config.TicksPerSecond;
        return ticks > 0 && ticksPerSecond > 0 ? Math.Max(1, ticks * (1000 / ticksPerSecond) / 1000) : null;
    }

    /// <returns>How often the player used one of the skills; null if the replay doesn't tell.</returns>
    public int? CountUses(List<string> skillIds) =>
        Recording.SerializedCommands?.Count(command => command.SkillId is { } id && skillIds.Contains(id));
}
