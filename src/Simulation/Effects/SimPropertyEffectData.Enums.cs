/*
 * Defines what an effect does, whom it may land on and how long it lasts.
 */
namespace Brask.Simulation;

public sealed partial record SimPropertyEffectData
{
    /// <summary>
    /// The order matters: IsEvadable accepts values up to DAMAGE_UNDEAD, so 0 to 6 can be evaded
    /// but DAMAGE_PERCENT, at 16, can't.
    /// </summary>
    public enum EffectTypes
    {
        DAMAGE = 0,
        DAMAGE_ATK = 1,
        DAMAGE_DEF = 2,
        DAMAGE_STATUS = 3,
        DAMAGE_PIERCE = 4,
        DAMAGE_AFFINITY = 5,
        DAMAGE_UNDEAD = 6,
        HEAL = 7,
        DOT = 8,
        HOT = 9,
        BUFF = 10,
        DEBUFF = 11,
        CLEANSE = 12,
        LEECH = 13,
        HIDDEN = 14,
        SUMMON = 15,
        DAMAGE_PERCENT = 16,
    }

    /// <summary>Whom the effect may land on, seen from its source.</summary>
    public enum TargetTypes
    {
        SELF = 0,
        FRIENDLY = 1,
        ENEMY = 2,
        FRIENDLY_EXCLUDE_SELF = 3,
    }

    public enum Lifespan
    {
        INSTANT = 0,
        DURATION = 1,
        REPEAT = 2,
        REPEAT_FOREVER = 3,
        FOREVER = 4,
    }
}
