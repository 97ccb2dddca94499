/*
 * Places followers in rows behind their team's leader and decides whether and how fast they walk
 * there. ShouldFollow relies on ComputeShouldFollow, which needs the spot from
 * CalculateFollowDest; that one finds the agent's index among the team's followers and passes it
 * to the overload with the geometry. Both answers are kept for one tick, so later calls in that
 * tick see the same result even if somebody has moved since.
 */
namespace Brask.Simulation;

// Allies walk in a formation behind their leader.
public partial class SimMercAgentRegisters
{
    /// <summary>
    /// No real tick has this value, so the first call computes an answer even at tick 0.
    /// </summary>
    private const int NeverTick = int.MinValue;

    private static readonly FInt NearFollowDistance = FInt.CreateUseMultiple(500);
    private static readonly FInt FarFollowDistance = FInt.CreateUseMultiple(1000);

    private FIntVector2 followDestCache;
    private int followDestCacheTick = NeverTick;
    private bool shouldFollowCache;
    private int shouldFollowCacheTick = NeverTick;

    public bool ShouldFollow()
    {
        if (shouldFollowCacheTick != Sim.TotalTicks)
        {
            shouldFollowCache = ComputeShouldFollow();
            shouldFollowCacheTick = Sim.TotalTicks;
        }

        return shouldFollowCache;
    }

    /// <summary>This agent's place in the formation.</summary>
    public FIntVector2 CalculateFollowDest()
    {
        if (followDestCacheTick != Sim.TotalTicks)
        {
            followDestCache = FindFollowDest();
            followDestCacheTick = Sim.TotalTicks;
        }

        return followDestCache;
    }

    public FIntVector2 CalculateFollowDest(FIntVector2 leaderPosition, FIntVector2 leaderFacing, int index)
    {
        var position = leaderPosition;
        GetFollowValues(Sim, leaderFacing, index, out var back, ref position);

        // A support hero closes a small party's formation in the middle.
        if (index >= 3 && Sim.AgentController.GetAllRegistersByTeam(Team).Count <= 4)
            return position;

        var destination = StepAside(Sim, position, back, index);
        // The way is checked from the middle of the row to the side, so a wall beside the row
        // limits how far out the place lies.
        return Collision.ClampPositionToCollisionBounds(
            this, position, destination, WallDistance, SimCollisionFlags.MOVEMENT_DEST);
    }

    /// <summary>The place in the formation before the party stands in a room.</summary>
    public static FIntVector2 CalculateFollowDestOnStart(
        SimSystem sim, FIntVector2 leaderPosition, FIntVector2 leaderFacing, int index)
    {
        GetFollowValues(sim, leaderFacing, index, out var back, ref leaderPosition);
        return StepAside(sim, leaderPosition, back, index);
    }

    /// <summary>Moves the position back to the follower's row.</summary>
    public static void GetFollowValues(
        SimSystem sim, FIntVector2 leaderFacing, int index, out FIntVector2 vector, ref FIntVector2 position)
    {
        vector = -leaderFacing;
        vector.Normalize();
        // The row is worked out in whole numbers: indexes 1 and 2 give row 1, 3 and 4 give row 2,
        // and StepAside then sends odd and even ones to opposite sides.
        position += vector * ((index + 1) / 2) * sim.AgentController.CurrentMoveToFollowDepth;
    }

    /// <summary>Stragglers hurry, the others fall into the leader's pace.</summary>
    public int CalculateFollowSpeed(FIntVector2 followPosition)
    {
        // The limits are squared: 10000 stands for 100 units and 40000 for 200. With a MoveSpeed
        // of 100 the agent walks at 90 below the first, at 150 beyond the second and at 100 in
        // between.
        var distance = FIntVector2.DistanceSquared(GetPosition(), followPosition);
        if (distance < 10000)
            return SimMath.IntPercent(MoveSpeed, 90);
        return distance > 40000 ? SimMath.IntPercent(MoveSpeed, 150) : MoveSpeed;
    }

    private static FIntVector2 StepAside(SimSystem sim, FIntVector2 position, FIntVector2 back, int index)
    {
        var side = (index & 1) == 1 ? FIntVector2.LeftVector(back) : FIntVector2.RightVector(back);
        return position + side * sim.AgentController.CurrentMoveToFollowLateral;
    }

    private FIntVector2 FindFollowDest()
    {
        if (Sim.AgentController.GetLeaderAgentRegForTeam(Team) is not { } leader)
            return GetPosition();

        int index = 1;
        foreach (var member in Sim.AgentController.GetAllRegistersByTeam(Team))
        {
            if (member == leader || member is not SimMercAgentRegisters { IsFollower: true })
                continue;
            if (member == this)
                return CalculateFollowDest(leader.GetPosition(), leader.Facing, index);
            // Only followers ahead of this one in the team's order raise the index, so a change
            // among them moves the agent to another place.
            index++;
        }

        return GetPosition();
    }

    private bool IsFollower => AIType is AITypes.ALLY or AITypes.ALLY_SUMMON or AITypes.ALLY_SUPPORT
        or AITypes.ALLY_REINFORCEMENTS or AITypes.FRIENDLY_NPC;

    private bool ComputeShouldFollow()
    {
        if (Sim.AgentController.GetLeaderAgentRegForTeam(Team) is not { } leader)
            return false;
        // Until ForceFollowTime a walking leader is followed without a look at walls or distance.
        if (Sim.TotalTicks < ForceFollowTime && leader.CurrentSpeed > 0)
            return true;

        var destination = CalculateFollowDest();
        if (!CanReach(destination, SimCollisionFlags.NONE))
            return false;

        var distance = FIntVector2.Distance(GetPosition(), destination);
        // A small gap doesn't set a standing agent in motion, nor any agent while the leader
        // attacks. One that is already walking gets past this and, while the leader walks too, is
        // judged by the direction test below.
        if ((CurrentSpeed == 0 || leader.UsingAttackSkill) && distance < NearFollowDistance)
            return false;
        if (distance > FarFollowDistance)
            return true;
        if (leader.CurrentSpeed < 1)
            return false;

        // Nobody walks back while the leader walks on.
        var direction = destination - GetPosition();
        direction.Normalize();
        return FIntVector2.Dot(direction, leader.Facing) > FInt.ZeroF;
    }
}
