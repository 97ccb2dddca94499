public sealed partial class FXSpawnProjectileEvent
{
    public enum TargetType
    {
        Target = 0,
        Source = 1,
    }

    public enum ImpactBone
    {
        FLIGHT_TARGET = 0,
        TARGET = 1,
        FX_ROOT = 2,
        OBJECT_ROOT = 3,
        TARGET_RADIUS = 4,
    }

    public enum ProjectileSpawnMode
    {
        /// <summary>One projectile to the next target.</summary>
        SINGLE = 0,

        /// <summary>One to each target.</summary>
        ALL = 1,

        /// <summary>One to each secondary target of the next target.</summary>
        SECONDARY = 2,

        /// <summary>One to the proxy, which hits all targets.</summary>
        PROXY = 3,
    }

    public enum ProjectileSource
    {
        PLAYER = 0,
        ENEMY_CENTER_GROUND = 1,
        ENEMY_CENTER_AIR = 2,
        FRIENDLY_CENTER_GROUND = 3,
        FRIENDLY_CENTER_AIR = 4,
        ENEMY_IMPACT = 5,
        ENEMY_TARGETBONE = 6,
        ENEMY_FX_ROOT = 7,
    }
}
