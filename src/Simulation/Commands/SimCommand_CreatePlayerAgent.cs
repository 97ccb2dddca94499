/*
 * Works out where a hero stands and looks at the start, then passes this with the hero's input to
 * SimAgentFactory. Position and facing come from the active room, so SimCommand_LoadDungeon has to
 * execute first for the heroes to stand at its entrance.
 */
namespace Brask.Simulation;

/// <summary>Places a hero of the party in the first room.</summary>
public sealed class SimCommand_CreatePlayerAgent : SimSystemCommand
{
    [JsonProperty("input")] public SimMercenaryModle Input;
    public List<SimTalismanModel>? TalismanInput;
    [JsonProperty("agent_type")] public AgentTypes AgentType;
    [JsonProperty("ai_type")] public AITypes AIType;

    /// <summary>The index is the hero's place in the party.</summary>
    public SimCommand_CreatePlayerAgent(int tick, int team, SimMercenaryModle input,
        List<SimTalismanModel>? talismanInput, AgentTypes agentType,
        AITypes aiType, int index) : base(tick, team)
    {
        Input = input;
        TalismanInput = talismanInput;
        AgentType = agentType;
        AIType = aiType;
        Index = index;
    }

    public override void Execute(SimSystem sim)
    {
        // These values remain if no room is active: the hero then starts at the origin and faces
        // along positive X.
        var position = FIntVector2.Zero;
        var facing = new FIntVector2(1, 0);
        if (sim.Dungeon.ActiveRoom is { } room)
        {
            position = room.EntrancePosition;
            facing = SimDungeon.GetEntranceFacing(room);
        }
        // The leader takes the entrance itself. The others get a place computed from entrance,
        // facing and Index, so a wrong Index puts a hero in the wrong place.
        if (AIType != AITypes.LEADER)
            position = SimMercAgentRegisters.CalculateFollowDestOnStart(sim, position, facing, Index);
        // The new agent is dated one tick ahead: executed at tick 0, the config carries tick 1.
        SimAgentFactory.CreateAgentAndCommand(new SimAgentFactory.ConfigMerc
        {
            Tick = sim.TotalTicks + 1,
            Team = Team,
            AgentType = AgentType,
            AIType = AIType,
            Origin = position,
            Orientation = facing,
            Input = Input,
            TalismanInput = TalismanInput,
            WaveIndex = SimAgentController.WAVE_INDEX_PLAYER,
        }, sim, 0, false);
    }
}
