namespace Brask.Simulation;

/// <summary>
/// A boss's overdrive: the damage it takes fills a gauge; a full gauge makes it stronger behind a shield that the
/// party must break in time.
/// </summary>
public sealed class SimAgentOverdriveController
{
    public OverdriveStates OverdriveState;

    /// <summary>While the gauge fills: the damage taken. In overdrive: the shield left.</summary>
    public int OverdriveAmount;

    /// <summary>Size of the gauge in percent of the agent's health.</summary>
    public int OverdrivePct;

    public int OverdriveTime;
    public int BreakTime;

    /// <summary>Milliseconds left of the running overdrive or break.</summary>
    public int OverdriveTimer;

    public int OverdriveManaPct;

    public SimAgentOverdriveController(SimSystem sim, SimMercAgentRegisters registers) => throw new NotImplementedException();

    [JsonIgnore]
    public SimSystem Sim { get; private set; }

    [JsonIgnore]
    public SimMercAgentRegisters Registers { get; }

    public int OverdriveMax => SimMath.IntPercent(Registers.HealthMax, OverdrivePct);

    public bool CanOverdrive() => throw new NotImplementedException();

    public bool IsOverdriven() => OverdriveState == OverdriveStates.OVERDRIVE;

    public bool IsOverdriveBreak() => OverdriveState == OverdriveStates.BREAK;

    public void StartOverdrive() => throw new NotImplementedException();

    public void AdjustHealth(int amount) => throw new NotImplementedException();

    public void Execute() => throw new NotImplementedException();
}
