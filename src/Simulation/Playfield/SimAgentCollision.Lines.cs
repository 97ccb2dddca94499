/*
 * Finds what a move crosses in two stages: it gathers candidate lines, then intersects each with
 * the move. FindCollisions first derives direction, length and lengthened end point in the shared
 * collisionArgs, then adds walls, then gates if the flags ask for them. The caller must have
 * filled source, target and radius beforehand. Both lists are fields reused by each search, so
 * hits must be consumed before the next one starts.
 */
namespace Brask.Simulation;

// Collects the walls and gates near a move, and tests which of them it crosses.
public sealed partial class SimAgentCollision
{
    private const int LineCapacity = 32;
    private const int HitCapacity = 8;
    private const int MinQuerySize = 125;

    /// <summary>
    /// One of these is enough to bring gates into the search. The two IGNORE flags aren't among
    /// them, because they only filter gates already being considered.
    /// </summary>
    private const SimCollisionFlags GateFlags = SimCollisionFlags.FORCE_TWO_WAY_GATE_CHECK
        | SimCollisionFlags.MOVEMENT_DEST | SimCollisionFlags.COLLIDE_GATE | SimCollisionFlags.TRIGGER_GATE;

    private List<SimRuntimeCollisionLine> allCollisionLines = new(LineCapacity);
    private List<SimBoundsCollisionInfo> allCollisionsCache = new(HitCapacity);

    /// <summary>The list is refilled by the next call.</summary>
    private List<SimBoundsCollisionInfo> FindCollisions(
        SimAgentRegisters registers, SimDungeonRoom room, List<SimGate> gates, bool earlyOut, SimCollisionFlags flags)
    {
        // Must come first: the lines below read the collisionTargetPos that it computes.
        SetMovement();
        FIntVector2 source = collisionArgs.sourcePos, target = collisionArgs.collisionTargetPos;
        var moveBox = FIntRectAbs.Create(source, target);

        allCollisionLines.Clear();
        // Without a tree the polygon's walls are all tested and collision objects are left out,
        // since only tree entries lead to them.
        if (room.Playfield.collisionTree != null)
            AddWallsOfTree(room.Playfield, moveBox);
        else
            AddAllWalls(room.Playfield.FieldVerticies);
        // Gates follow the walls, so a wall wins when both are hit at the same distance.
        if ((flags & GateFlags) != 0)
            AddGates(registers.Team, gates, moveBox, flags);

        allCollisionsCache.Clear();
        foreach (var line in allCollisionLines)
        {
            if (!SimMath.LineIntersection(source, target, line.v0, line.v1, out var position))
                continue;
            allCollisionsCache.Add(new(line, position));
            // The single hit is the first in list order, which needn't be the closest. That is
            // enough to tell whether anything is in the way.
            if (earlyOut)
                break;
        }

        return allCollisionsCache;
    }

    private void SetMovement()
    {
        ref var args = ref collisionArgs;
        var movement = args.targetPos - args.sourcePos;
        args.movementLength = movement.Magnitude;
        args.movementVectorExhausted = false;
        movement.Normalize(args.movementLength);
        args.movementVectorNorm = movement;
        // The tested line is longer than the move by the radius, so the agent's edge is stopped
        // and not its centre. A move of 300 with radius 50 is tested over 350.
        args.collisionTargetPos = args.sourcePos + movement * (args.collisionRadius + args.movementLength);
    }

    private void AddWallsOfTree(PlayfieldConfig playfield, FIntRectAbs moveBox)
    {
        var bounds = CalculateMoveBounds(collisionArgs.sourcePos, collisionArgs.targetPos, MinQuerySize);
        foreach (var entry in playfield.GetCollisionForBounds(bounds))
        {
            // Entries of switched-off objects stay in the tree and are dropped here, so a door can
            // open without rebuilding it.
            if (FindPolygon(playfield, entry.objectId) is not { } vertices || entry.vert0 >= vertices.Count)
                continue;
            var vertex = vertices[entry.vert0];
            if (vertex.RuntimeCollisionLine is { } line && SimMath.TestRectAABB(vertex.Bounds, moveBox))
                allCollisionLines.Add(line);
        }
    }

