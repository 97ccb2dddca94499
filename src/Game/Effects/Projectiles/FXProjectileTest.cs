using System.Numerics;
using Brask;
using Brask.Gameplay.Combat;
using Engine;

/// <summary>
/// The carrier of one projectile. It flies a flight effect to the target at 30 steps a second, plays the impact effect
/// there, and destroys itself when both have finished.
/// </summary>
public sealed partial class FXProjectileTest : Component
{
    private const GameTickManager.TickRates TICK_RATE = GameTickManager.TickRates.TICK30HZ;

    // Seconds: the flight object faces the point that it reaches this much later.
    private const float LOOK_AHEAD = 0.1f;

    private ProjectileInfo info = null!;
    private GameTickManager? ticks;
    private Vector3 targetPosition;
    private Vector3 impactPosition;
    private float currentTime;

    public SceneObject? flightPrefab { get; set; }

    public SceneObject? hitPrefab { get; set; }

    /// <summary>The effect that launched it.</summary>
    public FXBase? srcFX { get; set; }

    public bool hitAllTargets { get; set; }

    /// <summary>Also advances the impact effect every frame.</summary>
    public bool forceStandardUpdate { get; set; }

    public float totalTime { get; private set; }

    public bool inFlight { get; private set; } = true;

    public Vector3 TargetPos => info.isHoming ? info.TargetPositionCalculator.CalculatePosition() : targetPosition;

    public Vector3 ImpactPos => info.isHoming ? info.ImpactPositionCalculator.CalculatePosition() : impactPosition;

    public void Initialize(ProjectileInfo description)
    {
        info = description;
        targetPosition = info.TargetPositionCalculator.CalculatePosition();
        impactPosition = info.ImpactPositionCalculator.CalculatePosition();
        Transform.WorldRotation =
            (info.useImpactOrientation ? info.ImpactPositionCalculator.TargetObject?.WorldRotation : Angles.LookAlong(targetPosition - info.src))
            ?? Quaternion.Identity;
        totalTime = Math.Max(0, info.pType == ProjectileType.TIME ? info.timeBasedTotalTime
            : info.speed > 0 ? Vector3.Distance(targetPosition, info.src) / info.speed
            : 0);

        StartFlight();
        if (flightInstance == null)
        {
            Object.Destroy();
            return;
        }
        ticks = BraskBootParams.HasAppLaunched ? GameTickManager.Instance : null;
        ticks?.RegisterTickUpdate(UpdateTicks, TICK_RATE);
        (srcFX as Move)?.ProjectileCreated();
        Refresh(0);
    }

    public void UpdateTicks(float dt)
    {
        if (FXManager.Existing?.IsFrozen != true)
            Refresh(dt);
    }

    public void Refresh(float dt)
    {
        if (flightInstance is not { } flight)
        {
            // The flight effect was destroyed with its scene. The move must not wait for it for ever.
            EndFlight();
            Object.Destroy();
            return;
        }
        currentTime = Math.Min(currentTime, totalTime);
        if (inFlight || (!info.stopOnHit && info.pType == ProjectileType.DISTANCE))
            Fly(flight.Transform, dt);
        // Before the arrival stops it: a flight that takes no time must not start its particles afterwards.
        flight.UpdateState(dt);
        if (inFlight && currentTime >= totalTime)
            Arrive(flight);
        hitInstance?.UpdateState(dt);
        currentTime += dt;
        if (!inFlight && hitInstance?.HasFinished() != false && flight.HasFinished())
            Object.Destroy();
    }

    /// <summary>A straight line, raised by a sine hump when the flight is an arc.</summary>
    public Vector3 CalculateFlightProjectilePosition(float time, Vector3 target)
    {
        if (time >= totalTime)
            return target;
        var position = Ease.Lerp(info.src, target, time / totalTime);
        if (info.calculateTrajectory)
        {
            float height = info.trajectoryHeight + Vector3.Distance(info.src, target) * info.trajectoryLengthAddHeight;
            position.Y += height * MathF.Sin(time / totalTime * MathF.PI);
        }
        return position;
    }

    protected override void OnFrame()
    {
        // Menus have no tick scheduler.
        if (ticks.Live() == null)
            Refresh(Clock.Delta);
        else if (forceStandardUpdate)
            hitInstance?.UpdateState(Clock.Delta);
    }

    protected override void OnDestroy()
    {
        ticks?.UnregisterTickUpdate(UpdateTicks, TICK_RATE);
        ReleaseEffects();
        srcFX = null;
    }

    private void Fly(Transform flight, float dt)
    {
        var target = TargetPos;
        flight.WorldPosition = CalculateFlightProjectilePosition(currentTime, target);
        flight.LookAt(CalculateFlightProjectilePosition(currentTime + (info.pType == ProjectileType.TIME ? dt : LOOK_AHEAD), target));
        Transform.WorldPosition = totalTime > 0 ? Ease.Lerp(info.src, target, currentTime / totalTime) : target;
    }

    private void Arrive(FXProjectile flight)
    {
        if (info.clearPropsOnHit)
            flight.ClearInstances(typeof(FXPropTrack));
        flight.Stop();
        EndFlight();
        if (hitPrefab != null && !info.dontPlayImpact)
            StartImpact(hitPrefab, flight.Transform.LocalRotation);
    }

    private void EndFlight()
    {
        if (!inFlight)
            return;
        inFlight = false;
        (srcFX as Move)?.ProjectileDestroyed(hitAllTargets);
    }
}
