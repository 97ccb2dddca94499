/*
 * Marks actors in the view: icons over bosses, elites and objectives, a reticle under the leader's
 * target, and arrows from the leader towards enemies. InitIndicators has to run first, as it
 * creates worldPool and loads the reticles. AssignIndicators then equips an actor with bar and
 * markers, and the Update methods move or hide the indicators and release those whose actor is
 * gone. Icons come from HealthBarPool and arrows from worldPool, and each must go back to the pool
 * it came from. The boss icons also depend on the health bars, whose state decides whether and
 * where they are shown.
 */
using System.Numerics;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Brask.Simulation.Dungeon;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

// The markers over bosses and objectives, the reticle under the leader's target, and the arrows that point at enemies.
public sealed partial class CombatHudController
{
    public SceneObject BossMarkerContainer = null!;
    public SceneObject BossMarkerTemplate = null!;
    public SceneObject EliteMarkerTemplate = null!;
    public SceneObject ObjectiveMarkerTemplate = null!;
    public SceneObject EnemyArrowTemplate = null!;

    /// <summary>In metres. Who is nearer is in plain sight, and the arrow would lie on him.</summary>
    private const float MinEnemyArrowDistance = 5;

    // Above the bar, the marker would cover the damage numbers.
    private static readonly Vector2 besideHealthBar = new(-57, 0);

    /// <summary>Holds the arrows and the reticle, which lie in the world and not on the canvas.</summary>
    private InstancePool worldPool = null!;

    /// <summary>The agent id of the target that the reticle marks; 0 for none.</summary>
    private int lastLeaderID;

    /// <summary>
    /// The three dictionaries hold at most one indicator per actor; the assigning methods leave an
    /// existing one alone, so a stale one has to be released before a new one can be given.
    /// </summary>
    public Dictionary<CombatActor, SceneObject> BossMarkers { get; } = [];
    public Dictionary<CombatActor, SceneObject> ObjectiveMarkers { get; } = [];
    public Dictionary<CombatActor, SceneObject> EnemyArrows { get; } = [];
    /// <summary>
    /// The value here is the fallback for the game constant that InitIndicators reads.
    /// </summary>
    public float MaxEnemyArrowDistance { get; private set; } = 10;
    public SceneObject? TargetReticle { get; private set; }
    public SceneObject? PartyTargetReticle { get; private set; }
    public bool TargetReticleEnabled { get; private set; } = true;

    /// <summary>Only for enemies that can be targeted automatically.</summary>
    public void AssignEnemyArrow(CombatActor actor)
    {
        if (actor.Agent is not { Registers.Team: SimAgentController.OPPONENT_TEAM } agent || !agent.CanBeAutoTargetted() || EnemyArrows.ContainsKey(actor))
            return;
        EnemyArrows[actor] = worldPool.Spawn(EnemyArrowTemplate);
        // Hidden until UpdateEnemyArrows has measured the distance to the leader.
        EnemyArrows[actor].Active = false;
    }

    public void AssignBossMarker(CombatActor actor)
    {
        // An elite gets the elite icon even if it also counts as boss-like. The position is only a
        // start, as UpdateBossMarkers moves the icon along with the actor.
        bool isElite = actor.MercReg?.AIType == AITypes.ELITE;
        if ((isElite || actor.MercReg.IsBossLike()) && !BossMarkers.ContainsKey(actor))
            BossMarkers[actor] = SpawnMarker(isElite ? EliteMarkerTemplate : BossMarkerTemplate, actor.GetHealthBarPosition());
    }

    public void AssignObjectiveMarker(CombatActor actor)
    {
        if (actor.MercReg is SimAgentTouchRegisters { InteractableType: SimDungeon.INTERACTABLE_OBJECTIVE } && !ObjectiveMarkers.ContainsKey(actor))
            ObjectiveMarkers[actor] = SpawnMarker(ObjectiveMarkerTemplate, actor.GetHealthCalloutPosition());
    }

    public void ReleaseBossMarker(CombatActor actor) => Release(BossMarkers, actor, HealthBarPool);

