/*
 * Rechecks every frame whether the unit given to `Init` is covered, and recolours the ring when
 * the answer changes. An escorted unit needs a teammate within `Size`, or must face the leader
 * during auto-move; a defended one must have no enemy in striking range. Distances are measured
 * from this object's own transform.
 */
using System.Numerics;
using Brask.Simulation;
using Brask.Simulation.Dungeon;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Colours the ring around an escorted or defended unit by whether the unit is covered.</summary>
public sealed class CombatRangeIndicator : Component
{
    public Particles? IndicatorImage;
    public Color ColorInRange = Color.White;
    public Color ColorOutOnRange = Color.White;

    public string? EscortType { get; private set; }

    /// <summary>The escort radius in world units.</summary>
    public float Size { get; private set; }

    public bool InRange { get; private set; }
    public CombatActor? Actor { get; private set; }

    public void Init(CombatActor actor, float size, string? escortType)
    {
        Actor = actor;
        Size = size;
        EscortType = escortType;
        // Only the drawn ring has a minimum: a size of 0.5 is drawn at scale 1, while `HasCompany`
        // still tests 0.5.
        Transform.LocalScale = new Vector3(Math.Max(1, size));
        // A defended unit starts as covered without a test; the next `OnFrame` makes the first
        // one.
        ToggleColor(escortType == SimDungeon.ESCORT_TYPE_DEFEND || IsCovered());
    }

    public void ToggleColor(bool inRange)
    {
        if (inRange != InRange)
            IndicatorImage?.Color = inRange ? ColorInRange : ColorOutOnRange;
        InRange = inRange;
    }

    protected override void OnFrame() => ToggleColor(IsCovered());

    /// <summary>
    /// Without an actor, its registers or a manager, the unit counts as uncovered, as it does for
    /// any other escort type.
    /// </summary>
    private bool IsCovered() => Actor?.MercReg is { } unit && CombatActorManager.Instance is { } manager && EscortType switch
    {
        SimDungeon.ESCORT_TYPE_ESCORT or SimDungeon.ESCORT_TYPE_ROLLING => HasCompany(manager, unit) || FollowsLeader(manager, unit),
        SimDungeon.ESCORT_TYPE_DEFEND => !IsThreatened(manager, unit),
        _ => false,
    };

    private bool HasCompany(CombatActorManager manager, SimMercAgentRegisters unit)
    {
        foreach (var (agent, other) in manager.Actors)
            if (other != Actor && agent.Registers.Team == unit.Team && DistanceTo(other) <= Size)
                return true;
        return false;
    }

    /// <summary>
    /// A positive dot product means the unit faces less than 90 degrees away from the leader. With
    /// the leader at offset (300, 400), the direction is (0.6, 0.8): facing (1, 0) gives 0.6 and
    /// passes, (-1, 0) gives -0.6 and fails.
    /// </summary>
    private static bool FollowsLeader(CombatActorManager manager, SimMercAgentRegisters unit)
    {
        if (!unit.Sim.IsAutoMove || manager.LeaderActor?.MercReg is not { } leader)
            return false;
        var toLeader = leader.GetPosition() - unit.GetPosition();
        toLeader.Normalize();
        return FIntVector2.Dot(toLeader, unit.Facing) > FInt.ZeroF;
    }

    /// <summary>
    /// Each enemy's own range against this unit decides, scaled to world units: 350 becomes 3.5. `1
    /// - unit.Team` pairs team 0 with team 1.
    /// </summary>
    private bool IsThreatened(CombatActorManager manager, SimMercAgentRegisters unit)
    {
        foreach (var other in manager.Actors.Values)
            if (other.MercReg is { } enemy && enemy.Team == 1 - unit.Team
                && DistanceTo(other) <= enemy.GetRangeFor(unit).ToFloat() * EngineSimMathUtils.SIM_TO_WORLD)
                return true;
        return false;
    }

    private float DistanceTo(CombatActor other) => Vector3.Distance(other.Transform.WorldPosition, Transform.WorldPosition);
}
