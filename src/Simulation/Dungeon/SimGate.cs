namespace Brask.Simulation.Dungeon;

/// <summary>A line that agents run into while it is closed.</summary>
public sealed class SimGate
{
    public SimGate(GateConfig config) => throw new NotImplementedException();

    public GateConfig Config { get; }

    public GateWorldState WorldState { get; }

    [JsonIgnore]
    public SimRuntimeCollisionLine RuntimeCollisionLine { get; }

    /// <summary>The same line seen from its other side.</summary>
    [JsonIgnore]
    public SimRuntimeCollisionLine TwoWayRuntimeCollisionLine { get; }

    [JsonIgnore]
    public FIntRectAbs Bounds { get; }

    public bool CanToggle() => throw new NotImplementedException();

    public void ToggleGate(SimSystem sim) => throw new NotImplementedException();
}
