/*
 * Holds the agent at speed 0; since IsComplete stays false, the end has to come from outside, and
 * FinishExecution then sends KNOCKDOWN_END.
 */
namespace Brask.Simulation;

/// <summary>Lasts until its state ends.</summary>
public sealed class SimAICommand_Knockdown : SimAICommand
{
    public SimAICommand_Knockdown() => Name = "KDOWN";

    public override bool IsComplete(SimMercAgentRegisters reg) => false;

    public override void BeginExecution(SimMercAgentRegisters reg) => reg.DesiredSpeed = 0;

    public override void FinishExecution(SimMercAgentRegisters reg) => reg.SendEvent(SimEventTypes.KNOCKDOWN_END);
}
