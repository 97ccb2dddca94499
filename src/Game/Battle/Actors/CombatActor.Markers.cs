/*
 * Loads an actor's ground markers, decides when they show and aims the leader's waypoint arrow.
 * Binding to a mercenary agent calls CreateEscortIndicator or CreatePlayerTeamIndicator, which
 * load the prefabs as children of the actor. UpdateIndicatorVisibility applies a request to show
 * or hide them and keeps it in _hudVisilbility. While the actor is alive, UpdateFacing calls
 * UpdateWaypointMarkers, which weighs that stored request against the HUD, the goal and nearby
 * enemies, and runs the timer of the go marker.
 */
using System.Numerics;
using Brask.Client.Gamedata;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Brask.Simulation.Dungeon;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

// The ground markers of allies, escorts and destructible objects.
public partial class CombatActor
{
    private const string MarkerFolder = "Sarvik/1.0_Battle/Indicators/";
    private const string AllyMarker = MarkerFolder + "pf_ui_indicator_ally_0";
    private const string AwakenedAllyMarker = MarkerFolder + "pf_ui_indicator_ally_awaken";
    private const string GoMarker = MarkerFolder + "pf_ui_indicator_idle_go_marker";
    private const string WaypointMarker = MarkerFolder + "pf_ui_indicator_waypoint";
    private const string DefendMarker = MarkerFolder + "pf_ui_indicator_defend_target";
    private const string RangeMarker = MarkerFolder + "pf_ui_indicator_range";
    private const string DestructibleMarker = MarkerFolder + "pf_ui_indicator_destructible_target";

    private const float GoMarkerDistance = 6;
    private const float GoMarkerDelaySeconds = 5;

    /// <summary>In metres from the leader to the picture of his arrow. Past a nearer goal, it would lead away from it.</summary>
    private const float ArrowReach = 3.7f;

    private const float DefaultMaxEnemyArrowDistance = 10;

    // The velocity decays without ever reaching zero for many frames.
    private const float StandingVelocitySquared = 1e-12f;

    /// <summary>
    /// The last visibility request, which UpdateWaypointMarkers reads again on later updates.
    /// </summary>
    private bool _hudVisilbility;
    private float maxEnemyArrowDistance = DefaultMaxEnemyArrowDistance;

    /// <summary>The ring below the actor.</summary>
    public SceneObject? Indicator { get; private set; }

    /// <summary>Points ahead when the player has been standing around.</summary>
    public SceneObject? GoIndicator { get; private set; }

    /// <summary>
    /// Seconds that the leader has stood still with the waypoint arrow showing; back to 0 as soon
    /// as either ends.
    /// </summary>
    public float GoIndicatorTimer { get; private set; }

    /// <summary>The arrow toward the next waypoint.</summary>
    public SceneObject? WaypointIndicator { get; private set; }

    public CombatRangeIndicator? EscortRangeIndicator { get; private set; }

    /// <summary>
    /// PVE dungeons allow the markers in any room; other types leave it to the active room. Without
    /// a simulation, dungeon or active room to ask, the answer is false.
    /// </summary>
    private static bool AllowsWaypointMarkers =>
        CurrentBattle.Sim?.Dungeon is { } dungeon
        && (dungeon.DungeonType == SimDungeon.DungeonTypes.PVE || dungeon.ActiveRoom?.CanDisplayWaypointIndicator() == true);

    /// <param name="checkLeader">Shows the markers only on the leader and on escorts.</param>
    public void UpdateIndicatorVisibility(bool enabled, bool checkLeader)
    {
        // Stored before the register check, so the request is kept even for an actor without
        // mercenary registers.
        _hudVisilbility = enabled;
        if (MercReg == null)
            return;
        bool shown = enabled && CurrentBattle.Hud is { HudVisible: true }
            && (!checkLeader || MercReg.AIType is AITypes.LEADER or AITypes.ESCORT);
        // The ring has to be switched before the arrow, because WantsWaypointArrow reads
        // Indicator.Active.
        Show(Indicator, shown);
        Show(EscortRangeIndicator?.Object, shown);
        if (AllowsWaypointMarkers)
            Show(WaypointIndicator, shown && WantsWaypointArrow());
        // The go marker is hidden here but not shown; showing it is left to the timer in
        // UpdateWaypointMarkers.
        if (!shown)
            Show(GoIndicator, false);
    }

    /// <summary>Shows or hides the markers and, for all but the player's units, the health bar.</summary>
    public void SetIndicatorsVisibility(bool visible)
    {
        // The pattern also matches when MercReg is null, so such an actor still has its health bar
        // switched.
        if (MercReg is not { Team: SimAgentController.PLAYER_TEAM })
            CurrentBattle.Hud?.SetHealthBarVisibility(visible, this);
        UpdateIndicatorVisibility(visible, checkLeader: true);
    }

    /// <summary>Lets one of the leader's arrows point at a place. It stands where he does, and its picture reaches out behind his head.</summary>
    public void PointArrow(SceneObject arrow, Vector3 place)
    {
        arrow.Transform.WorldPosition = Transform.WorldPosition;
        // Height is dropped so that the arrow stays level. If LookAlong yields no rotation, the
        // arrow keeps its last one.
        if (Angles.LookAlong((place - Transform.WorldPosition) with { Y = 0 }) is { } rotation)
            arrow.Transform.WorldRotation = rotation;
    }

    private static void Show(SceneObject? marker, bool shown) => marker.Live()?.Active = shown;

