/*
 * Defines the event arguments for deaths, changes of health or mana, property effects and the end
 * of a match. They only carry data from the code that posts an event to the listeners that read
 * it. PropertyEffectInfo is lent by SimEventPool and refilled through Init, so a listener that
 * needs it after the tick has to copy its values. The other types have no pool there and are
 * created for their event.
 */
namespace Brask.Simulation;

public sealed partial class SimEvent
{
    /// <summary>
    /// The killing skill's id may be null, so a reader has to expect a death without one.
    /// </summary>
    public sealed class DeathInfo(int killFrame, string? deathBySkillId, AITypes aiType,
        bool isDraggedSkill)
    {
        public int KillFrame = killFrame;
        public string? DeathBySkillId = deathBySkillId;
        public AITypes AIType = aiType;
        public bool IsDraggedSkill = isDraggedSkill;
    }

    /// <summary>A change of health or mana.</summary>
    public sealed class AdjustHealthInfo
    {
        public int tick;
        public int amount;
        public int newHealth;
        public int maxHealth;
        public bool critical;
        public SimMercenaryData.AffinityTypes affinityType;
        public int affinityAdjust;
        public bool causedDeath;
        public int sourceAgentID;
        public int targetAgentID;
        public bool simHit;
        public int comboCount;
        public bool endured;
        public string? skillID;
        public string? propEffectID;
        public bool isDraggedSkill;
        public SimSkillData.ActivationTypes activationType;

        /// <summary>
        /// Leaves numbers at 0, flags false and ids null until the caller fills the fields.
        /// </summary>
        public AdjustHealthInfo()
        {
        }

        /// <summary>
        /// Neither endured nor isDraggedSkill is a parameter; both stay false unless the caller
        /// sets them afterwards.
        /// </summary>
        public AdjustHealthInfo(string? skillID, string? propEffectID, int tick, int amount, int newHealth,
            int maxHealth, bool critical, SimMercenaryData.AffinityTypes affinityType, int affinityAdjust,
            bool killingBlow, int sourceID, int targetId, bool simHit, int comboCount,
            SimSkillData.ActivationTypes activationType)
        {
            this.skillID = skillID;
            this.propEffectID = propEffectID;
            this.tick = tick;
            this.amount = amount;
            this.newHealth = newHealth;
            this.maxHealth = maxHealth;
            this.critical = critical;
            this.affinityType = affinityType;
            this.affinityAdjust = affinityAdjust;
            causedDeath = killingBlow;
            sourceAgentID = sourceID;
            targetAgentID = targetId;
            this.simHit = simHit;
            this.comboCount = comboCount;
            this.activationType = activationType;
        }

        /// <summary>
        /// Prints only some of the fields: two changes that differ just in causedDeath,
        /// propEffectID or comboCount give the same text.
        /// </summary>
        public override string ToString() =>
            $"[AdjustHealthInfo] {sourceAgentID}->{targetAgentID}, {skillID},{tick},{amount},{newHealth},{maxHealth},{critical}";
    }

    public sealed class PropertyEffectInfo
    {
        public SimPropertyEffectData.EffectTypes effectType;
        public string? statType;
        public string? statusEffectDataID;
        public string? propertyId;
        public int targetAgentId;
        public int duration;
        public int startTick;
        public FIntVector2 position;

        /// <summary>
        /// Overwrites the fields of a pooled object and returns it, so that taking and filling fit
        /// in one expression. The position is no parameter: it keeps the value of the object's
        /// previous use until the caller assigns it.
        /// </summary>
        public PropertyEffectInfo Init(int targetAgentId, string? propertyId,
            SimPropertyEffectData.EffectTypes effectType, string? statType, string? statusEffectDataID, int duration,
            int startTick)
        {
            this.targetAgentId = targetAgentId;
            this.propertyId = propertyId;
            this.effectType = effectType;
            this.statType = statType;
            this.statusEffectDataID = statusEffectDataID;
            this.duration = duration;
            this.startTick = startTick;
            return this;
        }
    }

    /// <summary>
    /// The log and the health table are held by reference, so entries added to them after
    /// construction show up here too.
    /// </summary>
    public sealed class EndMatchInfo(SimSystem.ResultTypes resultType, SimGameEventLog gameEventLog,
        Dictionary<string, int> playerHealth)
    {
        public SimSystem.ResultTypes resultType = resultType;
        public SimGameEventLog gameEventLog = gameEventLog;

        /// <summary>Remaining health in percent by the hero's instance id.</summary>
        public Dictionary<string, int> playerHealth = playerHealth;
    }
}
