/*
 * Stops the agent and keeps its facing fixed, with an event at either end.
 */
namespace Brask.Simulation;

/// <summary>Lasts until its state ends.</summary>
public sealed class SimAICommand_Stun : SimAICommand
{
    public SimAICommand_Stun() => Name = "STUN";

    /// <summary>
    /// The sequence can't pass this command; STUN_END is sent when the state's FinishExecution
    /// finishes it.
    /// </summary>
    public override bool IsComplete(SimMercAgentRegisters reg) => false;

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        reg.StaticFacing = reg.Facing;
        reg.FaceType = FacingTypes.FACE_STATIC;
        reg.DesiredSpeed = 0;
        reg.SendEvent(SimEventTypes.STUN_START, reg.PropEffects.IsHitStunned());
    }

    public override void FinishExecution(SimMercAgentRegisters reg) => reg.SendEvent(SimEventTypes.STUN_END);
}
