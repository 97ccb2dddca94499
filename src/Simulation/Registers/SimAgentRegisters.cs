using System.Globalization;
using System.Text;

namespace Brask.Simulation;

/// <summary>
/// The state of one agent: where it is, how it moves, how healthy it is. Plain fields, because every part of the
/// battle changes them in place each tick.
/// </summary>
public partial class SimAgentRegisters
{
    public enum AgentTypes
    {
        NONE = 0,
        MERCENARY = 1,
        INTERACTABLE = 2,
        PERSISTENT_SKILL = 3,
    }

    public enum Teams
    {
        FRIENDLY = 0,
        ENEMY = 1,
    }

    /// <summary>What is left of a push after each tick.</summary>
    public static readonly FInt kFrictionCoeff = FInt.QuarterF;

    private SimSystem _sim;

    public AgentTypes AgentType;
    public int AgentID;

    /// <summary>Index within the team, given at registration. Staggers the search for targets.</summary>
    public int TeamIndex;

    public int Team;
    public int Rarity;
    public FInt Radius;
    public SimAgentCollision Collision = new();

    /// <summary>The agent is alive and takes part in the battle.</summary>
    public bool Active;

    /// <summary>The revived agent still has to take its place.</summary>
    public bool Revived;

    public int SpawnTick;
    public bool SoftPause;

    /// <summary>Becomes <see cref="Active"/> at the end of the agent's next step.</summary>
    public bool PendingActive;

    public bool Spawned;
    public int Health;
    public int HealthMax;
    public int ObjectiveIndex;
    public FInt PosX;
    public FInt PosY;

    /// <summary>The direction in which the agent looks, as a unit vector.</summary>
    public FIntVector2 Facing;

    public FInt MoveX;
    public FInt MoveY;

    /// <summary>Whole units a tick, as are all speeds here.</summary>
    public int MoveSpeed;

    /// <summary>Below 1 the agent never turns.</summary>
    public int Rotate;

    public FIntVector2 SpawnPos;
    public FIntVector2 Dest;
    public FIntVector2 Velocity;

    /// <summary>The push that still acts on the agent.</summary>
    public FIntVector2 ForceVelocity;

    public FIntVector2 SeparateVelocity;
    public int DesiredSpeed;
    public int CurrentSpeed;
    public bool Destroy;
    public long WorldNodeIndex;

    /// <summary>Ticks that the agent still waits; -1 forever.</summary>
    public int ProgramWaitTimer;

    public int TeleportTime;
    public int EscortRange;
    public int EscortIndex;
    public string? EscortType;
    public bool StoppedThisTick;
    public bool MoveUpdatedThisTick;
    public bool OrientationUpdatedThisTick;
    public bool PositionSetThisTick;
    public bool EscortDestReached;
    public SimAgentProgramSpeed ProgramSpeedController;
    public bool ClearedOnSchedule;

    public SimAgentRegisters(SimSystem sim, int x, int y, FIntVector2 orientation)
    {
        _sim = sim;
        SpawnTick = sim.TotalTicks;
        SpawnPos = new(x, y);
        PosX = SpawnPos.X;
        PosY = SpawnPos.Y;
        ProgramSpeedController = new(this, SimAgentProgramSpeed.DefaultSpeed);
        UpdateOrientation(orientation);
    }

    [JsonIgnore]
    public SimSystem Sim => _sim;

    // Big bosses have more health than a 32-bit product can hold.
    public int HealthPercent => HealthMax == 0 ? 0 : (int)(Health * 100L / HealthMax);

    public FIntVector2 GetPosition() => new(PosX, PosY);

    public FIntVector2 GetOrientation() => Facing;

    /// <summary>Posts an event for this agent, as long as it is registered.</summary>
    public void SendEvent(SimEventTypes type, object? arg = null)
    {
        if (_sim.GetAgentFromID(AgentID) is { } agent)
            _sim.EventManager.Post(_sim.EventPool.GetEvent(agent, type, arg));
    }

    public void SetActive(bool active)
    {
        Active = PendingActive = active;
        SendEvent(active ? SimEventTypes.ACTIVATE : SimEventTypes.DEACTIVATE);
    }

    /// <summary>Links a restored agent to its battle again.</summary>
    public virtual void RestoreAgent(SimSystem sim)
    {
        _sim = sim;
        ProgramSpeedController.RestoreRegisters(this);
        Collision.RestoreAgentCollision();
    }

    public virtual void LogInfoToStringBuilder(StringBuilder sb) =>
        sb.Append(CultureInfo.InvariantCulture, $"({AgentID}) [P:{PosX},{PosY}] [H:{Health}]");

    public override string ToString() => $"[Reg={AgentID}]";
}
