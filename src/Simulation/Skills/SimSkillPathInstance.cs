namespace Brask.Simulation;

/// <summary>The paths of one use of a skill. Reading a path turns its points into world positions in place.</summary>
public sealed class SimSkillPathInstance
{
    public SimSkillPathInstance(SimSkillPathData data) => throw new NotImplementedException();

    public SimSkillPathData Data { get; }
    public Dictionary<int, List<FIntVector2>> PathDict { get; }

    public bool GetPathList(int index, SimAgentRegisters? reg, out List<FIntVector2>? pathList) => throw new NotImplementedException();
}
