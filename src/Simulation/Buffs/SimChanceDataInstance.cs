namespace Brask.Simulation;

/// <summary>One agent's place in the success cycle of one percentage.</summary>
public sealed class SimChanceDataInstance
{
    public SimChanceDataInstance(SimChanceData data, int tick) => throw new NotImplementedException();

    public bool GetChance() => throw new NotImplementedException();

    public void Restore(SimChanceData data) => throw new NotImplementedException();
}
