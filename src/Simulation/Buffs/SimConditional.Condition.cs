/*
 * Compares an agent's health, or its percentage, with a fixed whole number. GetValue reads the
 * stat and reports whether it knows it, and the static Evaluate then compares the two numbers. The
 * conditions are built by the parser in the other half of SimConditional, which also joins them.
 */
namespace Brask.Simulation;

public sealed partial class SimConditional
{
    public enum Op
    {
        Less = 0,
        Greater = 1,
        Equal = 2,
        LEqual = 3,
        GEqual = 4,
    }

    public sealed record Condition(string stat, Op opType, int value)
    {
        public bool Evaluate(SimAgent agent)
        {
            // An unknown stat reads as 0, so without the isValid check it would pass a test such
            // as "<=30".
            int current = GetValue(agent, out bool isValid);
            return isValid && Evaluate(current);
        }

        public bool Evaluate(int current) => Evaluate(current, value, opType);

        /// <summary>
        /// The bounds count only for LEqual and GEqual: 30 against 30 holds for LEqual, not for
        /// Less. An undefined operator yields false.
        /// </summary>
        public static bool Evaluate(int value, int target, Op op) => op switch
        {
            Op.Less => value < target,
            Op.Greater => value > target,
            Op.Equal => value == target,
            Op.LEqual => value <= target,
            Op.GEqual => value >= target,
            _ => false,
        };

        public int GetValue(SimAgent agent, out bool isValid)
        {
            isValid = stat is SimPropertyEffectData.STAT_TYPES_HEALTH or SimPropertyEffectData.STAT_TYPES_HEALTH_PERCENT;
            return stat switch
            {
                SimPropertyEffectData.STAT_TYPES_HEALTH => agent.Registers.Health,
                SimPropertyEffectData.STAT_TYPES_HEALTH_PERCENT => agent.Registers.HealthPercent,
                _ => 0,
            };
        }

        public override string ToString() => $"[Condition] value={value}, stat={stat}, op={opType}";
    }
}