    public void ReleaseObjectiveMarker(CombatActor actor) => Release(ObjectiveMarkers, actor, HealthBarPool);

    public void ActivatePartyTargetReticle(bool toggle) => PartyTargetReticle.SafeSetActive(toggle);

    public void ToggleTargetReticle(bool enable) => TargetReticleEnabled = enable;

    /// <summary>
    /// The pool's object hangs under the CombatHudManager and not under this controller, so it has
    /// to be destroyed explicitly.
    /// </summary>
    protected override void OnDestroy() => worldPool.Live()?.Object.Destroy();

    private static void Release(Dictionary<CombatActor, SceneObject> indicators, CombatActor actor, InstancePool pool)
    {
        if (indicators.Remove(actor, out var indicator))
            pool.Despawn(indicator);
    }

    /// <summary>
    /// An actor whose object is merely inactive counts as gone too, so one that was put away loses
    /// its indicators.
    /// </summary>
    private static bool IsGone(CombatActor actor) => actor.Live() is not { Object.Active: true };

    /// <summary>
    /// Gives null if the prefab can't be loaded; the null-conditional steps then do nothing, and
    /// UpdateTargetReticle returns at once.
    /// </summary>
    private static SceneObject? LoadReticle(string name, SceneObject? parent)
    {
        var reticle = UIPrefabsManager.Load(Const.COMBAT_INDICATORS_DIR + name);
        reticle?.Active = false;
        reticle?.SetParent(parent);
        return reticle;
    }

    private void InitIndicators()
    {
        worldPool = new SceneObject("indicators", CombatHudManager.Instance?.Object).Add<InstancePool>();
        TargetReticle = LoadReticle("pf_ui_indicator_target", worldPool.Object);
        // Parented to the target reticle, because UpdateTargetReticle places and scales only that
        // one.
        PartyTargetReticle = LoadReticle("pf_ui_indicator_targetparty", TargetReticle);
        BossHealthBar.Object.Active = false;
        MaxEnemyArrowDistance = Gamedata.Constants.GetFloatConstant("max_enemy_arrow_distance", MaxEnemyArrowDistance);

        HealthBarPool.Add(ReinforcementHealthBarTemplate, 4);
        HealthBarPool.Add(EnemyHealthBarTemplate, 20);
        HealthBarPool.Add(BossMarkerTemplate, 1);
        HealthBarPool.Add(EliteMarkerTemplate, 6);
        HealthBarPool.Add(ObjectiveMarkerTemplate, 6);
        worldPool.Add(EnemyArrowTemplate, 6);
    }

    private void ReleaseIndicators()
    {
        // Hides arrows and reticles together with their parent. The dictionaries are only emptied:
        // nothing is despawned, and a later Release for these actors finds nothing to do.
        worldPool.Object.Active = false;
        BossMarkers.Clear();
        ObjectiveMarkers.Clear();
        EnemyArrows.Clear();
    }

    private void AssignIndicators(CombatActor actor, SimMercAgentRegisters registers)
    {
        // A pooled actor may still have the markers of its last agent.
        ReleaseBossMarker(actor);
        ReleaseObjectiveMarker(actor);
        // Boss-like actors compete for the one boss bar, all others go through AssignHealthBar,
        // which may decide to give none.
        if (registers.IsBossLike())
            AssignBossHealthBar(actor, registers.Health, registers.HealthMax, registers.Team);
        else
            AssignHealthBar(actor, registers.Health, registers.HealthMax, registers.Team);
        AssignBossMarker(actor);
        AssignObjectiveMarker(actor);
    }

    private SceneObject SpawnInto(SceneObject container, SceneObject template)
    {
        var instance = HealthBarPool.Spawn(template);
        instance.SetParent(container);
        // A pooled instance may still have the placement of its last use. The reset follows
        // SetParent because local values are relative to the new parent.
        instance.Transform.LocalPosition = Vector3.Zero;
        instance.Transform.LocalRotation = Quaternion.Identity;
        return instance;
    }

