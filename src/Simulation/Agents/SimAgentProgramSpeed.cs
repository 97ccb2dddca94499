/*
 * Combines an agent's buffs into the speeds it acts with. The Adjust methods add to raw
 * percentages, and the properties scale attack and move speed by ProgramSpeed, which depends on
 * the state of the registers. SimAgentController calls Execute before the agent acts, so observers
 * hear of a change first.
 */
namespace Brask.Simulation;

/// <summary>An agent's speeds for thinking, attacking and walking, in percent. All are zero while it waits.</summary>
public sealed class SimAgentProgramSpeed
{
    public const int DefaultSpeed = 100;

    private SimAgentRegisters registers;
    private int rawProgramSpeed;
    private int rawAttackSpeed;
    private int rawMoveSpeed;
    /// <summary>
    /// The values last sent to observers. They start at 0, so the first Execute normally reports
    /// the speeds.
    /// </summary>
    private int lastProgramSpeed;
    private int lastAttackSpeed;
    private int lastMoveSpeed;

    public SimAgentProgramSpeed(SimAgentRegisters reg, int attackSpeed)
    {
        registers = reg;
        DefaultAttackSpeed = attackSpeed;
        // Must follow the line above, as Reset copies DefaultAttackSpeed.
        Reset();
    }

    public int DefaultAttackSpeed { get; }

    [JsonIgnore]
    public int ProgramSpeed
    {
        get
        {
            if (registers.IsWaiting())
                return 0;
            // A dead or inactive agent runs at 100 whatever its buffs.
            return registers is { Active: true, Health: > 0 } ? rawProgramSpeed : DefaultSpeed;
        }
    }

    /// <summary>
    /// A raw 150 at program speed 80 gives 120; the division drops fractions.
    /// </summary>
    [JsonIgnore] public int AttackSpeed => rawAttackSpeed * ProgramSpeed / 100;

    [JsonIgnore] public int MoveSpeed => rawMoveSpeed * ProgramSpeed / 100;

    public void RestoreRegisters(SimAgentRegisters reg) => registers = reg;

    public void Reset()
    {
        rawProgramSpeed = DefaultSpeed;
        rawAttackSpeed = DefaultAttackSpeed;
        rawMoveSpeed = DefaultSpeed;
    }

    /// <summary>
    /// Takes a difference, not a new speed: a buff of 20 is undone with -20.
    /// </summary>
    public void AdjustProgramSpeed(int value) => rawProgramSpeed += value;

    public void AdjustAttackSpeed(int value) => rawAttackSpeed += value;

    public void AdjustMoveSpeed(int value) => rawMoveSpeed += value;

    /// <summary>Tells observers when a speed has changed.</summary>
    public void Execute()
    {
        int programSpeed = ProgramSpeed;
        // Program speed is compared as it takes effect, so starting or ending a wait is reported
        // even without a new buff. The event carries the other two unscaled.
        if (lastAttackSpeed == rawAttackSpeed && lastMoveSpeed == rawMoveSpeed && lastProgramSpeed == programSpeed)
            return;
        lastAttackSpeed = rawAttackSpeed;
        lastMoveSpeed = rawMoveSpeed;
        lastProgramSpeed = programSpeed;
        registers.SendEvent(SimEventTypes.AGENT_PROGRAM_SPEED,
            new SimEvent.AgentProgramSpeedInfo(programSpeed, rawMoveSpeed, rawAttackSpeed));
    }

    /// <summary>
    /// 600 at speed 150 becomes 400, at 50 it becomes 1200. Speed 0 gives 0 instead of a division
    /// by zero.
    /// </summary>
    public static int GetTimeForSpeed(int time, int speed) => speed == 0 ? 0 : time * 100 / speed;

    /// <summary>Goes by the buffed speed, also while the agent waits.</summary>
    public int GetTimeForProgramSpeed(int time) => GetTimeForSpeed(time, rawProgramSpeed);

    public int GetTimeForAttackSpeed(int time) => GetTimeForSpeed(time, rawAttackSpeed * ProgramSpeed / 100);
}
