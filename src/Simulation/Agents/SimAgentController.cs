/*
 * Holds the battle's agents and gives them their ids. RegisterAgent numbers an agent within its
 * team, derives the id from that and enters it in Agents and in its team list. Agents and the
 * counters for solo, freeze and catapults live in WorldState; agentBuffer and the team lists are
 * derived from Agents and rebuilt at the start of each tick, so a lasting change belongs in
 * Agents. The constructor subscribes to END_MATCH, and CleanUp has to be called to end that
 * subscription.
 */
namespace Brask.Simulation;

/// <summary>All agents of a battle: by id, by team, and in the order in which they act each tick.</summary>
public sealed partial class SimAgentController : ISimEventListener
{
    public const int PLAYER_TEAM = 0;
    public const int OPPONENT_TEAM = 1;
    public const int B_ATK_A_TEAM = 2;
    public const int A_ATK_B_TEAM = 3;
    public const int ATK_ALL_TEAM = 4;
    public const int INTERACTABLES_TEAM = 9;

    public const int WAVE_INDEX_PLAYER = 100;
    public const int WAVE_INDEX_ESCORT = 101;
    public const int WAVE_INDEX_INTERACT = 102;
    public const int WAVE_INDEX_PERSISTENT_SKILL = 103;
    public const int WAVE_INDEX_REINFORCEMENT = 104;

    public const int PartyCount = 3;

    /// <summary>
    /// Sizes teamCounters, which is indexed by team: 0 to 9 are valid, and RegisterAgent throws for
    /// anything else. A team constant above 9 needs a larger value here.
    /// </summary>
    private const int NumTeams = 10;

    public static readonly string[] TEAM_NAMES = ["player", "opponent", "a_atk_b", "b_atk_a", "attack_all", "interacts"];

    private readonly SimSystem simSystem;
    private readonly int[] teamCounters = new int[NumTeams];
    /// <summary>
    /// Stays the same through the phases of a tick, because lastTickedAgentIndex points into it.
    /// </summary>
    private readonly List<SimAgent> agentBuffer = [];
    /// <summary>
    /// The 10 is only the initial capacity of these lists, not a limit.
    /// </summary>
    private readonly List<SimAgentRegisters> playerRegisters = new(10);
    private readonly List<SimAgentRegisters> opponentRegisters = new(10);
    private readonly List<SimAgentRegisters> bAttacksARegisters = new(10);
    private readonly List<SimAgentRegisters> aAttacksBRegisters = new(10);
    private readonly List<SimAgentRegisters> attackAllRegisters = new(10);
    private readonly List<SimAgentRegisters> touchRegisters = new(10);

    public SimAgentController(SimSystem simSystem)
    {
        this.simSystem = simSystem;
        simSystem.EventReceiver.RegisterForEventType(this, SimEventTypes.END_MATCH);
        var provider = simSystem.GameDataProvider;
        // Converted to ticks, because UpdateCatapultAttackIndex adds it to TotalTicks.
        WorldState.CatapultWaitTime = simSystem.MsToTicks(provider.GetConstant("catapult_stagger_attack_time", 2500));
        MoveToFollowDepth = provider.GetConstant("ally_follow_depth", 200);
        MoveToFollowLateral = provider.GetConstant("ally_follow_lateral", 200);
    }

    public AgentWorldState WorldState { get; } = new();

    /// <summary>
    /// Left out of the JSON because WorldState already contains the same table.
    /// </summary>
    [JsonIgnore] public Dictionary<int, SimAgent> Agents => WorldState.Agents;

    /// <summary>The agents of this tick in the order in which they act.</summary>
    [JsonIgnore] public List<SimAgent> AgentBuffer => agentBuffer;

    public void CleanUp(SimSystem sim) => sim.EventReceiver.UnregisterFromAllEventTypes(this);

    public void OnSimEvent(SimEvent e)
    {
        // Ends a solo with the match, so that the other agents are no longer held to ExecuteBasic.
        if (e.EventType == SimEventTypes.END_MATCH)
            SetSolo(0, 0);
    }