    /// <summary>
    /// Objects count from 1, so number 3 is at list index 2. A number past the end or an inactive
    /// object gives null.
    /// </summary>
    private static List<FieldVertexConfig>? FindPolygon(PlayfieldConfig playfield, int objectId)
    {
        if (objectId == 0)
            return playfield.FieldVerticies;
        return objectId <= playfield.CollisionObjects.Count && playfield.CollisionObjects[objectId - 1] is { Active: true } wall
            ? wall.Vertices
            : null;
    }

    private void AddAllWalls(List<FieldVertexConfig> vertices)
    {
        foreach (var vertex in vertices)
        {
            if (vertex.RuntimeCollisionLine is { } line)
                allCollisionLines.Add(line);
        }
    }

    private void AddGates(int team, List<SimGate> gates, FIntRectAbs moveBox, SimCollisionFlags flags)
    {
        for (int i = 0; i < gates.Count; i++)
        {
            var gate = gates[i];
            if (IsIgnored(gate.Config, team, flags) || !SimMath.TestRectAABB(gate.Bounds, moveBox))
                continue;

            // Leads from a hit back to its gate. It must be set on each search, because the
            // position holds only for the list passed in.
            gate.RuntimeCollisionLine.activeIndex = i;
            allCollisionLines.Add(gate.RuntimeCollisionLine);
            if ((flags & SimCollisionFlags.FORCE_TWO_WAY_GATE_CHECK) == 0)
                continue;
            // Both lines carry the same position, so a hit on either finds the same gate.
            gate.TwoWayRuntimeCollisionLine.activeIndex = i;
            allCollisionLines.Add(gate.TwoWayRuntimeCollisionLine);
        }
    }

    private static bool IsIgnored(GateConfig gate, int team, SimCollisionFlags flags)
    {
        if ((flags & SimCollisionFlags.IGNORE_ALLOW_SIGHT_COLLISIONS) != 0 && gate.AllowSight)
            return true;

        // Applies to the party alone, and only to a gate whose schedule value is its own number.
        return (flags & SimCollisionFlags.IGNORE_SELF_TRIGGERED_GATES) != 0
            && team == SimAgentController.PLAYER_TEAM
            && gate.Schedule == SimDungeon.SCHEDULE_GATE
            && gate.ScheduleValue == gate.Index;
    }

    /// <summary>The box of both points in whole units, widened to the smallest size that a query may have.</summary>
    private static SimRectInt CalculateMoveBounds(FIntVector2 source, FIntVector2 target, int minSize)
    {
        (int x, int w) = CalculateMoveRange(source.X, target.X, minSize);
        (int y, int h) = CalculateMoveRange(source.Y, target.Y, minSize);
        return new(x, y, w, h);
    }

    /// <summary>
    /// Orders the ends, moves them outward by one according to their raw values, then pads a short
    /// range on both sides. With ends 10 and 51 and a minimum of 125, the size is 41, the margin
    /// 42, and the result starts at -32 with size 125. The halved shortfall rounds down.
    /// </summary>
    private static (int Low, int Size) CalculateMoveRange(FInt source, FInt target, int minSize)
    {
        bool targetIsLow = target.IntValue < source.IntValue;
        FInt low = targetIsLow ? target : source, high = targetIsLow ? source : target;
        int lo = low.IntValue - (low.RawValue <= -2 ? 1 : 0);
        int hi = high.IntValue + (high.RawValue >= 1 ? 1 : 0);
        int size = hi - lo;
        if (size >= minSize)
            return (lo, size);

        int margin = (minSize - size) / 2;
        return (lo - margin, size + 2 * margin);
    }
}
