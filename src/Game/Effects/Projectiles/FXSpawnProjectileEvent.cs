/*
 * Launches projectiles when the event starts on a move's projectile track. StartEvent asks
 * ChooseTargets for the hits that the spawn mode calls for, and ProcessProjectile builds one
 * carrier per projectile, with one calculator for the flight's end and one for the impact point.
 * From Initialize on, the carrier flies, plays the impact and destroys itself. A move's custom
 * info can first replace the event's flight time and team. The move's projectile index picks the
 * target of a single shot and is advanced at the end.
 */
using System.Numerics;
using Brask;
using Brask.Gameplay.Combat;
using Engine;
using static FXTargetPositionCalculator;

/// <summary>Launches a projectile at each chosen target of the move.</summary>
[FXEvent(typeof(FXProjectileTrack))]
public sealed partial class FXSpawnProjectileEvent : FXEvent
{
    public const string TargetAreaTarget = "target";
    public const string TargetAreaCenter = "Center";
    public const string TargetAreaObjectRoot = "Object_Root";
    public const string TargetAreaTargetRadius = "Target_Radius";

    public ProjectileSpawnMode currentSpawnMode;
    public ProjectileSource projectileSource;
    /// <summary>
    /// Turned off, this event leaves the move's index as it is, so a following single shot picks by
    /// the same index.
    /// </summary>
    public bool advanceProjectileCounter = true;

    public FXProjectileTest.ProjectileType projectileType;

    /// <summary>Units per second, for a flight by distance.</summary>
    public float Speed = 1;

    /// <summary>Seconds, for a flight by time.</summary>
    public float timeBasedTotalTime;

    /// <summary>Takes the flight time from the simulation, so that the projectile lands with its damage.</summary>
    public bool useProjectileGameData;

    /// <summary>
    /// The carrier recalculates the target and impact points at each read; otherwise it keeps those
    /// of the launch.
    /// </summary>
    public bool isHoming;
    public string TargetArea = "";
    public TargetType TargetTypeMode;
    public Vector3 TargetOffset;

    /// <summary>
    /// Without it both height values are ignored. With both at 1, a flight over 10 units rises 11
    /// units above the straight line at half time.
    /// </summary>
    public bool CalculateTrajectory;
    public float TrajectoryHeight = 1;

    /// <summary>Extra arc height per unit of distance.</summary>
    public float TrajectoryLengthAddHeight = 1;

    public ImpactBone impactBone;
    public TargetType ImpactTargetTypeMode;
    public Vector3 ImpactOffset;
    public bool UseImpactRotation;
    /// <summary>
    /// Turned off, a flight by distance is still placed at its target point after the arrival; a
    /// flight by time stops moving either way.
    /// </summary>
    public bool StopOnHit = true;
    public bool ClearPropOnHit = true;
    public bool RunHitEvent = true;

    public bool useTeamColor;
    public int teamId;

    /// <summary>
    /// The match is case-sensitive: text that equals none of the three constants, such as "Target"
    /// with a capital, gives the centre.
    /// </summary>
    private TargetBone FlightBone => TargetArea switch
    {
        TargetAreaTarget => TargetBone.Target,
        TargetAreaObjectRoot => TargetBone.Root,
        TargetAreaTargetRadius => TargetBone.Radius,
        _ => TargetBone.Center,
    };

    /// <summary>
    /// FLIGHT_TARGET has no case of its own and gives the centre, not the result of FlightBone.
    /// </summary>
    private TargetBone HitBone => impactBone switch
    {
        ImpactBone.TARGET => TargetBone.Target,
        ImpactBone.FX_ROOT => TargetBone.FxRoot,
        ImpactBone.OBJECT_ROOT => TargetBone.Root,
        ImpactBone.TARGET_RADIUS => TargetBone.Radius,
        _ => TargetBone.Center,
    };

    public override void StartEvent()
    {
        // The event has an effect only on a projectile track of a move; elsewhere it also leaves
        // the projectile index alone.
        if (parentTrack is not FXProjectileTrack track || Effect is not Move move)
            return;
        track.RefreshBoneId(move.targetEntity, track.transformInfo.attachmentBone);
        foreach (var hit in ChooseTargets(move))
        {
            // ProcessProjectile relies on this check when it reads the target's transform.
            if (hit.target.Live() == null)
                continue;
            // The index -1 stands for no secondary target. Secondary launches get no custom info,
            // so they use the flight time and team that the event holds.
            if (currentSpawnMode != ProjectileSpawnMode.SECONDARY)
                ProcessProjectile(track, hit, -1, move.CustomInfo as FXQuannCustomInfo);
            else
                for (int i = 0; i < hit.secondaryTargetList.Count; i++)
                    ProcessProjectile(track, hit, i, null);
        }
        // Counts starts, not projectiles: a launch at three targets advances the index once, and
        // so does one that finds no target.
        if (advanceProjectileCounter)
            move.AdvanceProjectileIndex();
    }

