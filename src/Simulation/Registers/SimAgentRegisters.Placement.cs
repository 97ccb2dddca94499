/*
 * Places, turns and pushes an agent from outside its normal step. Some setters send their event at
 * once, while others only raise OrientationUpdatedThisTick, which ResolveVelocity turns into an
 * event later. Pushes merely add to ForceVelocity and take effect in CalculateVelocity.
 */
namespace Brask.Simulation;

// Setting position and facing directly, and pushing the agent.
public partial class SimAgentRegisters
{
    public void SetPosition(FIntVector2 position)
    {
        // Tells a Move in progress not to overwrite this position with its own target.
        PositionSetThisTick = true;
        EscortDestReached = false;
        StorePosition(position);
        SendMove(SimEventTypes.TELEPORT, position, position, 0);
    }

    public void UpdatePosition(FIntVector2 position, int speed)
    {
        StorePosition(position);
        SendMove(SimEventTypes.MOVE, position, Dest, speed);
    }

    /// <summary>
    /// Turns the agent even when Rotate is below 1, unlike UpdateOrientation.
    /// </summary>
    public virtual void SetFacing(FIntVector2 facing, bool instant)
    {
        facing.Normalize();
        Facing = facing;
        SendOrientation(instant);
    }

    /// <summary>Without a facing the agent looks the way it was moved.</summary>
    public void SetPositionAndFacing(FIntVector2 position, FIntVector2 facing)
    {
        if (facing == FIntVector2.zero)
        {
            // Must be worked out before SetPosition, after which the difference would be zero.
            facing = position - GetPosition();
            facing.Normalize();
        }

        SetPosition(position);
        SetFacing(facing, true);
        TeleportTime = _sim.TotalTicks;
    }

    /// <summary>The player steers the agent: walls and gates still stop it.</summary>
    public void ManualSetPositionAndFacing(FIntVector2 position, FIntVector2 facing)
    {
        StorePosition(Collision.ClampPositionToCollisionBounds(
            this, GetPosition(), position, WallDistance, SimCollisionFlags.COLLIDE_GATE | SimCollisionFlags.TRIGGER_GATE));
        facing.Normalize();
        Facing = facing;

        // The steering player sees the hero move already.
        if (!_sim.IsReplayPlayback)
            return;
        SendMove(SimEventTypes.MOVE, GetPosition(), Dest, CurrentSpeed);
        OrientationUpdatedThisTick = true;
    }

    public void UpdateOrientation(FInt x, FInt y) => UpdateOrientation(new FIntVector2(x, y));

    public void UpdateOrientation(FIntVector2 facing)
    {
        // An unchanged facing raises no flag, so no needless event is sent.
        if (Rotate < 1 || facing == Facing)
            return;
        facing.Normalize();
        Facing = facing;
        OrientationUpdatedThisTick = true;
    }

    public void ApplyForwardForce(int force) => Push(Facing, force);

    /// <summary>
    /// The push is as strong as the distance: a point 8 units away adds 8 units.
    /// </summary>
    public void ApplyForceTowards(FIntVector2 position) => ForceVelocity += position - GetPosition();

    public void ApplyDirectionalForce(FIntVector2 force) => ForceVelocity += force;

    /// <summary>Pushes the agent away from the source.</summary>
    public void ApplyForce(FIntVector2 source, int force) => Push(GetPosition() - source, force);

    /// <summary>
    /// Only the direction of the vector counts, its length does not. Pushes add up, so two opposite
    /// ones of equal force cancel out.
    /// </summary>
    private void Push(FIntVector2 direction, int force)
    {
        direction.Normalize();
        ForceVelocity += direction * force;
    }
}
