/*
 * Works out the agent's velocity and the direction it looks in. While StaticMoveTimer runs,
 * CalculateVelocity leaves out the base class's version and counts only forces. ExecuteFacing
 * picks a direction by FaceType and turns the agent through Face or UpdateOrientation.
 */
namespace Brask.Simulation;

// Steps and facing of a fighting agent.
public partial class SimMercAgentRegisters
{
    public override void SetFacing(FIntVector2 facing, bool instant)
    {
        base.SetFacing(facing, instant);
        // FACE_STATIC turns the agent back to this direction on each call, so without the update a
        // facing set here would be lost.
        StaticFacing = facing;
    }

    public override void CalculateVelocity()
    {
        if (StaticMoveTimer < 1)
        {
            PlayerManualMove = Facing;
            base.CalculateVelocity();
            return;
        }

        // The player's command has moved the agent already; only pushes are left.
        CalculateForceVelocity();
        // A push slower than one unit could otherwise come out as 0, which ComputeShouldFollow
        // takes for standing still.
        if (Velocity != FIntVector2.zero)
            CurrentSpeed = Math.Max(1, Velocity.Magnitude.IntValue);
    }

    public override void ExecuteFacing()
    {
        if (FaceType == FacingTypes.FACE_NONE || PropEffects.IsIncapacitated())
            return;

        switch (FaceType)
        {
            case FacingTypes.FACE_MOVEMENT:
                if (DesiredSpeed >= 1 && !ArrivedAt(Dest, 0))
                    Face(new(MoveX, MoveY));
                break;
            case FacingTypes.FACE_VELOCITY:
                Face(Velocity);
                break;
            case FacingTypes.FACE_COMBAT_TARGET:
                if (Sim.GetAgentRegFromID(CombatTargetID) is { } target)
                    Face(target.GetPosition() - GetPosition());
                break;
            case FacingTypes.FACE_STATIC:
                UpdateOrientation(StaticFacing);
                break;
        }

        CountDown(ref InvincibleTime);
    }

    private void Face(FIntVector2 direction)
    {
        var length = direction.Magnitude;
        // Without a length there is no direction, as when the target stands on the same spot, so
        // the old facing stays.
        if (length == FInt.ZeroF)
            return;
        direction.Normalize(length);
        UpdateOrientation(direction);
    }
}
