using System.Globalization;
using Brask.Simulation;

namespace Brask.Gameplay.Combat;

/// <summary>A test on a simulation event: its type and, optionally, a comparison of its integer argument.</summary>
public sealed record Condition
{
    public SimEventTypes EventType;
    public int Value;

    /// <summary>An index into <see cref="CombatConditionSet.OPERATORS"/>; any other value tests equality.</summary>
    public int Operator;

    public bool HasOperation;

    public string OperatorString => CombatConditionSet.OPERATORS.ElementAtOrDefault(Operator) ?? "==";

    /// <summary>Reads the form used in templates: "USE_SKILL" or "COMPLETE_WAVE>=2".</summary>
    public static Condition Parse(string text)
    {
        int nameEnd = text.AsSpan().IndexOfAny("=<>!");
        string name = nameEnd < 0 ? text : text[..nameEnd];
        if (!Enum.TryParse(name, out SimEventTypes type))
            throw new FormatException($"There is no simulation event '{name}'");
        if (nameEnd < 0)
            return new() { EventType = type };

        string number = text[nameEnd..].TrimStart('=', '<', '>', '!');
        int code = Array.IndexOf(CombatConditionSet.OPERATORS, text[nameEnd..^number.Length]);
        return code >= 0 && int.TryParse(number, CultureInfo.InvariantCulture, out int value)
            ? new() { EventType = type, Operator = code, Value = value, HasOperation = true }
            : throw new FormatException($"'{text}' is not a comparison such as '{name}>=2'");
    }

    public bool Check(SimEventTypes e, int arg) => e == EventType && (!HasOperation || Operator switch
    {
        1 => arg < Value,
        2 => arg > Value,
        3 => arg <= Value,
        4 => arg >= Value,
        5 => arg != Value,
        _ => arg == Value,
    });
}
