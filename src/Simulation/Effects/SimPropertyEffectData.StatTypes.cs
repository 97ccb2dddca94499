/*
 * Names the stats as text, so that an effect record's TargetStatType can be compared with them
 * directly. Being constants, they also serve as case labels and patterns, as in FinishBuff and
 * IsImmediateBoost. The text is what the records must match exactly, case included; renaming a
 * constant changes nothing for the data, while changing its text cuts off the records that use it.
 * STAT_TYPES gathers keys in one array that can be searched or indexed.
 */
namespace Brask.Simulation;

/// <summary>The stat keys that effects act on.</summary>
public sealed partial record SimPropertyEffectData
{
    /// <summary>
    /// Not the same as a record without a stat, whose TargetStatType is an empty string; STAT_TYPES
    /// lists both.
    /// </summary>
    public const string STAT_TYPES_NONE = "NONE";
    /// <summary>
    /// In a BUFF, this key, HEALTH_PERCENT and MAX_MANA make IsImmediateBoost true; with another
    /// effect type they don't.
    /// </summary>
    public const string STAT_TYPES_HEALTH = "HEALTH";
    public const string STAT_TYPES_ATTACK = "ATTACK";
    public const string STAT_TYPES_DEFENSE = "DEFENSE";
    public const string STAT_TYPES_EVADE = "EVADE";
    public const string STAT_TYPES_ACCURACY = "ACCURACY";
    public const string STAT_TYPES_CRIT_CHANCE = "CRIT_CHANCE";
    public const string STAT_TYPES_CRIT_BONUS = "CRIT_BONUS";
    public const string STAT_TYPES_PROC_CHANCE = "PROC_CHANCE";
    public const string STAT_TYPES_STUN = "STUN";
    public const string STAT_TYPES_PETRIFY = "PETRIFY";
    public const string STAT_TYPES_FREEZE = "FREEZE";
    public const string STAT_TYPES_BOOST = "BOOST";
    public const string STAT_TYPES_SLOW = "SLOW";
    public const string STAT_TYPES_SILENCE = "SILENCE";
    public const string STAT_TYPES_SKILL_COOLDOWN = "SKILL_COOLDOWN";
    public const string STAT_TYPES_SKILL_POWER = "SKILL_POWER";
    public const string STAT_TYPES_AFFINITY_DAMAGE = "AFFINITY_DAMAGE";
    public const string STAT_TYPES_AFFINITY_DEFENSE = "AFFINITY_DEFENSE";
    public const string STAT_TYPES_AFFINITY_VULNERABLE = "AFFINITY_VULNERABLE";
    public const string STAT_TYPES_LOOT = "LOOT";
    public const string STAT_TYPES_LEECH_ON_KILL = "LEECH_ON_KILL";
    public const string STAT_TYPES_LEECH_ON_DAMAGE = "LEECH_ON_DAMAGE";
    public const string STAT_TYPES_KNOCKDOWN = "KNOCKDOWN";
    public const string STAT_TYPES_DMG_REVENGE = "DMG_REVENGE";
    public const string STAT_TYPES_PREVENT_HEAL = "PREVENT_HEAL";
    public const string STAT_TYPES_ATTACK_FLAT = "ATTACK_FLAT";
    public const string STAT_TYPES_DEFENSE_FLAT = "DEFENSE_FLAT";
    public const string STAT_TYPES_CRIT_CHANCE_PERCENT = "CRIT_CHANCE_PERCENT";
    public const string STAT_TYPES_CRIT_BONUS_PERCENT = "CRIT_BONUS_PERCENT";
    public const string STAT_TYPES_RESIST = "RESIST";
    public const string STAT_TYPES_MULTI_STRIKE = "MULTI_STRIKE";
    public const string STAT_TYPES_SECOND_STRIKE = "SECOND_STRIKE";
    public const string STAT_TYPES_DISARMING = "DISARMING";
    public const string STAT_TYPES_STUNNING = "STUNNING";
    public const string STAT_TYPES_HEALTH_PERCENT = "HEALTH_PERCENT";
    public const string STAT_TYPES_ATTACK_SPEED_FLAT = "ATTACK_SPEED_FLAT";
    public const string STAT_TYPES_ATTACK_SPEED = "ATTACK_SPEED";
    /// <summary>
    /// When such an effect ends, FinishBuff runs the record named by its ChainPropEffectID at once,
    /// with the same source and level. Without a chained record, it just ends.
    /// </summary>
    public const string STAT_TYPES_SPOIL = "SPOIL";
    public const string STAT_TYPES_MOVE_SPEED = "MOVE_SPEED";
    /// <summary>
    /// Looked up on the source of a basic attack, which may then hit its own source. A total power
    /// of 0 leaves the attack as it is.
    /// </summary>
    public const string STAT_TYPES_MADNESS = "MADNESS";
    /// <summary>
    /// The text is LEADER_ENRAGE, without the final D of the constant's name, and records must use
    /// the text.
    /// </summary>
    public const string STAT_TYPES_LEADER_ENRAGED = "LEADER_ENRAGE";
    public const string STAT_TYPES_LEADER_REINFORCEMENTS = "LEADER_REINFORCEMENTS";
    /// <summary>
    /// Its running damage is kept in HealthDelta under the record's id, so two records with this
    /// stat count separately.
    /// </summary>
    public const string STAT_TYPES_HEALTH_PERCENT_DELTA = "HEALTH_PERCENT_DELTA";
    /// <summary>
    /// When this effect ends on an agent whose AIType is LURE, FinishBuff kills that agent; on
    /// others it only expires.
    /// </summary>
    public const string STAT_TYPES_LURE = "LURE";
    public const string STAT_TYPES_ENDURE = "ENDURE";
    /// <summary>
    /// Counted like HEALTH_PERCENT_DELTA, but in AffinityDmgDelta, so the two sums don't mix.
    /// </summary>
    public const string STAT_TYPES_AFFINITY_DMG_DELTA = "AFFINITY_DMG_DELTA";
    public const string STAT_TYPES_CHAIN_TO_TARGET_ON_BASIC_ATTACK_DMG = "CHAIN_TO_TARGET_ON_BASIC_ATTACK_DMG";
    public const string STAT_TYPES_STUN_RESIST = "STUN_RESIST";
    public const string STAT_TYPES_ATTACK_RANGED = "ATTACK_RANGED";
    public const string STAT_TYPES_ATTACK_MELEE = "ATTACK_MELEE";
    public const string STAT_TYPES_HEAL_BUFF = "HEAL_BUFF";
    public const string STAT_TYPES_MANA = "MANA";
    public const string STAT_TYPES_MANA_GAIN_PERCENT = "MANA_GAIN_PERCENT";
    public const string STAT_TYPES_HIT_STUN = "HIT_STUN";
    public const string STAT_TYPES_TRICK = "TRICK";
    /// <summary>
    /// Has the same text as STAT_TYPES_ENDURE, so no comparison can tell them apart, and a switch
    /// with both as case labels won't compile.
    /// </summary>
    public const string STAT_TYPES_ENDURE_ATTACK = "ENDURE";
    public const string STAT_TYPES_FLEE_TIME = "FLEE_TIME";
    public const string STAT_TYPES_MAX_MANA = "MAX_MANA";

