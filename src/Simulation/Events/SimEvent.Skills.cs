/*
 * Defines the event arguments for skill use, telegraphs and splashes. SkillInfo can be built from
 * a skill's configuration, from a few values or from the full set, and the constructor chosen
 * decides which fields keep their defaults. SimEventPool has no pool for these types, so each
 * event gets a new object.
 */
namespace Brask.Simulation;

public sealed partial class SimEvent
{
    public sealed class SkillInfo
    {
        public int skillIndex;
        public int skillCount;
        public int rechargeTime;
        public int disabledTime;
        public int persistentDelay;
        public FIntVector2 targetPos;
        public FIntVector2 targetVec;
        public string? skillID;
        public bool isUserTriggered;
        public SimAgent? targetAgent;
        /// <summary>
        /// No constructor takes a combo count, so it stays -1 until the caller assigns one. A
        /// reader can thereby tell an unset count from a count of 0.
        /// </summary>
        public int comboCount = -1;

        /// <summary>
        /// Without a configuration only the index and the two times are known: the count stays 0,
        /// and the skill id and target agent stay null. Listeners have to allow for that.
        /// </summary>
        public SkillInfo(int index, SimSkillController.SkillConfig? skillConfig, int rechargeTime, int disabledTime)
        {
            skillIndex = index;
            this.rechargeTime = rechargeTime;
            this.disabledTime = disabledTime;
            if (skillConfig is null)
                return;
            skillCount = skillConfig.SkillCount;
            targetPos = skillConfig.TargetPos;
            targetVec = skillConfig.TargetVec;
            skillID = skillConfig.SkillID;
            isUserTriggered = skillConfig.IsUserTriggered;
            persistentDelay = skillConfig.PersistentSpawnDelay;
            targetAgent = skillConfig.PersisentSkillAgent;
        }

        /// <summary>
        /// For events without timing: both times and the delay stay 0, and there is no target
        /// agent.
        /// </summary>
        public SkillInfo(int index, string? skillID, int count, FIntVector2 targetPos)
        {
            skillIndex = index;
            this.skillID = skillID;
            skillCount = count;
            this.targetPos = targetPos;
        }

        /// <summary>
        /// Sets everything but comboCount directly, for callers that have the values without a
        /// configuration.
        /// </summary>
        public SkillInfo(int skillIndex, int skillCount, int rechargeTime, int disabledTime, FIntVector2 targetPos,
            FIntVector2 targetVec, string? skillID, bool isUserTriggered, SimAgent? targetAgent, int persistentDelay)
        {
            this.skillIndex = skillIndex;
            this.skillCount = skillCount;
            this.rechargeTime = rechargeTime;
            this.disabledTime = disabledTime;
            this.targetPos = targetPos;
            this.targetVec = targetVec;
            this.skillID = skillID;
            this.isUserTriggered = isUserTriggered;
            this.targetAgent = targetAgent;
            this.persistentDelay = persistentDelay;
        }
    }

    /// <summary>
    /// The time is stored unconverted in maxTimeMs, so a caller that counts in ticks has to convert
    /// it first.
    /// </summary>
    public sealed class SkillTelegraphInfo(string? skillId, int skillIndex, int maxTime, FIntVector2 position)
    {
        public int skillIndex = skillIndex;
        public string? skillId = skillId;
        public int maxTimeMs = maxTime;
        public FIntVector2 position = position;
    }

    public sealed class SkillSplashInfo(FIntVector2 position, int range)
    {
        public FIntVector2 position = position;
        public int range = range;
    }
}
