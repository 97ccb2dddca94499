/*
 * Applies one joystick input to the team's leader. The wish to move is noted in any case, but
 * position and speed change only while the leader neither dodges nor uses a skill.
 */
namespace Brask.Simulation;

/// <summary>The joystick moves the leader.</summary>
public sealed class SimCommand_PlayerMove : SimSystemCommand
{
    [JsonProperty("pos_x")] public FInt PosX;
    [JsonProperty("pos_y")] public FInt PosY;
    [JsonProperty("face_x")] public FInt FaceX;
    [JsonProperty("face_y")] public FInt FaceY;
    [JsonProperty("speed")] public int Speed;

    public SimCommand_PlayerMove()
    {
    }

    public SimCommand_PlayerMove(int tick, int team, FIntVector2 position, FIntVector2 facing, int speed)
        : base(tick, team)
    {
        PosX = position.X;
        PosY = position.Y;
        FaceX = facing.X;
        FaceY = facing.Y;
        Speed = speed;
    }

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim)
    {
        if (sim.AgentController.GetLeaderAgentRegForTeam(Team) is not { } leader)
            return;
        leader.PlayerWantsManualMove = 2;
        leader.PlayerManualMove = new(FaceX, FaceY);
        // Only the direction counts, not how far the stick is pushed: (3, 4) becomes about (0.6,
        // 0.8).
        leader.PlayerManualMove.Normalize();
        // This check follows the notes above on purpose: a busy leader is not displaced, yet the
        // wish is recorded.
        if (leader.DodgeController.Dodging || leader.UsingAttackSkill || leader.UsingSpecialSkill)
            return;
        leader.StaticMoveTimer = 2;
        leader.ManualSetPositionAndFacing(new(PosX.IntValue, PosY.IntValue), leader.PlayerManualMove);
        // Read after the move, so the destination is the new position and no older one remains.
        leader.Dest = leader.GetPosition();
        leader.DesiredSpeed = leader.CurrentSpeed = Speed;
    }
}
