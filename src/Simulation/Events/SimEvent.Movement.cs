/*
 * Defines the event arguments for spawning, moving, turning, leader collisions, speed changes and
 * waiting. MoveInfo, OrientationInfo and LeaderCollisionInfo are lent by SimEventPool, and their
 * Init sets every field, so nothing of an earlier use remains. The others get their values from
 * the constructor and are created for each event.
 */
namespace Brask.Simulation;

public sealed partial class SimEvent
{
    public sealed class SpawnInfo(FIntVector2 position, FIntVector2 orientation)
    {
        public FIntVector2 position = position;
        public FIntVector2 orientation = orientation;
    }

    public sealed class MoveInfo
    {
        public FIntVector2 position;
        public FIntVector2 destination;
        public int currentSpeed;

        /// <summary>
        /// Has to be called on each object taken from the pool, which still holds the last move; a
        /// field added to MoveInfo needs its assignment here.
        /// </summary>
        public MoveInfo Init(FIntVector2 position, FIntVector2 destination, int speed)
        {
            this.position = position;
            this.destination = destination;
            currentSpeed = speed;
            return this;
        }

        public override string ToString() =>
            $"[MoveInfo] pos={position.ToString("F")}, dest={destination.ToString("F")}, speed={currentSpeed}";
    }

    public sealed class OrientationInfo
    {
        public FIntVector2 Orientation;
        public bool IsInstant;

        public OrientationInfo Init(FIntVector2 orientation, bool isInstant)
        {
            Orientation = orientation;
            IsInstant = isInstant;
            return this;
        }

        // Readers of the log look for the misspelt name.
        public override string ToString() => $"[OrientationInfo] Orientation={Orientation}, IsIsntant={IsInstant}";
    }

    public sealed class LeaderCollisionInfo
    {
        public bool IsGate;
        public int VertIndex;

        public LeaderCollisionInfo Init(int index, bool gate)
        {
            VertIndex = index;
            IsGate = gate;
            return this;
        }
    }

    /// <summary>
    /// The three speeds are stored as given; none is calculated from the others, so the caller
    /// passes values that fit together.
    /// </summary>
    public sealed class AgentProgramSpeedInfo(int programSpeed, int moveSpeed, int attackSpeed)
    {
        public int programSpeed = programSpeed;
        public int moveSpeed = moveSpeed;
        public int attackSpeed = attackSpeed;
    }

    public sealed class AgentWaitInfo(bool isWaiting)
    {
        public bool isWaiting = isWaiting;
    }
}
