using System.Globalization;
using System.Text;

namespace Brask.Simulation;

/// <summary>The state of a fighting agent: a hero, an enemy, a tower or an escort.</summary>
public partial class SimMercAgentRegisters : SimAgentRegisters
{
    public const int UpdateTargetingInterval = 4;

    public AITypes AIType;
    public RangeTypes RangeType;

    /// <summary>Attack reach from this agent's centre to the edge of the target's body.</summary>
    public FInt Range;

    public FInt RangeThreshold;
    public TargetingStyles TargetingStyle;
    public List<SimTalismanModel>? Talismans;
    public SimMercenaryWeaponEnchantment? Enchantment;
    public int GridWeight;
    public FInt SkillQueueThreshold;

    [JsonIgnore]
    public SimMercenaryData MercData = null!;

    public MercenaryStatsData StatsData = null!;
    public MercRestoreData RestoreData = new();
    public bool MovingToSkill;
    public bool UsingAttackSkill;
    public int AttackSkillCombo;
    public string? UsingSpecialSkillID;
    public bool TelegraphingSpecialSkill;
    public bool PersistThroughRoom;
    public int Index;
    public int WaypointPathID;
    public int WaveIndex;
    public bool ValidWaypointNext;
    public FIntVector2 WaypointNextPos;
    public FIntVector2 WaypointNextGoalPos;
    public int ForceCombatTargetID;

    /// <summary>0 for an agent without a target.</summary>
    public int CombatTargetID;

    public FInt CombatTargetDistance;

    /// <summary>The agents that have this one as their combat target.</summary>
    public HashSet<int> CombatTargetters = [];

    public int AffinityBonus;
    public int HealthBarMax;
    public string? KillAgentID;

    /// <summary>Ticks of the player's move left.</summary>
    public int StaticMoveTimer;

    public FacingTypes FaceType;
    public FIntVector2 StaticFacing;
    public int KillFrame;
    public int TargetID;
    public int LastTargetID;
    public int MinAttackTimer;
    public SimSkillController SkillLoadout = null!;

    /// <summary>The agent queues no skill before this tick.</summary>
    public int SkillWaitTime;

    public FIntVector2 AvoidEnemySkillPos;
    public int AvoidEnemySkillTime;

    /// <summary>Until this tick followers follow a moving leader whatever the distance.</summary>
    public int ForceFollowTime;

    public int PlayerWantsManualMove;
    public FIntVector2 PlayerManualMove;
    public Dictionary<int, SimChanceDataInstance> ChanceDict = [];
    public SimAgentPropertyEffects PropEffects;
    public int WaitTimer;
    public int DeathTicks;
    public bool ConfirmedDeath;

    /// <summary>-1: the body never finishes dying.</summary>
    public int FinishDeathTicks;

    public bool FinishedDeath;
    public string? InstanceID;
    public string? Tag;
    public bool EscortInitialMove;
    public bool CanAttack;
    public int Mana;
    public int ManaMax;
    public int ManaMin;

    /// <summary>Milliseconds left to live; 0 or less forever.</summary>
    public int LifeSpan;

    public int InvincibleTime;
    public SimAgentOverdriveController OverdriveController = null!;
    public SimAgentDodgeController DodgeController = null!;
    public float simAttackStartTime;
    public List<float> simHitEventTimes = [];

    public SimMercAgentRegisters(SimSystem sim, int x, int y, FIntVector2 orientation)
        : base(sim, x, y, orientation)
    {
        Active = PendingActive = true;
        SetFacing(orientation, true);
        CanAttack = true;
        PlayerManualMove = orientation;
        FaceType = FacingTypes.FACE_STATIC;
        PropEffects = new(this, sim);
    }

    public string? DataID => MercData.ID;

    public bool HasTarget => SimAgent.IsValidId(CombatTargetID);

    public bool AvoidingSkill => Sim.TotalTicks < AvoidEnemySkillTime;

    public bool UsingSpecialSkill => !string.IsNullOrEmpty(UsingSpecialSkillID);

    public virtual void EndLifeSpan() => ApplyKill(true);

    public override void RestoreAgent(SimSystem sim)
    {
        base.RestoreAgent(sim);
        simHitEventTimes = [];
        PropEffects.RestorePropertyEffects(sim, this);
        DodgeController.Sim = sim;
        OverdriveController.Sim = sim;
        foreach (var (percent, chance) in ChanceDict)
            chance.Restore(GetChanceData(percent));
    }

    public override void LogInfoToStringBuilder(StringBuilder sb)
    {
        base.LogInfoToStringBuilder(sb);
        sb.Append(CultureInfo.InvariantCulture, $"[{StatsData.DataID}] [T={CombatTargetID}]");
    }

    public override string ToString() => $"[MercReg={AgentID}]";
}
