namespace Brask.Simulation;

public sealed partial record SimSkillData
{
    public enum SkillTypes
    {
        ATTACK = 0,
        HEAL = 1,
        SUPPORT = 2,
        PASSIVE = 3,
    }

    public enum ActivationTypes
    {
        /// <summary>The basic attack.</summary>
        ATTACK = 0,

        /// <summary>An active skill with cooldown and mana.</summary>
        USE = 1,

        /// <summary>Applied once to each agent that enters its pattern.</summary>
        PASSIVE = 2,

        /// <summary>Fires once, when its conditions hold.</summary>
        CONDITIONAL = 3,

        OVERDRIVE = 4,
        BREAK = 5,
    }

    public enum CastTypes
    {
        /// <summary>The effects fire at once.</summary>
        SINGLE = 0,

        /// <summary>A persistent skill agent carries the effects.</summary>
        PERSIST = 1,
    }

    public enum CastStyles
    {
        NONE = 0,
        MOVEMENT = 1,
        STATIONARY = 2,
        SELF = 3,

        /// <summary>The persistent agent follows its caster.</summary>
        PERSISTENT_MOVEMENT = 4,

        RANDOM = 5,
        MOVE_DIST = 6,

        /// <summary>The persistent agent chases the nearest enemy.</summary>
        TRACK_TARGETS = 7,
    }
}