    /// <summary>
    /// The empty string is at index 0, NONE at 1 and HEALTH at 2; a key inserted in the middle
    /// shifts the index of those after it. The field is readonly, but its elements can still be
    /// overwritten, and each reader shares this one array.
    /// </summary>
    public static readonly string[] STAT_TYPES =
    [
        "",
        STAT_TYPES_NONE,
        STAT_TYPES_HEALTH,
        STAT_TYPES_ATTACK,
        STAT_TYPES_DEFENSE,
        STAT_TYPES_EVADE,
        STAT_TYPES_ACCURACY,
        STAT_TYPES_CRIT_CHANCE,
        STAT_TYPES_CRIT_BONUS,
        STAT_TYPES_PROC_CHANCE,
        STAT_TYPES_STUN,
        STAT_TYPES_PETRIFY,
        STAT_TYPES_FREEZE,
        STAT_TYPES_BOOST,
        STAT_TYPES_SLOW,
        STAT_TYPES_SILENCE,
        STAT_TYPES_SKILL_COOLDOWN,
        STAT_TYPES_SKILL_POWER,
        STAT_TYPES_AFFINITY_DAMAGE,
        STAT_TYPES_AFFINITY_DEFENSE,
        STAT_TYPES_AFFINITY_VULNERABLE,
        STAT_TYPES_LOOT,
        STAT_TYPES_LEECH_ON_KILL,
        STAT_TYPES_LEECH_ON_DAMAGE,
        STAT_TYPES_KNOCKDOWN,
        STAT_TYPES_DMG_REVENGE,
        STAT_TYPES_PREVENT_HEAL,
        STAT_TYPES_ATTACK_FLAT,
        STAT_TYPES_DEFENSE_FLAT,
        STAT_TYPES_CRIT_CHANCE_PERCENT,
        STAT_TYPES_CRIT_BONUS_PERCENT,
        STAT_TYPES_RESIST,
        STAT_TYPES_MULTI_STRIKE,
        STAT_TYPES_SECOND_STRIKE,
        STAT_TYPES_DISARMING,
        STAT_TYPES_STUNNING,
        STAT_TYPES_HEALTH_PERCENT,
        STAT_TYPES_ATTACK_SPEED_FLAT,
        STAT_TYPES_ATTACK_SPEED,
        STAT_TYPES_SPOIL,
        STAT_TYPES_MOVE_SPEED,
        STAT_TYPES_MADNESS,
        STAT_TYPES_LEADER_ENRAGED,
        STAT_TYPES_LEADER_REINFORCEMENTS,
        STAT_TYPES_HEALTH_PERCENT_DELTA,
        STAT_TYPES_LURE,
        STAT_TYPES_ENDURE,
        STAT_TYPES_AFFINITY_DMG_DELTA,
        STAT_TYPES_CHAIN_TO_TARGET_ON_BASIC_ATTACK_DMG,
        STAT_TYPES_STUN_RESIST,
        STAT_TYPES_ATTACK_RANGED,
        STAT_TYPES_ATTACK_MELEE,
        STAT_TYPES_HEAL_BUFF,
        STAT_TYPES_MANA,
        STAT_TYPES_MANA_GAIN_PERCENT,
        STAT_TYPES_HIT_STUN,
        STAT_TYPES_TRICK,
    ];
}
