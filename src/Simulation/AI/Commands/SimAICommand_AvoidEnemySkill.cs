/*
 * Runs while the agent is marked as avoiding a skill and isn't using an attack skill itself.
 * BeginExecution draws the side once, so the agent doesn't waver, and Execute works out the
 * destination anew from the current position.
 */
namespace Brask.Simulation;

/// <summary>Steps out of the area that an enemy's skill will hit.</summary>
public sealed class SimAICommand_AvoidEnemySkill : SimAICommand
{
    private const int StepDistance = 100;

    /// <summary>A percentage that decides between left and right.</summary>
    private int _dir;

    public SimAICommand_AvoidEnemySkill() => Name = "AVD_SKL";

    public override bool CanExecute(SimMercAgentRegisters reg) => !reg.UsingAttackSkill && reg.AvoidingSkill;

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        reg.DesiredSpeed = reg.MoveSpeed;
        reg.FaceType = FacingTypes.FACE_MOVEMENT;
        _dir = reg.Sim.GetRandomPercent();
    }

    public override void Execute(SimMercAgentRegisters reg)
    {
        var away = reg.GetPosition() - reg.AvoidEnemySkillPos;
        // Almost on the centre of the area there is no usable direction away from it, so the
        // facing takes its place.
        if (away.Magnitude < 1)
            away = reg.Facing;
        var aside = _dir < 51 ? FIntVector2.LeftVector(away) : FIntVector2.RightVector(away);
        // The sideways part counts twice, so the path bends more to the side than straight back.
        var step = away + aside * 2;
        step.Normalize();
        reg.Dest = Clamp(reg, reg.GetPosition() + step * (FInt)StepDistance);
    }
}