    private FXHitData[] ChooseTargets(Move move)
    {
        // Before the app has launched there are no targets, so nothing is spawned.
        if (!BraskBootParams.HasAppLaunched)
            return [];
        // The copy keeps the caller's loop intact if the move's list changes during the launches.
        if (currentSpawnMode == ProjectileSpawnMode.ALL)
            return [.. move.targetList];
        var (first, proxy) = (move.targetList.FirstOrDefault(), move.HasProxyTarget ? move.proxyTarget : null);
        // With two targets, index 1 picks the second, while index 2 is past the end and falls back
        // to the first. Only an empty list leads on to the proxy. PROXY mode turns this round and
        // prefers the proxy to the first target.
        var chosen = currentSpawnMode == ProjectileSpawnMode.PROXY
            ? proxy ?? first
            : move.targetList.ElementAtOrDefault(move.ProjectileIndex) ?? first ?? proxy;
        return chosen == null ? [] : [chosen];
    }

    private void ProcessProjectile(FXProjectileTrack track, FXHitData hit, int secondaryIndex, FXQuannCustomInfo? custom)
    {
        // Has to run before the description is built below, which reads the replaced values.
        if (custom != null)
            TakeOver(custom);
        // The prefabs and srcFX must be set before Initialize, which starts the flight effect from
        // them at once.
        var carrier = new SceneObject("Projectile").Add<FXProjectileTest>();
        (carrier.flightPrefab, carrier.hitPrefab) = (track.flightProjectile, track.hitProjectile);
        (carrier.srcFX, carrier.hitAllTargets) = (Effect, currentSpawnMode == ProjectileSpawnMode.PROXY);

        // Without a shooter the flight starts at the world origin, even if an anchor could be
        // found. Otherwise the track's position is an offset in the space of the anchor or,
        // failing that, the shooter.
        var shooter = track.transformInfo.parentObject?.Transform;
        var secondary = hit.secondaryTargetList.ElementAtOrDefault(secondaryIndex)?.Transform;
        var target = hit.target!.Transform;
        carrier.Initialize(new()
        {
            src = shooter == null ? Vector3.Zero : (FindAnchor(target) ?? shooter).PointToWorld(track.transformInfo.position),
            TargetPositionCalculator = MakeCalculator(TargetTypeMode, FlightBone, TargetOffset),
            ImpactPositionCalculator = MakeCalculator(ImpactTargetTypeMode, HitBone, ImpactOffset),
            hitData = hit,
            secondaryTargetIndex = secondaryIndex,
            pType = projectileType,
            speed = Speed,
            timeBasedTotalTime = timeBasedTotalTime,
            isHoming = isHoming,
            calculateTrajectory = CalculateTrajectory,
            trajectoryHeight = TrajectoryHeight,
            trajectoryLengthAddHeight = TrajectoryLengthAddHeight,
            stopOnHit = StopOnHit,
            clearPropsOnHit = ClearPropOnHit,
            useImpactOrientation = UseImpactRotation,
            useTeamColor = useTeamColor,
            teamId = teamId,
            dontPlayImpact = custom is { DontPlayImpact: true },
        });

        // Source swaps the two ends, so that the point is sought on the shooter. A secondary
        // target takes precedence in both cases, and the types then differ only in the first
        // argument.
        FXTargetPositionCalculator MakeCalculator(TargetType type, TargetBone bone, Vector3 offset) => type == TargetType.Source
            ? new(target, secondary ?? shooter, bone, offset, radius: 0)
            : new(shooter, secondary ?? target, bone, offset, radius: 0);
    }

    /// <summary>The values stay in the event for its later starts.</summary>
    private void TakeOver(FXQuannCustomInfo custom)
    {
        // A time of 60 ticks at 30 ticks a second becomes a flight of 2 seconds. A negative time,
        // or no running simulation, leaves the event's own type and time in force.
        if (useProjectileGameData && custom.ProjectileTime >= 0 && CombatGameManager.Instance?.Sim is { } sim)
            (projectileType, timeBasedTotalTime) = (FXProjectileTest.ProjectileType.TIME, custom.ProjectileTime / sim.TicksPerSecond);
        if (useTeamColor)
            teamId = custom.TeamId;
    }

    /// <returns>Null when the projectile leaves from the shooter.</returns>
    private Transform? FindAnchor(Transform target) => projectileSource switch
    {
        ProjectileSource.ENEMY_CENTER_GROUND => FXGlobals.FindStageAnchor("enemy_center_ground")?.Transform,
        ProjectileSource.ENEMY_CENTER_AIR => FXGlobals.FindStageAnchor("enemy_center_air")?.Transform,
        ProjectileSource.FRIENDLY_CENTER_AIR => FXGlobals.FindStageAnchor("friendly_center_air")?.Transform,
        ProjectileSource.ENEMY_IMPACT => target,
        ProjectileSource.ENEMY_TARGETBONE => FindBone(target, "target"),
        ProjectileSource.ENEMY_FX_ROOT => FindBone(target, "fx_Root"),
        _ => null,
    };
}
