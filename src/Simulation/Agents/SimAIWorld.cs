namespace Brask.Simulation;

/// <summary>
/// A coarse grid over the battlefield. Fighting agents claim the nodes around their destination, so that nobody picks
/// a standing place that another one holds.
/// </summary>
public sealed partial class SimAIWorld(SimSystem simSystem)
{
    /// <summary>Makes node coordinates from -100 upward fit an index.</summary>
    public const int HALF_GRID_SIZE = 100;

    public const int NODE_SIZE = 1000;

    private static readonly FInt nodeResolution = (FInt)100 * FInt.Create((long)NODE_SIZE);
    private static readonly FInt halfNodeResolution = nodeResolution / 2;

    /// <summary>Which agent holds a node.</summary>
    public Dictionary<int, int> WorldNodes { get; } = new(128);

    /// <summary>The nodes that an agent listed at its last claim, also those that others held.</summary>
    public Dictionary<int, List<int>> AgentNodes { get; } = new(12);

    public static int NodePosToIndex(int x, int y) => ((x + HALF_GRID_SIZE) << 16) | (y + HALF_GRID_SIZE);

    public static IntVector2 IndexToNodePos(int index) =>
        new(((index >> 16) & 0xFFFF) - HALF_GRID_SIZE, (index & 0xFFFF) - HALF_GRID_SIZE);

    public static IntVector2 WorldPosToGridNode(FIntVector2 pos) => new(ToNode(pos.X), ToNode(pos.Y));

    private static int ToNode(FInt c)
    {
        if (((c / halfNodeResolution).IntValue & 1) != 0)
            c = c >= FInt.ZeroF ? c + halfNodeResolution : c - halfNodeResolution;
        return (c / nodeResolution).IntValue;
    }

    public static FIntVector2 GridNodeToWorldPos(IntVector2 node) => new(node.X * nodeResolution, node.Y * nodeResolution);

    public static FIntVector2 WorldPosToGridBasedWorldPos(FIntVector2 pos) => GridNodeToWorldPos(WorldPosToGridNode(pos));

    /// <summary>How many nodes the agent claims around its own one.</summary>
    public static int GetAgentSize(SimMercAgentRegisters? reg)
    {
        if (reg is null)
            return 0;
        int size = (reg.Radius / 100).IntValue;
        if (size > 2)
            return size;
        return reg.AIType == AITypes.ENEMY ? 0 : Math.Max(size, 1);
    }

    public void RegisterAgent(SimAgent agent)
    {
        if (AgentNodes.ContainsKey(agent.AgentID))
            return;
        int size = GetAgentSize(agent.Registers as SimMercAgentRegisters);
        AgentNodes.Add(agent.AgentID, new(size * size));
    }

    public void UnregisterAgent(int agentId)
    {
        RemoveFromGrid(agentId);
        AgentNodes.Remove(agentId);
    }

    /// <summary>Frees every node the agent listed, whoever holds it now.</summary>
    public void RemoveFromGrid(int agentId)
    {
        if (!AgentNodes.TryGetValue(agentId, out var nodes))
            return;
        foreach (int node in nodes)
            WorldNodes.Remove(node);
        nodes.Clear();
    }

    /// <summary>Claims the nodes around the destination. 0 when somebody as heavy holds it already.</summary>
    public int AssignAgentToGrid(SimAgentMercenary agent)
    {
        var registers = agent.MercRegisters!;
        RemoveFromGrid(registers.AgentID);
        var node = WorldPosToGridNode(registers.Dest);
        if (IsHeldAgainst(registers, node))
            return 0;
        if (AgentNodes.TryGetValue(registers.AgentID, out var nodes))
            Claim(registers.AgentID, node, GetAgentSize(registers), nodes);
        return NodePosToIndex(node.X, node.Y);
    }

    private void Claim(int agentId, IntVector2 node, int size, List<int> nodes)
    {
        nodes.Clear();
        for (int x = node.X - size; x <= node.X + size; x++)
        {
            for (int y = node.Y - size; y <= node.Y + size; y++)
            {
                int index = NodePosToIndex(x, y);
                nodes.Add(index);
                WorldNodes.TryAdd(index, agentId);
            }
        }
    }

    public int OccupiedAgentID(int x, int y) => WorldNodes.GetValueOrDefault(NodePosToIndex(x, y));

    public bool OccupiedNode(int x, int y, int agentId, int targetId)
    {
        int holder = OccupiedAgentID(x, y);
        return holder > 0 && holder != agentId && holder != targetId;
    }

    /// <summary>Tests the square that an agent of the size needs.</summary>
    public bool OccupiedNode(int x, int y, int agentId, int agentSize, int targetId)
    {
        for (int nodeX = x - agentSize; nodeX <= x + agentSize; nodeX++)
        {
            for (int nodeY = y - agentSize; nodeY <= y + agentSize; nodeY++)
            {
                if (OccupiedNode(nodeX, nodeY, agentId, targetId))
                    return true;
            }
        }
        return false;
    }

    public bool OccupiedWorldPos(FIntVector2 pos, SimMercAgentRegisters reg) =>
        IsHeldAgainst(reg, WorldPosToGridNode(pos));

    public bool OccupiedWorldPos(FIntVector2 pos, SimAgentMercenary agent) => OccupiedWorldPos(pos, agent.MercRegisters!);

    // Lighter holders give way.
    private bool IsHeldAgainst(SimMercAgentRegisters reg, IntVector2 node) =>
        OccupiedNode(node.X, node.Y, reg.AgentID, 0)
        && simSystem.GetAgentRegFromID(OccupiedAgentID(node.X, node.Y)) is SimMercAgentRegisters holder
        && holder.GridWeight >= reg.GridWeight;
}