    /// <summary>
    /// Does nothing when GetAgentFromID returns null.
    /// </summary>
    public void SendEventFor(int agentId, SimEventTypes eventType, object? arg) =>
        GetAgentFromID(agentId)?.Registers.SendEvent(eventType, arg);

    public void RegisterAgent(SimAgent agent, int team)
    {
        // The first agent of a team gets index 0, the next 1. RebuildAgentBuffer does not lower
        // the counter when it removes an agent.
        int teamIndex = teamCounters[team]++;
        int id = SimAgent.GenerateId(team, teamIndex);
        Agents.Add(id, agent);
        // Id and index are set before RegisteredToSim, so they can be relied on from there on. The
        // id comes from the team argument, but the list below from Registers.Team, so the two
        // should agree.
        agent.Registers.AgentID = id;
        agent.Registers.TeamIndex = teamIndex;
        agent.RegisteredToSim();
        FindTeamList(agent.Registers.Team)?.Add(agent.Registers);
        // Checked first, so that no message is built while logging is off.
        if (!simSystem.LogController.IsEnabled)
            return;
        var message = simSystem.LogController.BeginOrderedMessage().Append("RegisterAgent ");
        agent.Registers.LogInfoToStringBuilder(message);
        simSystem.LogController.LogMessage(message);
    }

    /// <summary>Interactables and the factions have lists of their own; other teams have none.</summary>
    private List<SimAgentRegisters>? FindTeamList(int team) => team switch
    {
        PLAYER_TEAM => playerRegisters,
        OPPONENT_TEAM => opponentRegisters,
        B_ATK_A_TEAM => bAttacksARegisters,
        A_ATK_B_TEAM => aAttacksBRegisters,
        ATK_ALL_TEAM => attackAllRegisters,
        INTERACTABLES_TEAM => touchRegisters,
        _ => null,
    };

    /// <summary>
    /// Has to empty every list that FindTeamList can return; one left out would gain its agents
    /// again at each rebuild.
    /// </summary>
    private void ClearTeamLists()
    {
        playerRegisters.Clear();
        opponentRegisters.Clear();
        bAttacksARegisters.Clear();
        aAttacksBRegisters.Clear();
        attackAllRegisters.Clear();
        touchRegisters.Clear();
    }

    /// <summary>What a snapshot keeps of the agents.</summary>
    public sealed class AgentWorldState
    {
        /// <summary>The registered agents by id, until they are removed.</summary>
        public Dictionary<int, SimAgent> Agents = [];

        /// <summary>Escorts on their way to the next room, by tag.</summary>
        public Dictionary<string, SimAgent> SavedAgents = [];

        /// <summary>Fallen heroes that a revive brings back.</summary>
        public Dictionary<int, SimAgent> PlayerDeadAgents = [];

        /// <summary>The agent that acts alone; 0 for none.</summary>
        public int Solo;

        /// <summary>
        /// Counted down once per finished tick; at 3, the solo ends after the third. A solo that
        /// starts with 0 here is not ended by CountSolo.
        /// </summary>
        public int SoloTicks;
        /// <summary>
        /// Goes down by one with each ExecuteAgentProgram call while Frozen holds.
        /// </summary>
        public int FreezeTicks;
        public int SoftPause;

        /// <summary>No catapult fires before this tick.</summary>
        public int CatapultAttackWait;

        /// <summary>
        /// Whose turn it is, as a place among the team's catapults; it may run one past the end
        /// until CatapultCanAttack wraps it.
        /// </summary>
        public int CatapultAttackIndex;
        public int CatapultWaitTime;
        public int QueuedPrevLeaderAgentId = -1;
        public int QueuedNewLeaderAgentId = -1;
        /// <summary>
        /// While set, ExecuteAgent passes over agents of other teams.
        /// </summary>
        public bool PlayerAgentsDead;
    }
}
