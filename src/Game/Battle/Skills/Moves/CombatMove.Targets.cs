/*
 * Chooses whom a move hits. When a move starts, Aim collects the pending orders for the attacker
 * and its target, fills the move's target list from the first of them and falls back to a point
 * ahead if nobody is found. While the move plays, OnSimEvent takes later orders and rebuilds the
 * list from orderTargets, which keeps agent ids per property effect. BuildMoveTargetData may
 * destroy the move, so Aim checks Playing before it goes on.
 */
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

// Pointing the move at the targets of the simulation's pending property effects, its "orders".
public sealed partial record CombatMove
{
    private const int DefaultProjectileTicks = 5;

    private readonly List<SimConfig_PropertyEffect> orders = [];

    /// <summary>Agent ids by property-effect id.</summary>
    private readonly Dictionary<string, List<int>> orderTargets = [];

    /// <summary>The property effects of the skill; null until the skill's first use.</summary>
    private List<string>? validPropertyEffects;

    public void OnSimEvent(SimEvent e)
    {
        // Once orders were found at the start, only their property effects may change the targets;
        // if none were found, any order from this unit is accepted.
        if (!Playing || e is not { EventType: SimEventTypes.PROPERTY_EFFECT_TARGETS_UPDATED, Arg: SimConfig_PropertyEffect order }
            || order.Source is not { } source || source.AgentID != actor?.Agent?.AgentID
            || (orders.Count > 0 && !OrdersContainsPropertyID(order.PropertyEffectID)))
            return;
        PopulateOrderTargetList(order);
        BuildMoveTargetDataFromOrder();
    }

    public void PopulateSkillEffectData(SimEvent.SkillInfo? info)
    {
        // Looked up until a list is found and then kept, so later calls with another skill change
        // nothing.
        if (validPropertyEffects == null && info?.skillID is { } skillId)
            validPropertyEffects = CurrentBattle.Sim?.GameDataProvider.GetSkillData(skillId)?.PropEffectID;
    }

    public bool OrdersContainsPropertyID(string id) => orders.Exists(order => order.PropertyEffectID == id);

    /// <summary>Takes the newest order of each of the skill's property effects, or else the newest of any.</summary>
    public void PopulateOrders(int sourceId, int targetId)
    {
        orders.Clear();
        orderTargets.Clear();
        if (CurrentBattle.Sim?.AgentController is not { } agents)
            return;
        // While the effect ids are still null this loop does nothing, and the search below, which
        // names no effect, decides alone.
        foreach (string id in validPropertyEffects ?? [])
            AddOrder(agents.FindPropertyEffectOrder(sourceId, targetId, id, allowNullTarget: true));
        if (orders.Count == 0)
            AddOrder(agents.FindPropertyEffectOrder(sourceId, targetId, null, allowNullTarget: false));
    }

    /// <summary>Lists those targets of an order that are within the unit's reach.</summary>
    public void PopulateOrderTargetList(SimConfig_PropertyEffect order)
    {
        // A new list replaces the earlier one for this effect, so repeated updates do not pile up
        // old ids.
        var ids = orderTargets[order.PropertyEffectID] = [];
        foreach (int id in order.SecondaryTargetIDs.Prepend(order.TargetConfig.AgentID))
            if (!ids.Contains(id) && IsInReach(id))
                ids.Add(id);
    }

    /// <summary>Gives the move its hit targets and its proxy target, or drops it if it has neither.</summary>
    public void BuildMoveTargetData(CombatActor source, SimConfig_PropertyEffect? order)
    {
        if (ActiveMove is not { } move)
            return;
        move.targetList.Clear();
        // The pending damage event is consulted only if there is no order or its target has no
        // actor.
        bool hasPrimary = (order != null && AddTarget(move, order.TargetConfig.AgentID))
            || (source.GetPendingDamageEvent() is { } damage && AddTarget(move, damage.targetAgentID));

        var proxy = isSkill && sourceSkill != null ? sourceSkill.MoveTarget?.Object : source.TargetMarker;
        if (proxy.Live() != null)
        {
            move.proxyTarget = new(proxy);
        }
        else if (!hasPrimary)
        {
            DestroyMove();
            return;
        }
        // Secondary ids are added without the reach test that orderTargets applies; those without
        // an actor are skipped.
        foreach (int id in order?.SecondaryTargetIDs ?? [])
            AddTarget(move, id);
    }

    public void BuildMoveTargetDataFromOrder()
    {
        if (ActiveMove is not { } move)
            return;
        move.targetList.Clear();
        // An id listed under two effects is added once: lists of 3, 5 and 5, 7 give 3, 5, 7.
        foreach (int id in orderTargets.Values.SelectMany(ids => ids).Distinct())
            AddTarget(move, id);
    }

    /// <summary>Aims a move without targets straight ahead.</summary>
    public void DefaultProjectileTarget(Move move)
    {
        if (actor?.AttackTarget.Live() is not { } ahead)
            return;
        actor.PlaceAttackTarget();
        move.SetTargets([new(ahead)]);
    }

    private static bool AddTarget(Move move, int agentId)
    {
        var target = CurrentBattle.FindActor(agentId);
        if (target != null)
            move.targetList.Add(new(target.Object));
        return target != null;
    }

    /// <returns>False if the move has nothing to aim at and was dropped.</returns>
    private bool Aim(Move move, CombatActor source)
    {
        PopulateOrders(source.Agent?.AgentID ?? 0, source.AgentAttackTargetID);
        var order = orders.FirstOrDefault();
        BuildMoveTargetData(source, order);
        if (!Playing)
            return false;

        // Taken before the fallback adds its target, so a move aimed straight ahead still gets
        // custom info: without an order that means 5 ticks and the impact allowed.
        bool hasTargets = move.targetList.Count > 0;
        if (!hasTargets)
            DefaultProjectileTarget(move);
        if (order != null || !hasTargets)
        {
            move.SetCustomInfo(new FXQuannCustomInfo
            {
                ProjectileTime = order?.ProjectileTick ?? DefaultProjectileTicks,
                TeamId = source.Agent?.Registers.Team ?? 0,
                DontPlayImpact = order != null && (DontPlayImpactAtProxy || order is { IsSkill: false, Target: null }),
            });
        }
        return true;
    }

    private void AddOrder(SimConfig_PropertyEffect? order)
    {
        if (order == null)
            return;
        orders.Add(order);
        PopulateOrderTargetList(order);
    }

    private bool IsInReach(int agentId)
    {
        // A unit or target without registers counts as out of reach.
        if (actor?.MercReg is not { } unit || unit.Sim.AgentController.GetMercAgentRegFromID(agentId) is not { } target)
            return false;
        var range = unit.GetRangeFor(target) + unit.RangeThreshold;
        // Comparing squares avoids a root, and the edge itself is in reach: a range of 5 with
        // offsets 3 and 4 gives 25 <= 25.
        return FIntVector2.DistanceSquared(unit.GetPosition(), target.GetPosition()) <= range * range;
    }
}
