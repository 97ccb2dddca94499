/*
 * Assembles an agent's program from a common head and a tail chosen by its AI type. InitAIProgram
 * adds death, scripted moves and spawning first, then stun and knockdown, and AddRole appends the
 * fighting, moving and idling states below them. Since position is priority, inserting a state
 * anywhere but at the end changes what it can pre-empt. FinishAIProgram ends the running command
 * but leaves the program in place.
 */
namespace Brask.Simulation;

// The states of the agent's program. The first that can run does, so their order is their priority.
public partial class SimAgentMercenary
{
    private const int MinEnemySpawnTicks = 5;

    public void InitAIProgram(SimSystem sim)
    {
        // Replaces the program before the registers are checked, so an agent without them gets an
        // empty one. A command still running in the old program isn't finished here.
        AIProgram = new();
        if (MercRegisters is not { } registers)
            return;

        Add(new SimAIState_Death());
        Add(new SimAIState_NIS_Move());
        Add(new SimAIState_NIS());
        Add(CreateSpawnState(sim, registers.AIType));
        // Interactables keep only the four states above, and so are never stunned, knocked down or
        // given a role by this program.
        if (registers.AgentType == AgentTypes.INTERACTABLE)
            return;

        Add(new SimAIState_Stun());
        Add(new SimAIState_Knockdown());
        AddRole(sim, registers);
    }

    public void FinishAIProgram()
    {
        if (MercRegisters is { } registers)
            AIProgram.CurrentCommand?.FinishExecution(registers);
    }

    private void Add(SimAIState state) => AIProgram.AddState(state);

    /// <summary>
    /// Bosses and defenders wait a number of ticks set by the simulation. Only ENEMY draws from the
    /// simulation's random source, so building these agents in another order changes which delay
    /// each gets.
    /// </summary>
    private static SimAIState CreateSpawnState(SimSystem sim, AITypes type) => type switch
    {
        AITypes.BOSS or AITypes.DEFENDER_LEADER => new SimAIState_BossSpawn(sim.BossSpawnWaitTicks),
        AITypes.MINIBOSS or AITypes.DEFENDER => new SimAIState_BossSpawn(sim.MinibossSpawnWaitTicks),

        // The enemies of a wave don't wake all at once.
        AITypes.ENEMY => new SimAIState_EnemySpawn(sim.Random.Next(sim.TicksPerSecond) + MinEnemySpawnTicks),
        _ => new SimAIState_Spawn(),
    };

    /// <summary>
    /// A type without a case of its own, such as ENEMY, ends in the default and fights as a common
    /// enemy.
    /// </summary>
    private void AddRole(SimSystem sim, SimMercAgentRegisters registers)
    {
        switch (registers.AIType)
        {
            case AITypes.LEADER:
                AddLeader();
                break;
            case AITypes.DEFENDER or AITypes.DEFENDER_LEADER:
                Add(new SimAIState_Skill());
                Add(new SimAIState_Combat());
                Add(new SimAIState_Idle());
                break;
            case AITypes.TOWER or AITypes.CATAPULT:
                Add(new SimAIState_Tower());
                Add(new SimAIState_Idle());
                break;
            case AITypes.ALLY or AITypes.ALLY_SUPPORT:
                AddAlly();
                break;
            case AITypes.ALLY_SUMMON or AITypes.ALLY_REINFORCEMENTS or AITypes.FRIENDLY_NPC:
                Add(new SimAIState_Wait());
                Add(new SimAIState_AllyMove());
                Add(new SimAIState_Combat());
                Add(new SimAIState_AllyIdle());
                break;
            case AITypes.ESCORT:
                AddEscort(registers);
                break;
            case AITypes.BOSS or AITypes.MINIBOSS or AITypes.ELITE:
                AddBoss(sim, registers);
                break;
            // A lure only idles, with no state for fighting or moving.
            case AITypes.LURE:
                Add(new SimAIState_Idle());
                break;
            default:
                Add(new SimAIState_EnemyCombat());
                Add(new SimAIState_Idle());
                break;
        }
    }

    /// <summary>
    /// Combat stands above movement here, the reverse of the allies' order. The general idle state
    /// comes last, below the leader's own.
    /// </summary>
    private void AddLeader()
    {
        Add(new SimAIState_Dodge());
        Add(new SimAIState_PostTeleport());
        Add(new SimAIState_Skill());
        Add(new SimAIState_Wait());
        Add(new SimAIState_LeaderCombat());
        Add(new SimAIState_LeaderMove());
        Add(new SimAIState_LeaderIdle());
        Add(new SimAIState_Idle());
    }

    /// <summary>
    /// Moving outranks avoiding and fighting, so an ally that can run its move state does that
    /// before it attacks.
    /// </summary>
    private void AddAlly()
    {
        Add(new SimAIState_PostTeleport());
        Add(new SimAIState_Skill());
        Add(new SimAIState_Wait());
        Add(new SimAIState_AllyMove());
        Add(new SimAIState_Avoid());
        Add(new SimAIState_Combat());
        Add(new SimAIState_AllyIdle());
    }

    /// <summary>
    /// Only the fighting type gets a combat state. Skills rank below movement in both cases, and no
    /// idle state is added.
    /// </summary>
    private void AddEscort(SimMercAgentRegisters registers)
    {
        if (registers.EscortType == SimDungeon.ESCORT_TYPE_FIGHT)
        {
            Add(new SimAIState_AllyMove());
            Add(new SimAIState_AllyCombat());
        }
        else
        {
            Add(new SimAIState_Escort());
        }

        Add(new SimAIState_Skill());
    }

    private void AddBoss(SimSystem sim, SimMercAgentRegisters registers)
    {
        List<SimBossSkillData> normal = [], overdrive = [];
        // Whatever isn't marked OVERDRIVE counts as normal.
        foreach (var skill in sim.GameDataProvider.GetSimBossSkillData(registers.MercData.ID))
            (skill.BossSkillType == SimBossSkillData.BossSkillTypes.OVERDRIVE ? overdrive : normal).Add(skill);
        // A boss without skill data fights like a common enemy, with the general skill state on
        // top.
        if (normal.Count == 0 && overdrive.Count == 0)
        {
            Add(new SimAIState_Skill());
            Add(new SimAIState_EnemyCombat());
            Add(new SimAIState_Idle());
            return;
        }

        // The normal state is told whether overdrive skills exist, and ranks above the overdrive
        // state. With three normal skills and no overdrive ones, it gets false and the overdrive
        // state is left out.
        if (normal.Count > 0)
            Add(new SimAIState_BossSkillsNormal(registers, normal, overdrive.Count > 0));
        if (overdrive.Count > 0)
            Add(new SimAIState_BossSkillsOverdrive(registers, overdrive));
        Add(new SimAIState_BossCombat());
        Add(new SimAIState_Idle());
    }
}
