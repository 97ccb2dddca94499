namespace Brask.Simulation;

public sealed partial class SimConfig_PropertyEffect
{
    /// <summary>An agent as it stood when the effect was sent; later moves don't change it. An id below 1 is a mere point.</summary>
    public readonly record struct Config_SimAgentReg(int AgentID, int Team, FIntVector2 Pos)
    {
        public Config_SimAgentReg(SimAgentRegisters registers)
            : this(registers.AgentID, registers.Team, registers.GetPosition())
        {
        }

        public FIntVector2 GetPosition() => Pos;
    }
}
