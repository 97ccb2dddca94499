namespace Brask.Simulation;

/// <summary>Clips one agent's moves against walls and gates, and tells whether a wall lies between two points.</summary>
public sealed partial class SimAgentCollision
{
    private List<SimRuntimeCollisionLine> allCollisionLines = new(32);
    private List<SimBoundsCollisionInfo> allCollisionsCache = new(8);
    private CollisionArgs collisionArgs;

    /// <summary>Number of the playfield's collision object that this agent embodies; 0 for none.</summary>
    public int AttachedCollisionObject { get; set; }

    /// <summary>Where the agent ends up. May trigger gates, and reports what the leader runs into.</summary>
    public FIntVector2 ClampPositionToCollisionBounds(
        SimAgentRegisters registers, FIntVector2 source, FIntVector2 target, FInt radius, SimCollisionFlags flags)
        => throw new NotImplementedException();

    /// <summary>Whether a wall or a blocking gate lies between the two points.</summary>
    public bool FindCollisionSimple(
        SimMercAgentRegisters registers, FIntVector2 source, FIntVector2 target, SimCollisionFlags flags)
        => throw new NotImplementedException();

    public void SetAttachedCollisionObjectActive(SimSystem sim, bool active) => throw new NotImplementedException();

    public void RestoreAgentCollision()
    {
        allCollisionLines = new List<SimRuntimeCollisionLine>(32);
        allCollisionsCache = new List<SimBoundsCollisionInfo>(8);
        collisionArgs = default;
    }
}
