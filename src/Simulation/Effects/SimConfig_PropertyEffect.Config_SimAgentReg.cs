namespace Brask.Simulation;

public sealed partial class SimConfig_PropertyEffect
{
    /// <summary>An agent as it stood when the effect was sent; later moves don't change it.</summary>
    public sealed class Config_SimAgentReg(int agentId, int team, FIntVector2 pos)
    {
        public Config_SimAgentReg(SimMercAgentRegisters registers)
            : this(registers.AgentID, registers.Team, registers.GetPosition())
        {
        }

        public int AgentID { get; set; } = agentId;
        public int Team { get; set; } = team;
        public FIntVector2 Pos { get; set; } = pos;

        public FIntVector2 GetPosition() => Pos;
    }
}
