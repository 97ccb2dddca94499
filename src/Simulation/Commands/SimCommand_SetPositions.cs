/*
 * Moves a team's living agents to the spots a cinematic asks for. Execute puts the leader first in
 * the list, then hands each configured position to Place, which applies it to the group, to the
 * escorts or to the one agent with the same index. Group placement spreads the agents around the
 * point with CalculateAgentPos.
 */
namespace Brask.Simulation;

/// <summary>Places the party for a cinematic.</summary>
public sealed class SimCommand_SetPositions : SimSystemCommand
{
    /// <summary>
    /// Slots for a facing of (1, 0): ahead, the two sides, behind. CalculateAgentPos turns them to
    /// the real facing.
    /// </summary>
    public static readonly FIntVector2[] PositionOffsets = [new(200, 0), new(0, 200), new(0, -200), new(-200, 0)];

    [JsonProperty("positions")] public List<PartyPosConfig> Positions = [];

    public SimCommand_SetPositions()
    {
    }

    public SimCommand_SetPositions(int tick, int team, List<PartyPosConfig> positions) : base(tick, team) =>
        Positions = positions;

    public override void Execute(SimSystem sim)
    {
        var agents = sim.AgentController.GetAllLivingAgentsByTeam(Team);
        MoveLeaderToFront(agents);
        for (int i = 0; i < Positions.Count; i++)
            Place(agents, Positions[i], i);
        sim.AgentController.ResetMoveToFollowValues();
    }

    private static void MoveLeaderToFront(List<SimAgent> agents)
    {
        // Starts at 1 because a leader at 0 needs no move. Returning right after the insert keeps
        // the loop from reading the changed list.
        for (int i = 1; i < agents.Count; i++)
        {
            var agent = agents[i];
            if (agent.Registers is not SimMercAgentRegisters { AIType: AITypes.LEADER })
                continue;
            agents.RemoveAt(i);
            agents.Insert(0, agent);
            return;
        }
    }

    private void Place(List<SimAgent> agents, PartyPosConfig config, int index)
    {
        var position = new FIntVector2(config.PosX * 100, config.PosY * 100);
        var facing = config.GetFacingNormalized();
        // IsGroup counts only for a sole position; with several, the mode alone decides. An index
        // past the last agent places nobody.
        if (config.ModeType == PartyPosConfig.Mode.Group || (Positions.Count == 1 && config.IsGroup))
            PlaceGroup(agents, position, facing);
        else if (config.ModeType == PartyPosConfig.Mode.Escort)
            PlaceEscorts(agents, position, facing);
        else if (index < agents.Count)
            agents[index].Registers.SetPositionAndFacing(position, facing);
    }

    private static void PlaceEscorts(List<SimAgent> agents, FIntVector2 position, FIntVector2 facing)
    {
        foreach (var agent in agents)
        {
            if (agent.Registers is SimMercAgentRegisters { AIType: AITypes.ESCORT } escort)
                escort.SetPositionAndFacing(position, facing);
        }
    }

    private static void PlaceGroup(List<SimAgent> agents, FIntVector2 position, FIntVector2 facing)
    {
        int placed = 0;
        foreach (var agent in agents)
        {
            if (agent.Registers is not SimMercAgentRegisters { Health: > 0 } hero
                || hero.AIType == AITypes.ESCORT)
                continue;
            hero.SetPositionAndFacing(CalculateAgentPos(facing, position, placed), facing);
            placed++;
            // The count is already raised, so this begins with the fourth agent placed.
            if (placed >= 4 && hero.AIType is not (AITypes.LEADER or AITypes.ALLY))
                hero.SendEvent(SimEventTypes.AGENT_TELEPORT_EXIT);
        }
    }

    public static FIntVector2 CalculateAgentPos(FIntVector2 facing, FIntVector2 position, int index)
    {
        // Index 4 gives (-400, 200), 5 gives (-400, -200) and 6 gives (-600, 200): pairs, each
        // farther behind.
        var offset = index < PositionOffsets.Length
            ? PositionOffsets[index]
            : new(index / 2 * -200, index % 2 == 1 ? -200 : 200);
        // Rotates the offset by the facing, whose length must be 1 to keep distances: (200, 0)
        // with facing (0, 1) becomes (0, 200).
        return new(
            position.X + (offset.X * facing.X - offset.Y * facing.Y),
            position.Y + (offset.Y * facing.X + offset.X * facing.Y));
    }
}
