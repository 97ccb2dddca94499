/*
 * Moves an agent by one tick in two phases. CalculateVelocity gathers separation and push, or else
 * a walking step towards Dest, into Velocity. ResolveVelocity then applies it through Move, clears
 * it and sends the events that the flags ask for. The flags let several changes within a tick end
 * in one event, and they stay set until that event is sent.
 */
namespace Brask.Simulation;

// The agent's step: velocity, facing, position, and the events that tell of them.
public partial class SimAgentRegisters
{
    private const int ArrivedDistanceRaw = 25;
    private const int MinForceRaw = 256;

    // Agents keep this distance from walls, whatever their size.
    public static readonly FInt WallDistance = FInt.CreateUseMultiple(100);

    /// <summary>Takes the distance in 1024ths of a unit; 0 gives the usual tolerance.</summary>
    public bool ArrivedAt(FIntVector2 pos, int minDist) =>
        ArrivedAt(pos, FInt.Create(minDist > 0 ? (long)minDist : ArrivedDistanceRaw));

    /// <summary>
    /// Tests each axis by itself, so the tolerance is a square around the position, not a circle.
    /// </summary>
    public bool ArrivedAt(FIntVector2 pos, FInt minDist) =>
        SimMath.Abs(pos.X - PosX) <= minDist && SimMath.Abs(pos.Y - PosY) <= minDist;

    public bool RestrictedMovement() => MoveSpeed < 1;

    /// <summary>The step towards the destination. The last one lands exactly on it.</summary>
    public void CalculateMove(FInt destX, FInt destY, int spd)
    {
        var speed = (FInt)(spd == 0 ? DesiredSpeed : spd);
        var step = new FIntVector2(destX - PosX, destY - PosY);
        var distance = step.Magnitude;
        if (distance > speed)
        {
            step.Normalize(distance);
            step *= speed;
        }

        MoveX = step.X;
        MoveY = step.Y;
    }

    public void CalculateSeparateVelocity()
    {
        if (SeparateVelocity == FIntVector2.zero)
            return;

        Velocity += SeparateVelocity;
        // A separation that points against the push ends it. This is why separation must be
        // handled before the push is added.
        if (ForceVelocity != FIntVector2.zero && FIntVector2.Dot(SeparateVelocity, ForceVelocity) < FInt.ZeroF)
            ForceVelocity = FIntVector2.zero;
        SeparateVelocity = FIntVector2.zero;
    }

    public void CalculateForceVelocity()
    {
        if (ForceVelocity == FIntVector2.zero)
            return;

        Velocity += ForceVelocity;
        // The push acts in full first and then shrinks: 8 units on an axis move the agent by 8, 2
        // and 0.5, and the rest of 0.125 lies under the limit of 256/1024 and is dropped.
        ForceVelocity *= kFrictionCoeff;
        if (IsFaint(ForceVelocity.X) && IsFaint(ForceVelocity.Y))
            ForceVelocity = FIntVector2.zero;
    }

    public virtual void CalculateVelocity()
    {
        if (Active)
        {
            CalculateSeparateVelocity();
            CalculateForceVelocity();
        }

        // A pushed agent does not walk in the same tick.
        if (Velocity != FIntVector2.zero)
        {
            // At least 1, so that a very slow push still counts as moving in ResolveVelocity.
            CurrentSpeed = Math.Max(1, Velocity.Magnitude.IntValue);
            return;
        }

        // The program speed slows the walk too; an agent slowed to nothing stands.
        int speed = SimMath.IntPercent(DesiredSpeed, Math.Max(0, ProgramSpeedController.MoveSpeed));
        if (speed < 1 || ArrivedAt(Dest, 0))
        {
            // Set only on the change from moving to standing, so that MOVE_END is sent once and
            // not on each idle tick.
            StoppedThisTick |= CurrentSpeed > 0;
            CurrentSpeed = 0;
            return;
        }

        CurrentSpeed = speed;
        CalculateMove(Dest.X, Dest.Y, speed);
        Velocity += new FIntVector2(MoveX, MoveY);
    }

    public void ResolveVelocity()
    {
        // Must be cleared before Move, which reads it to learn whether a gate has set the position
        // during this very step.
        PositionSetThisTick = false;
        if (Velocity != FIntVector2.zero)
        {
            Move();
            MoveUpdatedThisTick = true;
        }

        // CalculateVelocity adds to Velocity, so a leftover would be applied again in the next
        // tick.
        Velocity = FIntVector2.zero;
        if (CurrentSpeed != 0 || !StoppedThisTick)
        {
            SendMoveEvent();
            SendOrientationEvent();
        }
        else
        {
            // On the tick of the stop this event goes out alone; a turn that is still flagged is
            // sent on a later tick.
            SendEndMovementEvent();
            StoppedThisTick = false;
        }
    }

    public virtual void ExecuteFacing()
    {
        if (Rotate >= 1)
            UpdateOrientation(Facing);
    }

    public void SendMoveEvent()
    {
        if (!MoveUpdatedThisTick)
            return;
        SendMove(SimEventTypes.MOVE, GetPosition(), Dest, CurrentSpeed);
        MoveUpdatedThisTick = false;
    }

    public void SendOrientationEvent()
    {
        if (!OrientationUpdatedThisTick)
            return;
        SendOrientation(false);
        OrientationUpdatedThisTick = false;
    }

    public void SendEndMovementEvent() => SendMove(SimEventTypes.MOVE_END, GetPosition(), Dest, CurrentSpeed);

    private void Move()
    {
        var target = GetPosition() + Velocity;
        // Only fighting agents are held back by walls and gates; others go straight to the target.
        if (this is SimMercAgentRegisters)
        {
            target = Collision.ClampPositionToCollisionBounds(
                this, GetPosition(), target, WallDistance, SimCollisionFlags.MOVEMENT_DEST | SimCollisionFlags.TRIGGER_GATE);

            // A gate that the agent ran into may have taken it elsewhere.
            if (PositionSetThisTick)
                return;
        }

        StorePosition(target);
    }

    private void StorePosition(FIntVector2 position)
    {
        PosX = position.X;
        PosY = position.Y;
    }

    private void SendMove(SimEventTypes type, FIntVector2 position, FIntVector2 destination, int speed) =>
        SendEvent(type, _sim.EventPool.GetMoveInfoArg().Init(position, destination, speed));

    private void SendOrientation(bool instant) =>
        SendEvent(SimEventTypes.ORIENTATION, _sim.EventPool.GetOrientationInfoArg().Init(Facing, instant));

    private static bool IsFaint(FInt force) => force.RawValue is >= -MinForceRaw and <= MinForceRaw;
}
