/*
 * Borrows a projectile's flight effect, impact effect and impact anchor from the effect pool,
 * starts them and gives them back. StartFlight runs at launch and StartImpact on arrival; both go
 * through Play, which sets an effect up and starts it. ReleaseEffects works out the pool keys
 * again from the prefabs, so these must not change between borrowing and release.
 */
using System.Numerics;
using Engine;

// The flight and impact effects, which come from the effect pool.
public sealed partial class FXProjectileTest
{
    private const string BASIC_PROJECTILE = "basic_projectile";
    private const string HIT_ENTITY = "hitentity";

    private SceneObject? flightObject;
    private SceneObject? hitObject;

    // Stands at the impact point and carries the impact's tracks.
    private SceneObject? hitEntity;

    // Taken at the launch: the move may be gone by the time of the impact.
    private string? tones;

    public FXProjectile? flightInstance => flightObject.Live()?.Get<FXProjectile>();

    public FXProjectile? hitInstance => hitObject.Live()?.Get<FXProjectile>();

    public string FlightPrefabName => flightPrefab?.Name ?? BASIC_PROJECTILE;

    public string HitPrefabName => hitPrefab?.Name ?? "";

    private static FXPoolManager Pool => FXManager.Instance.GetOrAdd<FXPoolManager>();

    private static void Place(SceneObject placed, Vector3 position, Quaternion rotation) =>
        (placed.Transform.WorldPosition, placed.Transform.WorldRotation) = (position, rotation);

    /// <summary>
    /// Reads Instance rather than Pool, which would add a manager just to take the object back.
    /// Without a manager the object is destroyed.
    /// </summary>
    private static void Release(SceneObject? borrowed, string key)
    {
        borrowed?.Get<FXProjectile>()?.DestroyAssets();
        if (FXPoolManager.Instance is { } pool)
            pool.Release(borrowed, key);
        else
            borrowed?.Destroy();
    }

    private void StartFlight()
    {
        tones = srcFX?.FindTones();
        flightObject = flightPrefab == null ? Pool.Get<FXProjectile>(BASIC_PROJECTILE).Object : Pool.GetByKey(flightPrefab, FlightPrefabName);
        Place(flightObject, info.src, Transform.WorldRotation);
        if (info.useTeamColor && flightPrefab != null)
            MaterialOverrideMixer.SetTeam(flightObject, info.teamId);
        // Without an FXProjectile on the object nothing plays; Initialize then finds
        // flightInstance null and destroys the carrier.
        if (flightInstance is not { } flight)
            return;
        // Must come before Play, because the change to PLAYING copies it into fxLength.
        flight.projectileLength = totalTime;
        Play(flight, FlightPrefabName, flightObject, null);
        flight.RegisterListener(info.listener);
    }

    private void StartImpact(SceneObject template, Quaternion rotation)
    {
        hitObject = Pool.GetByKey(template, HitPrefabName);
        hitEntity = Pool.Get(HIT_ENTITY, createIfDoesntExist: true)!;
        Place(hitObject, ImpactPos, rotation);
        Place(hitEntity, ImpactPos, rotation);
        // An index of -1 or past the end of the list finds nothing and falls back to the main
        // target.
        var struck = info.hitData.secondaryTargetList.ElementAtOrDefault(info.secondaryTargetIndex) ?? info.hitData.target;
        if (hitInstance is { } impact)
            Play(impact, HitPrefabName, hitEntity, struck);
    }

    private void Play(FXProjectile effect, string id, SceneObject anchor, SceneObject? struck)
    {
        effect.ResetForReuse();
        (effect.FXPropCreatedCallback, effect.FXECStart) = (srcFX?.FXPropCreatedCallback, srcFX?.FXECStart);
        effect.InheritedTones = tones;
        effect.SetTarget(anchor, struck);
        effect.SerializeIn(id);
        effect.InitializeAssets();
        // Comes last, because PLAYING places the instances at once and so needs the target and the
        // assets from the steps above.
        effect.SetFXState(FXState.PLAYING);
    }

    private void ReleaseEffects()
    {
        Release(flightObject, FlightPrefabName);
        Release(hitObject, HitPrefabName);
        Release(hitEntity, HIT_ENTITY);
        flightObject = hitObject = hitEntity = null;
    }
}
