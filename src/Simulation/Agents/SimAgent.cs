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

    /// <summary>Skills on the field count as agents too: in a long battle a team outgrows its thousand ids.</summary>
    public static int GenerateId(int team, int teamIndex) => teamIndex + (team + 1) * (teamIndex < 1000 ? 1000 : 100_000);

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
