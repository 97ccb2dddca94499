using Brask.Simulation;

namespace Brask.Gameplay.Combat;

/// <summary>The simulation events that start or stop a skill, an effect controller or a transform responder.</summary>
public sealed record CombatConditionSet : IRenderable
{
    public static readonly string[] OPERATORS = ["==", "<", ">", "<=", ">=", "!="];

    public List<Condition> Conditions = [];

    /// <summary>All conditions must hold, rather than any.</summary>
    public bool And;

    public string DisplayName => string.Join(' ', Conditions.Select(condition => condition.EventType));
    public bool Collapsed { get; set; }

    /// <summary>Reads the form used in templates: conditions separated by blanks.</summary>
    public static CombatConditionSet Parse(string text) =>
        new() { Conditions = [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Condition.Parse)] };

    /// <summary>An editor's label for the argument of a condition.</summary>
    public static string ArgType(SimEventTypes type) => "Arg";

    /// <summary>An argument that is not a plain integer always passes.</summary>
    public bool Check(SimEventTypes e, object? arg) => arg is not int number || Check(e, number);

    public bool Check(SimEventTypes e, int arg)
    {
        foreach (var condition in Conditions)
            if (condition.Check(e, arg) != And)
                return !And;
        return And || Conditions.Count == 0;
    }

    public bool Render() => true;
}
