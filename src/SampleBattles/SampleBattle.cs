namespace Brask.Simulation.Samples;

/// <summary>An input with the game data it needs.</summary>
public sealed record SampleBattle(SimInput Input, SampleGameData GameData)
{
    /// <summary>Longer than any sample battle lasts.</summary>
    public const int MaxTicks = 30_000;

    public SimSystem Start() => new(Input, GameData);

    /// <summary>Ticks until the battle is decided, and fails if it never is.</summary>
    public SimSystem PlayToTheEnd()
    {
        var sim = Start();
        while (!sim.MatchOver)
        {
            if (sim.TotalTicks >= MaxTicks)
                throw new TimeoutException($"The battle is undecided after {MaxTicks} ticks");
            sim.UpdateTick();
        }
        return sim;
    }
}