    private SceneObject SpawnMarker(SceneObject template, Vector3 worldPosition)
    {
        var marker = SpawnInto(BossMarkerContainer, template);
        marker.Rect!.Position = SarvikCameraManager.WorldToUIRect(worldPosition);
        return marker;
    }

    private void UpdateTargetReticle()
    {
        if (TargetReticle == null)
            return;
        // Switching the reticle off is treated like having no target: the id becomes 0 and the
        // code below hides it.
        var target = TargetReticleEnabled ? battle.ActorManager.GetLeaderCombatTarget() : null;
        // A target counts only while it is active and has health. A SimAgentTouch that can be
        // targeted automatically gets no reticle.
        int targetId = target?.Agent is { Registers: { Active: true, Health: > 0 } } agent && !(agent is SimAgentTouch && agent.CanBeAutoTargetted())
            ? agent.AgentID
            : 0;
        // The party reticle is set only when the target changes. From 7 to 7 it stays as it is,
        // even if ActivatePartyTargetReticle was called in between; from 7 to 9 it is on if 9 is
        // the team's target; from 7 to 0 it goes off.
        if (targetId != lastLeaderID)
            ActivatePartyTargetReticle(targetId != 0 && Sim.AITargetController.TeamTarget == targetId);
        lastLeaderID = targetId;
        TargetReticle.Active = targetId != 0;
        if (targetId == 0)
            return;
        // An id other than 0 implies that target isn't null.
        TargetReticle.Transform.WorldPosition = target!.Transform.WorldPosition;
        TargetReticle.Transform.LocalScale = new(target.GetReticleScale());
    }

    private void UpdateBossMarkers()
    {
        foreach (var (actor, marker) in BossMarkers)
        {
            if (IsGone(actor))
            {
                // In current .NET, removing an entry leaves a running enumeration of a Dictionary
                // valid, but adding one does not. Nothing called in this loop may add a marker.
                ReleaseBossMarker(actor);
                continue;
            }

            var position = SarvikCameraManager.WorldToUIRect(actor.GetHealthBarPosition());
            if (_activeHealthBars.TryGetValue(actor, out var bar))
            {
                // While the actor has a bar, the icon shows only when that bar is disabled. Beside
                // a floating bar it is shifted by 57 units; the holder of the boss bar keeps the
                // plain position. Without a bar, Active is left as it was.
                marker.Active = _healthBarsVisible && bar.IsDisabled();
                if (bar != BossHealthBar)
                    position += besideHealthBar;
            }
            marker.Rect!.Position = position;
        }
    }

    private void UpdateObjectiveMarkers()
    {
        foreach (var (actor, marker) in ObjectiveMarkers)
        {
            if (IsGone(actor))
                ReleaseObjectiveMarker(actor);
            else
                marker.Rect!.Position = SarvikCameraManager.WorldToUIRect(actor.GetHealthCalloutPosition());
        }
    }

    private void UpdateEnemyArrows()
    {
        // Distances and directions are taken from the leader, so without one the arrows keep their
        // last state.
        if (battle.ActorManager.GetLeaderActor() is not { } leader)
            return;
        bool arrowsVisible = _healthBarsVisible && CombatHudManager.Instance?.HudVisible == true;
        foreach (var (enemy, arrow) in EnemyArrows)
        {
            if (IsGone(enemy))
            {
                Release(EnemyArrows, enemy, worldPool);
                continue;
            }

            float distance = Vector3.Distance(enemy.Transform.WorldPosition, leader.Transform.WorldPosition);
            bool isThreat = distance <= MaxEnemyArrowDistance || enemy.MercReg is { ShootsAtAnyDistance: true };
            // With the default maximum of 10, an enemy at 5 metres or less gets no arrow and one
            // at 8 does. At 12 it gets one only if it shoots at any distance.
            arrow.Active = arrowsVisible && isThreat && distance > MinEnemyArrowDistance;
            if (arrow.Active)
                leader.PointArrow(arrow, enemy.Transform.WorldPosition);
        }
    }
}
