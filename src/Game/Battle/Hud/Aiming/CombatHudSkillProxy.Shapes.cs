/*
 * Turns a skill's pattern and aim into a place on the ground and a set of covered actors. Place
 * moves the shape and picks the single target; UpdateHighlights tests actors against that
 * position, so it has to run second in a frame. Endangers puts a bare point to the same geometric
 * test. Pattern sizes are in simulation units and go through ToWorld before they are compared with
 * positions.
 */
using System.Numerics;
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimSkillData;
using static Brask.Simulation.SimSkillPatternData;

namespace Brask.Sarvik.UI;

// Where each pattern lies and whom it covers.
public sealed partial class CombatHudSkillProxy
{
    private const float ToWorld = EngineSimMathUtils.SIM_TO_WORLD;
    private const float Cos45 = 0.70710677f;

    private readonly List<CombatActor> covered = [];
    private CombatActor? singleTarget;

    private bool IsCenteredOnCaster => _skillProxy.SkillData.CastStyle is CastStyles.NONE or CastStyles.SELF or CastStyles.PERSISTENT_MOVEMENT;
    private Vector3 AimPoint => _skillProxy.BasePosition + _skillProxy.LocalPosition;

    /// <summary>
    /// An aim right at the caster has no direction, and normalising a zero vector would give NaN,
    /// so the caster's facing is used.
    /// </summary>
    private Vector3 AimDirection =>
        _skillProxy.LocalPosition == Vector3.Zero ? _skillProxy.Actor.Transform.Forward : Vector3.Normalize(_skillProxy.LocalPosition);

    private void Place(AimShape shape, SimSkillPatternData pattern)
    {
        singleTarget = pattern.ProxyPattern == PatternTypes.SINGLE ? FindTargetNearestToAim() : null;
        // A line's quad starts at its origin and runs forward, so LINEAR_RANGE steps back half its
        // length to centre on the aim: 4 units long and aimed 6 ahead, it runs from 4 to 8.
        var position = pattern.ProxyPattern switch
        {
            PatternTypes.SINGLE => singleTarget?.Transform.WorldPosition ?? AimPoint,
            PatternTypes.LINEAR_RANGE => AimPoint - AimDirection * (pattern.Length * ToWorld / 2),
            PatternTypes.RADIAL when !IsCenteredOnCaster => AimPoint,
            _ => _skillProxy.BasePosition,
        };
        shape.Place(position, AimDirection);
        _skillProxy.RangeGob?.Place(_skillProxy.BasePosition, Vector3.UnitZ);
    }

    private bool IsTarget(SimAgent agent) => agent.Registers.Active && _skillProxy.Actor.Agent is { } own && IsValidSkillTarget(own, agent);

    /// <summary>
    /// On equal distances the first actor found stays. With null, Place falls back to the aim point
    /// and no actor counts as covered.
    /// </summary>
    private CombatActor? FindTargetNearestToAim()
    {
        CombatActor? nearest = null;
        float shortest = float.MaxValue;
        foreach (var (agent, actor) in CombatActorManager.Instance!.Actors)
        {
            float distance = Vector3.Distance(actor.Transform.WorldPosition, AimPoint);
            if (distance < shortest && actor.MercReg != null && IsTarget(agent))
                (nearest, shortest) = (actor, distance);
        }

        return nearest;
    }

    /// <summary>Whether an announced blow against opponents will land there.</summary>
    public bool Endangers(Vector3 place, float radius) =>
        _active && Shape is { Object.Active: true } shape && _skillProxy is { SkillData.AutoTargetType: SimPropertyEffectData.TargetTypes.ENEMY, SkillPatternData: { } pattern }
        && pattern.ProxyPattern != PatternTypes.SINGLE && Covers(shape.Transform.WorldPosition, pattern, place, radius);

    private bool Covers(Vector3 origin, SimSkillPatternData pattern, CombatActor actor, float radius) => pattern.ProxyPattern switch
    {
        PatternTypes.SINGLE => actor == singleTarget,
        PatternTypes.LINEAR or PatternTypes.LINEAR_RANGE => Covers(origin, pattern, actor.AgentPosVector3, radius),
        _ => Covers(origin, pattern, actor.Transform.WorldPosition, radius),
    };

    /// <summary>
    /// The gap is measured to the edge of the body, but the cone's 45 degrees to either side are
    /// tested at its centre: 3 ahead and 2 aside passes (3 against 2.55), 2 ahead and 3 aside
    /// fails. Width reaches from a line's axis to one side, as in SetSize.
    /// </summary>
    private bool Covers(Vector3 origin, SimSkillPatternData pattern, Vector3 place, float radius)
    {
        var offset = place - origin;
        float gap = offset.Length() - radius, along = Vector3.Dot(AimDirection, offset), reach = pattern.Length * ToWorld;
        return pattern.ProxyPattern switch
        {
            PatternTypes.CONE => gap < reach && along > 0 && along >= Cos45 * offset.Length(),
            PatternTypes.RADIAL => !pattern.PerformRangeCheck || gap < reach,
            _ => gap <= reach && along > 0 && (offset - AimDirection * along).Length() - radius < pattern.Width * ToWorld,
        };
    }

    private void UpdateHighlights(AimShape shape, SimSkillPatternData pattern)
    {
        covered.Clear();
        foreach (var (agent, actor) in CombatActorManager.Instance!.Actors)
            if (IsTarget(agent) && Covers(shape.Transform.WorldPosition, pattern, actor, agent.Registers.Radius.ToFloat() * ToWorld))
                covered.Add(actor);

        // Only differences from the previous list start or stop a highlight, so the old list must
        // be compared before it is overwritten. An actor in it may have been destroyed since.
        var highlighted = _skillProxy.TargetList;
        foreach (var actor in highlighted)
            if (!covered.Contains(actor))
                actor.Live()?.StopHighlight();
        foreach (var actor in covered)
            if (!highlighted.Contains(actor))
                actor.StartHighlight();
        highlighted.Clear();
        highlighted.AddRange(covered);
    }

    private void StopHighlights()
    {
        foreach (var actor in _skillProxy.TargetList)
            actor.Live()?.StopHighlight();
        _skillProxy.TargetList.Clear();
    }
}
