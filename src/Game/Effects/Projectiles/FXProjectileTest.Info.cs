using System.Numerics;
using Engine;

public sealed partial class FXProjectileTest
{
    public enum ProjectileType
    {
        /// <summary>The flight time is distance over speed.</summary>
        DISTANCE = 0,

        /// <summary>The flight time is given.</summary>
        TIME = 1,
    }

    /// <summary>Describes one flight. <see cref="FXSpawnProjectileEvent"/> explains the values.</summary>
    public sealed class ProjectileInfo
    {
        public required FXTargetPositionCalculator TargetPositionCalculator;
        public required FXTargetPositionCalculator ImpactPositionCalculator;
        public required FXHitData hitData;
        public int secondaryTargetIndex = -1;
        public Vector3 src;
        public ProjectileType pType;
        public float speed = 1;
        public float timeBasedTotalTime;
        public bool isHoming;
        public bool calculateTrajectory;
        public float trajectoryHeight;
        public float trajectoryLengthAddHeight;
        public bool stopOnHit = true;
        public bool clearPropsOnHit = true;
        public bool useImpactOrientation;
        public bool useTeamColor;
        public int teamId;
        public bool dontPlayImpact;

        /// <summary>Receives the flight effect's messages.</summary>
        public SceneObject? listener;
    }
}