    private SceneObject? LoadMarker(string path, bool shown = true)
    {
        // A failed load gives null, so a caller's ??= tries again at the next bind.
        if (UIPrefabsManager.Load(path) is not { } marker)
            return null;
        marker.SetParent(Object);
        marker.Transform.LocalPosition = Vector3.Zero;
        marker.Active = shown;
        return marker;
    }

    private void CreatePlayerTeamIndicator(MercenaryData? mercData)
    {
        // The ??= keeps markers from an earlier bind of a pooled actor, so they are not loaded
        // twice.
        if (mercData != null)
            Indicator ??= LoadMarker(mercData.IsAwakened ? AwakenedAllyMarker : AllyMarker);
        GoIndicator ??= LoadMarker(GoMarker, shown: false);
        WaypointIndicator ??= LoadMarker(WaypointMarker, shown: false);
        maxEnemyArrowDistance = CurrentBattle.Gamedata.Constants.GetFloatConstant("max_enemy_arrow_distance", DefaultMaxEnemyArrowDistance);
        UpdateIndicatorVisibility(enabled: true, checkLeader: true);
    }

    private void CreateEscortIndicator()
    {
        var registers = MercReg!;
        bool hasRange = registers.EscortRange >= 1;
        // A range of 1 or more rebuilds the marker, since Init takes the range and type of the
        // current agent. Below 1, an actor that already has a ring keeps it and gets no second
        // marker.
        if (hasRange || Indicator == null)
        {
            EscortRangeIndicator.Live()?.Object.Destroy();
            // With a range of 0 the defend marker is loaded; with a range of 5, the range marker,
            // unless the type is ESCORT_TYPE_DEFEND.
            bool showsRange = hasRange && registers.EscortType != SimDungeon.ESCORT_TYPE_DEFEND;
            EscortRangeIndicator = LoadMarker(showsRange ? RangeMarker : DefendMarker)?.GetOrAdd<CombatRangeIndicator>();
            EscortRangeIndicator?.Transform.LocalPosition = new(0, 0.01f, 0);
            EscortRangeIndicator?.Init(this, registers.EscortRange * EngineSimMathUtils.SIM_TO_WORLD, registers.EscortType);
        }
        UpdateIndicatorVisibility(enabled: true, checkLeader: false);
    }

    /// <summary>
    /// Leaves _hudVisilbility as it is, so a later UpdateWaypointMarkers can show the arrow again.
    /// </summary>
    private void HideMarkers()
    {
        Show(Indicator, false);
        Show(GoIndicator, false);
        Show(WaypointIndicator, false);
        Show(EscortRangeIndicator?.Object, false);
    }

    private void UpdateWaypointMarkers(float dt)
    {
        if (WaypointIndicator == null || !AllowsWaypointMarkers)
            return;
        bool arrowShown = _hudVisilbility && CurrentBattle.Hud is { HudVisible: true } && WantsWaypointArrow();
        // The arrow is a child of the actor and turns with him, so its world rotation is set again
        // on each update in which it shows.
        if (arrowShown)
            UpdateWaypointDirection();
        Show(WaypointIndicator, arrowShown);

        // Velocity shrinks to 0.33 of itself per standing frame, so a last step of 0.1 takes 11
        // frames to fall below a length of 0.000001. Until then the timer stays at 0.
        bool isLingering = arrowShown && CurrentBattle.Sim is { IsAutoMove: false } && Velocity.LengthSquared() < StandingVelocitySquared;
        GoIndicatorTimer = isLingering ? GoIndicatorTimer + dt : 0;
        Show(GoIndicator, GoIndicatorTimer > GoMarkerDelaySeconds);
    }

    /// <summary>
    /// The null check on MercReg comes first because IsNear and IsEnemyNear rely on it. Enemies
    /// suppress the arrow just while the ring is active.
    /// </summary>
    private bool WantsWaypointArrow() =>
        MercReg is { ValidWaypointNext: true, AIType: AITypes.LEADER } registers
        && !IsNear(registers.WaypointNextGoalPos, ArrowReach)
        && !(Indicator is { Active: true } && IsEnemyNear());

    private bool IsEnemyNear()
    {
        // Teams are numbered 0 and 1, so 1 - Team is the opposing one.
        foreach (var enemy in MercReg!.Sim.AgentController.GetAllLivingTargetableAgentsByTeam(1 - MercReg.Team))
            if (IsNear(enemy.Registers.GetPosition(), maxEnemyArrowDistance))
                return true;
        return false;
    }

    /// <summary>
    /// Compares in simulation units, so the metres are converted and not the measured distance. A
    /// place exactly at the limit is not near.
    /// </summary>
    private bool IsNear(FIntVector2 place, float metres) =>
        FIntVector2.Distance(MercReg!.GetPosition(), place).ToFloat() < metres * EngineSimMathUtils.WORLD_TO_SIM;

    private void UpdateWaypointDirection()
    {
        if (WaypointIndicator == null || MercReg == null)
            return;
        // The arrow must be aimed first: the go marker copies its rotation and stands
        // GoMarkerDistance along its forward direction.
        PointArrow(WaypointIndicator, EngineSimMathUtils.ToVector3SimToWorld(MercReg.WaypointNextGoalPos));
        GoIndicator?.Transform.WorldRotation = WaypointIndicator.Transform.WorldRotation;
        GoIndicator?.Transform.WorldPosition = Transform.WorldPosition + WaypointIndicator.Transform.Forward * GoMarkerDistance;
    }
}
