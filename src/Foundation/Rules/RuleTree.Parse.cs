/*
 * Turns one line of text into a tree with a single AND group as root and one leaf per comparison.
 * Parse splits at semicolons and drops empty pieces, then ParseComparison splits each piece at
 * spaces and picks the value type from how the constant looks. Empty text gives a group without
 * children, which is met.
 */
using System.Globalization;

namespace Brask.Pellam.RuleTrees;

// The one-line form for templates.
public sealed partial class RuleTree
{
    /// <summary>Reads comparisons that must all hold, such as "Team == 1; AgentHealth &lt; 30; Race != beast".</summary>
    /// <exception cref="FormatException">A comparison is malformed.</exception>
    public static RuleTree Parse(string text)
    {
        var tree = new RuleTree();
        var all = tree.CreateCompositeRule();
        all.logicOp = CompositeRule.LogicOp.And;
        foreach (string comparison in text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            all.AddChild(tree.ParseComparison(comparison));
        tree.SetRoot(all);
        return tree;
    }

    private Rule ParseComparison(string comparison)
    {
        // Spaces are the separators, so "Team==1" and a value of two words are both rejected.
        if (comparison.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var key, var sign, var value])
            throw new FormatException($"'{comparison}' is not a name, an operator and a value");
        var rule = CreateRule();
        rule.key = key;
        rule.logicOp = sign switch
        {
            "<" => Rule.LogicOp.Less,
            ">" => Rule.LogicOp.More,
            "==" => Rule.LogicOp.Equal,
            "<=" => Rule.LogicOp.LessEqual,
            ">=" => Rule.LogicOp.MoreEqual,
            "!=" => Rule.LogicOp.NotEqual,
            _ => throw new FormatException($"'{sign}' is not one of < > == <= >= !="),
        };
        // The order decides the type: 30 is an int, true a flag, the rest strings. A number too
        // large for int, such as 3000000000, thus becomes a string.
        if (int.TryParse(value, CultureInfo.InvariantCulture, out rule.intValue))
            rule.valueType = Rule.ValueType.Int;
        else if (bool.TryParse(value, out rule.boolValue))
            rule.valueType = Rule.ValueType.Bool;
        else
            (rule.valueType, rule.stringValue) = (Rule.ValueType.String, value);
        return rule;
    }
}
