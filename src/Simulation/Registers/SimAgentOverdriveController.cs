/*
 * Runs the overdrive cycle of a boss as a small state machine. In DAMAGE, AdjustHealth fills the
 * gauge until StartOverdrive turns it into a shield. A shield that is used up leads to WANTSBREAK,
 * and Execute, called once a tick, starts the BREAK as soon as no special skill is running. When
 * the timer of an overdrive or a break runs out, CountDown returns to DAMAGE with an empty gauge.
 */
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

    /// <summary>
    /// Both lengths are in milliseconds, as they are copied into OverdriveTimer.
    /// </summary>
    public int OverdriveTime;
    public int BreakTime;

    /// <summary>Milliseconds left of the running overdrive or break.</summary>
    public int OverdriveTimer;

    public int OverdriveManaPct;

    public SimAgentOverdriveController(SimSystem sim, SimMercAgentRegisters registers)
    {
        Sim = sim;
        Registers = registers;
        var data = sim.GameDataProvider;
        OverdrivePct = data.GetConstant("boss_overdrive_percent", 10);
        OverdriveManaPct = data.GetConstant("boss_overdrive_mana_gain_pct", 500);
        OverdriveTime = data.GetConstant("boss_overdrive_time", 10000);
        BreakTime = data.GetConstant("boss_overdrive_break_time", 10000);
        // Tag and AIType must be set on the registers by now, since no method here leads out of
        // NONE.
        OverdriveState = CanOverdrive() ? OverdriveStates.DAMAGE : OverdriveStates.NONE;
    }

    [JsonIgnore]
    public SimSystem Sim { get; set; }

    [JsonIgnore]
    public SimMercAgentRegisters Registers { get; }

    /// <summary>
    /// With a HealthMax of 50000 and 10 percent, both the gauge and the full shield are 5000.
    /// </summary>
    public int OverdriveMax => SimMath.IntPercent(Registers.HealthMax, OverdrivePct);

    /// <summary>
    /// "BOSS or MINIBOSS" is a single pattern, so the tag test holds for both types.
    /// </summary>
    public bool CanOverdrive() => Registers.Tag != "gate" && Registers.AIType is AITypes.BOSS or AITypes.MINIBOSS;

    public bool IsOverdriven() => OverdriveState == OverdriveStates.OVERDRIVE;

    public bool IsOverdriveBreak() => OverdriveState == OverdriveStates.BREAK;

    public void StartOverdrive()
    {
        OverdriveAmount = OverdriveMax;
        OverdriveTimer = OverdriveTime;
        // The state is still DAMAGE during this call, so IsOverdriven answers false until the next
        // line has run.
        Registers.SkillLoadout.UseSkill(SimSkillData.ActivationTypes.OVERDRIVE);
        OverdriveState = OverdriveStates.OVERDRIVE;
        Registers.SendEvent(SimEventTypes.BOSS_OVERDRIVE_START);
    }

    /// <summary>Takes losses of health, as negative amounts.</summary>
    public void AdjustHealth(int amount)
    {
        if (OverdriveState == OverdriveStates.OVERDRIVE)
        {
            OverdriveAmount += amount;
            if (OverdriveAmount >= 1)
                return;
            // The break itself waits for Execute, so that it does not cut into a special skill.
            OverdriveState = OverdriveStates.WANTSBREAK;
            OverdriveAmount = 0;
            Registers.SendEvent(SimEventTypes.BOSS_OVERDRIVE_END);
        }
        else if (OverdriveState == OverdriveStates.DAMAGE)
        {
            // Subtracting a loss adds to the gauge: 4900 and -150 give 5050. The sum is made in 64
            // bits, so it stops at int.MaxValue instead of wrapping round.
            OverdriveAmount = (int)Math.Min(int.MaxValue, (long)OverdriveAmount - amount);
            // What exceeds the gauge is dropped, because StartOverdrive sets the shield to exactly
            // OverdriveMax.
            if (OverdriveAmount >= OverdriveMax && Registers.Active)
                StartOverdrive();
        }
    }

    public void Execute()
    {
        if (OverdriveState == OverdriveStates.NONE)
            return;
        if (OverdriveState == OverdriveStates.WANTSBREAK && !Registers.UsingSpecialSkill)
            StartBreak();
        if (OverdriveTimer > 0)
            CountDown();
    }

    private void StartBreak()
    {
        OverdriveTimer = BreakTime;
        Registers.SkillLoadout.UseSkill(SimSkillData.ActivationTypes.BREAK);
        OverdriveState = OverdriveStates.BREAK;
        Registers.SendEvent(SimEventTypes.BOSS_BREAK_START);
    }

    private void CountDown()
    {
        // The timer also runs down in WANTSBREAK, but has no effect there; StartBreak sets it
        // anew.
        OverdriveTimer -= Sim.MsPerTick;
        if (!IsOverdriven() && !IsOverdriveBreak())
            return;

        // Read before the state changes below, since it picks the event at the end.
        bool broken = IsOverdriveBreak();
        if (OverdriveTimer >= 1)
        {
            Registers.SendEvent(broken ? SimEventTypes.BOSS_BREAK_TICK : SimEventTypes.BOSS_OVERDRIVE_TICK);
            return;
        }

        OverdriveState = OverdriveStates.DAMAGE;
        OverdriveAmount = 0;
        Registers.SendEvent(broken ? SimEventTypes.BOSS_BREAK_END : SimEventTypes.BOSS_OVERDRIVE_END);
    }
}
