/*
 * Holds the flight and impact prefabs that FXSpawnProjectileEvent passes to the carrier of each
 * projectile.
 */
using Engine;

/// <summary>Launches projectiles from a move.</summary>
public sealed class FXProjectileTrack : FXTrack
{
    public SceneObject? flightProjectile;
    public SceneObject? hitProjectile;

    protected override Type UsualEvent => typeof(FXSpawnProjectileEvent);

    public override bool UsesPrefab() => false;
}
