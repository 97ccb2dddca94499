/*
 * Keeps the state of a dodge. CanStartDodge is asked first, StartDodge then marks the order and
 * starts the recharge, and DodgeMove marks the movement and starts the invulnerability. Execute
 * counts both timers down by the length of a tick. The two flags are only raised here; whoever
 * ends the dodge has to lower them.
 */
namespace Brask.Simulation;

/// <summary>A hero's dodge: ordered, moving, landed. Its two timers run down whatever happens.</summary>
public sealed class SimAgentDodgeController
{
    public SimAgentDodgeController(SimSystem sim, SimMercAgentRegisters reg)
    {
        Sim = sim;
        Registers = reg;
        DodgeRechargeTime = sim.GameDataProvider.GetConstant("dodge_recharge", 1000);
        DodgeInvulnerableTime = sim.GameDataProvider.GetConstant("dodge_invulnerable_time", 2500);
    }

    [JsonIgnore] public SimSystem Sim { get; set; }
    [JsonIgnore] public SimMercAgentRegisters Registers { get; set; }

    /// <summary>From the order until the hero has landed.</summary>
    public bool Dodging { get; set; }

    /// <summary>
    /// While true, SimAgentController leaves the agent out of separation, so it can pass through
    /// others.
    /// </summary>
    public bool DodgeMoving { get; set; }
    public int DodgeInvulnerableTime { get; }
    public int DodgeRechargeTime { get; }
    public int DodgeInvulnerableTimer { get; private set; }
    public int DodgeRechargeTimer { get; private set; }

    public bool CanDodge() => !Registers.UsingSpecialSkill && !Registers.PropEffects.IsIncapacitated();

    /// <summary>What the battle screen asks before it orders a dodge.</summary>
    public bool CanStartDodge() => DodgeRechargeTimer < 1 && CanDodge();

    /// <summary>
    /// Checks nothing itself, so the caller must have asked whether a dodge is allowed.
    /// </summary>
    public void StartDodge()
    {
        Dodging = true;
        DodgeRechargeTimer = DodgeRechargeTime;
        Registers.SendEvent(SimEventTypes.DODGE);
    }

    public void DodgeMove()
    {
        DodgeMoving = true;
        DodgeInvulnerableTimer = DodgeInvulnerableTime;
    }

    public void Execute()
    {
        // A timer can end below zero, hence the test for less than 1 in CanStartDodge: 1000 at 33
        // ms a tick reaches -23 after 31 ticks.
        if (DodgeRechargeTimer > 0)
            DodgeRechargeTimer -= Sim.MsPerTick;
        if (DodgeInvulnerableTimer > 0)
            DodgeInvulnerableTimer -= Sim.MsPerTick;
    }
}
