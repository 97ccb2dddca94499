namespace Brask.Simulation.Dungeon;

/// <summary>A cinematic of the room. It runs once.</summary>
public sealed class SimNIS(NISConfig config)
{
    public NISConfig Config { get; } = config;

    public bool HasRun { get; private set; }

    public void RunNIS(SimSystem sim) => throw new NotImplementedException();
}
