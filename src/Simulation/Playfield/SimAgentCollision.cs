namespace Brask.Simulation;

/// <summary>Clips one agent's moves against walls and gates, and tells whether a wall lies between two points.</summary>
public sealed partial class SimAgentCollision
{
    private const SimCollisionFlags SlidingFlags = SimCollisionFlags.MOVEMENT_DEST | SimCollisionFlags.COLLIDE_GATE;

    // Below this dot product of unit vectors a move runs into the wall too straight to slide along it.
    private const int MinSlideDotRaw = 100;

    private static readonly FInt MaxTravel = FInt.CreateUseMultiple(99999);

    private CollisionArgs collisionArgs;

    /// <summary>Number of the playfield's collision object that this agent embodies; 0 for none.</summary>
    public int AttachedCollisionObject { get; set; }

    /// <summary>Where the agent ends up. May trigger gates, and reports what the leader runs into.</summary>
    public FIntVector2 ClampPositionToCollisionBounds(
        SimAgentRegisters registers, FIntVector2 source, FIntVector2 target, FInt radius, SimCollisionFlags flags)
    {
        SetCollisionArgs(source, target, radius, flags);
        if (registers.Sim.Dungeon.ActiveRoom is not { Playfield.FieldVerticies.Count: > 0 } room)
            return target;

        var gates = room.GetValidGates(registers.Team);
        bool collided = false, hitGate = false;
        for (; collisionArgs.iteration < collisionArgs.maxIterations; collisionArgs.iteration++)
        {
            var hits = FindCollisions(registers, room, gates, false, flags);
            if (hits.Count > 0 && PassTriggerGate(registers, room, gates, hits, flags) is { } hit)
            {
                StopAt(hit);
                collided = true;
                hitGate = hit.line.IsGate;
            }

            if (collisionArgs.movementVectorExhausted || hits.Count == 0)
                break;
        }

        if (collided && (flags & SlidingFlags) != 0 && registers is SimMercAgentRegisters { AIType: AITypes.LEADER })
            ReportLeaderCollision(registers, hitGate);
        return collisionArgs.result;
    }

    /// <summary>Whether a wall or a blocking gate lies between the two points.</summary>
    public bool FindCollisionSimple(
        SimMercAgentRegisters registers, FIntVector2 source, FIntVector2 target, SimCollisionFlags flags)
    {
        if (registers.Sim.Dungeon.ActiveRoom is not { Playfield.FieldVerticies.Count: > 0 } room)
            return false;

        SetCollisionArgs(source, target, FInt.ZeroF, SimCollisionFlags.NONE);
        var gates = room.GetValidGates(registers.Team);
        var hits = FindCollisions(registers, room, gates, true, flags | SimCollisionFlags.MOVEMENT_DEST);
        return hits.Count > 0 && !IsTriggerGate(hits[FindClosest(source, hits)], gates);
    }

    /// <summary>Raises or clears the walls of the object that this agent embodies.</summary>
    public void SetAttachedCollisionObjectActive(SimSystem sim, bool active)
    {
        if (AttachedCollisionObject != 0
            && sim.Dungeon.ActiveRoom?.Playfield.CollisionObjects is { } objects
            && AttachedCollisionObject <= objects.Count)
        {
            objects[AttachedCollisionObject - 1].Active = active;
        }
    }

    public void RestoreAgentCollision()
    {
        allCollisionLines = new(LineCapacity);
        allCollisionsCache = new(HitCapacity);
        collisionArgs = default;
    }

    private void SetCollisionArgs(FIntVector2 source, FIntVector2 target, FInt radius, SimCollisionFlags flags)
    {
        collisionArgs.Clear();
        collisionArgs.sourcePos = source;
        collisionArgs.targetPos = target;
        collisionArgs.result = target;
        collisionArgs.collisionRadius = radius;
        collisionArgs.intersectionPlaneIdx = -1;
        collisionArgs.maxIterations = (flags & SlidingFlags) != 0 ? 2 : 1;
    }

    /// <summary>
    /// The hit that stops the agent. A gate that waits to be triggered doesn't: the party triggers it and goes on.
    /// </summary>
    private SimBoundsCollisionInfo? PassTriggerGate(
        SimAgentRegisters registers,
        SimDungeonRoom room,
        List<SimGate> gates,
        List<SimBoundsCollisionInfo> hits,
        SimCollisionFlags flags)
    {
        int closest = FindClosest(collisionArgs.sourcePos, hits);
        var hit = hits[closest];
        if (!IsTriggerGate(hit, gates))
            return hit;

        hits.RemoveAt(closest);
        if ((flags & SimCollisionFlags.TRIGGER_GATE) != 0 && registers.Team == SimAgentController.PLAYER_TEAM)
            room.TriggerGate(gates[hit.line.activeIndex]);
        return hits.Count > 0 ? hits[FindClosest(collisionArgs.sourcePos, hits)] : null;
    }

    private void StopAt(SimBoundsCollisionInfo hit)
    {
        collisionArgs.intersectionPos = hit.intersectionPos;
        collisionArgs.edgeStart = hit.line.v0;
        collisionArgs.edgeEnd = hit.line.v1;
        collisionArgs.intersectionPlaneIdx = hit.line.index;
        ResolveCollision();
    }

    /// <summary>Goes as far as the wall lets the agent, then turns the rest of the move along the wall.</summary>
    private void ResolveCollision()
    {
        ref var args = ref collisionArgs;
        var travel = SimMath.Clamp(
            FIntVector2.Distance(args.intersectionPos, args.sourcePos) - args.collisionRadius, FInt.ZeroF, MaxTravel);
        var remaining = args.movementLength;
        if (travel > FInt.ZeroF)
        {
            args.sourcePos += args.movementVectorNorm * travel;
            remaining -= travel;
        }

        if (args.iteration + 1 != args.maxIterations && remaining > FInt.ZeroF)
        {
            var edge = args.edgeEnd - args.edgeStart;
            edge.Normalize();
            var along = FIntVector2.Dot(args.movementVectorNorm, edge);
            if (SimMath.Abs(along).RawValue >= MinSlideDotRaw)
            {
                args.targetPos = args.sourcePos + edge * remaining * along;
                args.result = args.targetPos;
                return;
            }
        }

        args.movementVectorExhausted = true;
        args.result = args.sourcePos;
    }

    private void ReportLeaderCollision(SimAgentRegisters registers, bool hitGate)
    {
        var sim = registers.Sim;
        var info = sim.EventPool.GetLeaderCollisionInfoArg().Init(collisionArgs.intersectionPlaneIdx, hitGate);
        var agent = sim.GetAgentFromID(registers.AgentID);
        sim.EventManager.Post(sim.EventPool.GetEvent(agent, SimEventTypes.COLLISION_HIT_BY_LEADER, info));
    }

    private static bool IsTriggerGate(SimBoundsCollisionInfo hit, List<SimGate> gates) =>
        hit.line.IsGate && gates[hit.line.activeIndex].WorldState.State == SimDungeon.GATE_TRIGGER;

    /// <summary>Among equal distances the earliest hit wins.</summary>
    private static int FindClosest(FIntVector2 source, List<SimBoundsCollisionInfo> hits)
    {
        int closest = 0;
        var closestDistance = FIntVector2.DistanceSquared(source, hits[0].intersectionPos);
        for (int i = 1; i < hits.Count; i++)
        {
            var distance = FIntVector2.DistanceSquared(source, hits[i].intersectionPos);
            if (distance >= closestDistance)
                continue;
            closest = i;
            closestDistance = distance;
        }

        return closest;
    }
}
