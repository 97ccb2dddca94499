/*
 * Keeps a gate's state and the geometry built once from its two end points. Two collision lines
 * with swapped ends cover both directions, and toggling changes only the state and posts an event,
 * never the lines.
 */
namespace Brask.Simulation.Dungeon;

/// <summary>A line that agents run into while it is closed.</summary>
public sealed class SimGate
{
    public SimGate(GateConfig config)
    {
        Config = config;
        WorldState = new() { Index = config.Index, State = config.StateStart };
        FIntVector2 a = config.AToSim(), b = config.BToSim();
        RuntimeCollisionLine = new(a, b, config.Index, config.Index, true, config.AllowSight);
        TwoWayRuntimeCollisionLine = new(b, a, config.Index, config.Index, true, config.AllowSight);
        Bounds = FIntRectAbs.Create(a, b);
    }

    public GateConfig Config { get; }

    public GateWorldState WorldState { get; }

    [JsonIgnore]
    public SimRuntimeCollisionLine RuntimeCollisionLine { get; }

    /// <summary>The same line seen from its other side.</summary>
    [JsonIgnore]
    public SimRuntimeCollisionLine TwoWayRuntimeCollisionLine { get; }

    [JsonIgnore]
    public FIntRectAbs Bounds { get; }

    /// <summary>
    /// Without AllowToggle a gate can leave its start state but not return to it. ToggleGate
    /// doesn't check this itself, so ask here first.
    /// </summary>
    public bool CanToggle() => Config.AllowToggle || WorldState.State == Config.StateStart;

    public void ToggleGate(SimSystem sim)
    {
        int before = WorldState.State;
        WorldState.State = before == Config.StateStart ? Config.StateEnd : Config.StateStart;
        // If start and end state are equal, nothing changes and no event goes out.
        if (WorldState.State != before)
            sim.EventManager.Post(sim.EventPool.GetEvent(null, SimEventTypes.GATE_TRIGGER, WorldState.Index));
    }
}
