namespace Brask.Simulation;

/// <summary>Everything that acts in a battle: heroes, enemies, objects to touch, skills that stay on the field.</summary>
public abstract class SimAgent
{
    [JsonIgnore] public SimSystem Sim = null!;
    public SimAgentRegisters Registers = null!;

    /// <summary>The agent was cleared when the party changed rooms.</summary>
    public bool ClearRoom { get; set; }

    [JsonIgnore]
    public int AgentID
    {
        get => Registers.AgentID;
        set => Registers.AgentID = value;
    }

    public static bool IsValidId(int id) => id > 0;

    public static int GenerateId(int team, int teamIndex) => teamIndex + 1000 * team + 1000;

    public virtual bool CanBeAutoTargetted() => false;

    public virtual bool CanBeManuallyTargetted(SimMercAgentRegisters seeker, FInt squaredDistance) => false;

    public virtual bool IsVisuallyDead() => true;

    public virtual void RegisteredToSim()
    {
    }

    public virtual void RestoreAgent(SimSystem sim)
    {
        Sim = sim;
        Registers.RestoreAgent(sim);
    }

    /// <summary>The agent's tick.</summary>
    public virtual void Execute()
    {
        Registers.CalculateVelocity();
        Registers.ExecuteFacing();
        Registers.ResolveVelocity();
        Registers.ExecuteWaiting();
        if (Registers.PendingActive != Registers.Active)
            Registers.SetActive(Registers.PendingActive);
    }

    /// <summary>The agent's tick while another agent acts alone.</summary>
    public virtual void ExecuteBasic()
    {
    }
}
