/*
 * Finds free grid places for agents to stand on, either beside a position or at fighting range
 * from a target. The range searches collect a square ring of nodes, keep the free ones near enough
 * to the target, sort them by distance from the searcher and take the first with a clear line to
 * the target. They share two lists that each search clears and refills, so results last only until
 * the next one.
 */
namespace Brask.Simulation;

public sealed partial class SimAIWorld
{
    /// <summary>
    /// The table below needs three entries more than this: a search that starts at 2 can end on
    /// index 12.
    /// </summary>
    private const int NumTestedNeighbours = 10;

    // Two rings around a node, from the bottom towards -x.
    private static readonly IntVector2[] neighbours =
    [
        new(0, -1), new(-1, 0), new(0, 1), new(1, 0), new(0, -2), new(-1, -1), new(-2, 0), new(-1, 1), new(0, 2),
        new(1, 1), new(2, 0), new(1, -1), new(0, -3),
    ];

    private readonly List<IntVector2> searchPositions = new(64);
    private readonly List<NodeDistance> nodeDistances = new(64);

    /// <summary>A free place beside the position; the position itself is never one.</summary>
    public FIntVector2 SearchForUnoccupiedWorldPos(SimMercAgentRegisters reg, FIntVector2 pos)
    {
        var node = WorldPosToGridNode(pos);
        // On the grid's edge the search starts past the first steps that would leave it: at X 0
        // with (0, 1), at Y 0 with (-1, 0).
        int start = node.X == 0 ? 2 : node.Y == 0 ? 1 : 0;
        int end = start + NumTestedNeighbours;
        int i = start;
        while (i < end && OccupiedNode(node.X + neighbours[i].X, node.Y + neighbours[i].Y, reg.AgentID, 0))
            i++;
        // If all ten tested places are taken, i equals end and the entry after them is used
        // untested.
        return GridNodeToWorldPos(node + neighbours[i]);
    }

    /// <summary>Lists the free places on a ring around the target. Search range 0 means the agent's own range.</summary>
    public void FindNodesAtRange(SimMercAgentRegisters sreg, SimMercAgentRegisters treg, int searchRange)
    {
        var range = sreg.GetRangeFor(treg);
        // One ring step stands for 100 world units: a range of 300 gives ring 3.
        int ring = ((searchRange == 0 ? range : (FInt)searchRange) / 100).IntValue;
        CollectRing(WorldPosToGridNode(treg.GetPosition()), ring);
        // The limit comes from the agent's real range even when searchRange sets the ring, so a
        // ring too far out yields no places.
        var limit = range + sreg.RangeThreshold;
        limit *= limit;
        nodeDistances.Clear();
        CollectFreeNodes(sreg, treg, GetAgentSize(sreg), limit);
        // A second pass with size 0 gives a large agent a chance where its full size fits nowhere.
        if (nodeDistances.Count == 0)
            CollectFreeNodes(sreg, treg, 0, limit);
    }

    /// <summary>
    /// Keeps the border of a square only: ring 3 takes 49 - 25 = 24 nodes, and ring 0 the centre
    /// alone.
    /// </summary>
    private void CollectRing(IntVector2 center, int ring)
    {
        searchPositions.Clear();
        for (int x = -ring; x <= ring; x++)
        {
            for (int y = -ring; y <= ring; y++)
            {
                if (Math.Abs(x) == ring || Math.Abs(y) == ring)
                    searchPositions.Add(center + new IntVector2(x, y));
            }
        }
    }

    private void CollectFreeNodes(SimMercAgentRegisters sreg, SimMercAgentRegisters treg, int agentSize, FInt limit)
    {
        foreach (var node in searchPositions)
        {
            if (OccupiedNode(node.X, node.Y, sreg.AgentID, agentSize, sreg.CombatTargetID))
                continue;
            var place = GridNodeToWorldPos(node);
            // Two distances are in play: the one to the target decides whether a place counts, the
            // one to the searcher is stored for sorting.
            if (FIntVector2.DistanceSquared(treg.GetPosition(), place) < limit)
                nodeDistances.Add(new(place, FIntVector2.DistanceSquared(sreg.GetPosition(), place)));
        }
    }

    public FIntVector2 SearchForUnoccupiedAtRangeSimple(SimMercAgentRegisters sreg, SimMercAgentRegisters treg,
        int searchRange)
    {
        FindNodesAtRange(sreg, treg, searchRange);
        SimSort.Sort(nodeDistances, new Nearest());
        return FindPlaceInSight(sreg, treg, 0, nodeDistances.Count);
    }

    /// <summary>
    /// Prefers the places farthest from the agent, which lie beyond the target when it stands well
    /// outside the ring.
    /// </summary>
    public FIntVector2 SearchForUnoccupiedAtRangeFarthest(SimMercAgentRegisters sreg, SimMercAgentRegisters treg,
        int searchRange)
    {
        FindNodesAtRange(sreg, treg, searchRange);
        SimSort.Sort(nodeDistances, new Farthest());
        return FindPlaceInSight(sreg, treg, 0, nodeDistances.Count);
    }

    /// <summary>Skips the nearest quarter and the farthest third: what is left lies beside the target.</summary>
    public FIntVector2 SearchForUnoccupiedAtRangeSide(SimMercAgentRegisters sreg, SimMercAgentRegisters treg,
        int searchRange)
    {
        FindNodesAtRange(sreg, treg, searchRange);
        SimSort.Sort(nodeDistances, new Nearest());
        int count = nodeDistances.Count;
        // With 12 places this tries indexes 3 to 7; with 3 places it tries 0 and 1.
        return FindPlaceInSight(sreg, treg, count / 4, count - count / 3);
    }

    /// <summary>
    /// Tries places from start up to but not including end. If none has a clear line, a search from
    /// index 0 settles for the first place, while one that starts later or has no places returns
    /// the agent's own position.
    /// </summary>
    private FIntVector2 FindPlaceInSight(SimMercAgentRegisters sreg, SimMercAgentRegisters treg, int start, int end)
    {
        for (int i = start; i < end; i++)
        {
            var place = nodeDistances[i].Node;
            if (!sreg.Collision.FindCollisionSimple(sreg, treg.GetPosition(), place, SimCollisionFlags.NONE))
                return place;
        }
        return start == 0 && end > 0 ? nodeDistances[0].Node : sreg.GetPosition();
    }

    public readonly struct NodeDistance(FIntVector2 node, FInt dist)
    {
        public readonly FIntVector2 Node = node;

        /// <summary>Squared.</summary>
        public readonly FInt Dist = dist;
    }

    private readonly struct Nearest : IComparer<NodeDistance>
    {
        public int Compare(NodeDistance a, NodeDistance b) => a.Dist.CompareTo(b.Dist);
    }

    private readonly struct Farthest : IComparer<NodeDistance>
    {
        /// <summary>
        /// The operands are swapped, which puts the largest distance first.
        /// </summary>
        public int Compare(NodeDistance a, NodeDistance b) => b.Dist.CompareTo(a.Dist);
    }
}
