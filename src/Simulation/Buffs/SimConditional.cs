/*
 * Splits each text at its comparison sign into a stat name and a number when the object is built,
 * so that Evaluate only has to compare. SimBuffManager evaluates the result at changes of health.
 */
using System.Globalization;

namespace Brask.Simulation;

/// <summary>Conditions on an agent's health, such as "HEALTH_PERCENT&lt;=30"; all of them have to hold.</summary>
public sealed partial class SimConditional
{
    /// <summary>
    /// The two-character signs must come first. If "&lt;" were tried before "&lt;=",
    /// "HEALTH&lt;=30" would leave "=30" as its number, which does not parse.
    /// </summary>
    private static readonly (string Sign, Op Op)[] operators =
        [("<=", Op.LEqual), (">=", Op.GEqual), ("<", Op.Less), (">", Op.Greater), ("=", Op.Equal)];

    private readonly List<Condition> parsedConditions = [];

    /// <summary>Texts that are no condition are left out.</summary>
    public SimConditional(List<string> conditions)
    {
        foreach (string text in conditions)
        {
            if (ParseCondition(text) is { } condition)
                parsedConditions.Add(condition);
        }
    }

    /// <summary>
    /// Stops at the first condition that fails. With no parsed condition the result is true.
    /// </summary>
    public bool Evaluate(SimAgent agent)
    {
        foreach (var condition in parsedConditions)
        {
            if (!condition.Evaluate(agent))
                return false;
        }
        return true;
    }

    public static Condition? ParseCondition(string text)
    {
        foreach (var (sign, op) in operators)
        {
            int index = text.IndexOf(sign, StringComparison.Ordinal);
            // IndexOf gives -1 for a missing sign, and 0 means that no stat name precedes it; both
            // move on to the next sign.
            if (index > 0)
                return ConstructCondition(text, index, sign.Length, op);
        }
        return null;
    }

    public static Condition ConstructCondition(string text, int index, int length, Op op)
    {
        // "HEALTH<=30" has index 6 and length 2, so the number starts at 8. Spaces around the
        // number are accepted, but the stat name is not trimmed. A failed parse leaves 0.
        _ = int.TryParse(text.AsSpan(index + length), NumberStyles.Integer, CultureInfo.InvariantCulture, out int value);
        return new(text[..index], op, value);
    }
}
