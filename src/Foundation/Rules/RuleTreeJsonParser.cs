/*
 * Builds a rule tree from JSON by recursive descent. Parse reads the whole text into a token, then
 * ParseJsonTree walks it and carries along the group that new nodes join. "$and" and "$or" open
 * groups, and other members go to ParseParameter, which makes a leaf or, for a list operator, a
 * group of leaves. No group is open at the start, so the first "$and" or "$or" supplies the root.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Pellam.RuleTrees;

/// <summary>
/// Reads a condition such as <c>{"$and": [{"race": "human"}, {"class": {"$in": ["archer", "mage"]}}]}</c>. All comparisons
/// are string comparisons.
/// </summary>
public static class RuleTreeJsonParser
{
    public const string OperatorAnd = "$and";
    public const string OperatorOr = "$or";
    public const string OperatorNotEqual = "$ne";
    public const string OperatorIn = "$in";
    public const string OperatorNotIn = "$nin";

    /// <returns>Null for an empty string.</returns>
    /// <exception cref="JsonException">
    /// The text is no JSON object, or a comparison stands outside every "$and" and "$or".
    /// </exception>
    public static RuleTree? Parse(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        if (Read(text) is not JObject document)
            throw new JsonException($"A condition must be a JSON object: {text}");

        // An object without members leaves the tree without a root, which Eval treats as met.
        var tree = new RuleTree();
        ParseJsonTree(document, null, tree);
        return tree;
    }

    private static JToken Read(string text)
    {
        // Don't parse date-like strings as dates.
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        var document = JToken.ReadFrom(reader);
        while (reader.Read())
        {
            // The reader fails on anything but a comment after the document.
        }
        return document;
    }

    private static void ParseJsonTree(JToken value, CompositeRule? current, RuleTree tree)
    {
        // An array's elements join the current group, without one of their own; a plain value has
        // no children and adds nothing.
        if (value is not JObject group)
        {
            foreach (var child in value.Children())
                ParseJsonTree(child, current, tree);
            return;
        }

        foreach (var member in group.Properties())
        {
            if (member.Name is OperatorAnd or OperatorOr)
            {
                var nested = tree.CreateCompositeRule();
                nested.logicOp = member.Name == OperatorOr ? CompositeRule.LogicOp.Or : CompositeRule.LogicOp.And;
                current?.AddChild(nested);
                if (current == null)
                {
                    // The first group is the root; what follows it in the same object belongs to it.
                    tree.SetRoot(nested);
                    // With {"$and": [...], "race": "human"} the race joins the AND group; with the
                    // race first, no group is open yet and parsing fails.
                    current = nested;
                }
                ParseJsonTree(member.Value, nested, tree);
            }
            else
            {
                ParseParameter(member, current, tree);
            }
        }
    }

    private static void ParseParameter(JProperty member, CompositeRule? current, RuleTree tree)
    {
        if (member.Value.Type == JTokenType.String)
        {
            CreateStringRule(tree, current, Rule.LogicOp.Equal, member.Name, TextOf(member.Value));
            return;
        }

        // Only the first member of the object is read. A bare number, a bare array or an empty
        // object adds no comparison.
        if (member.Value is not JObject comparison || comparison.Properties().FirstOrDefault() is not { } first)
            return;

        // For "class", {"$in": ["archer", "mage"]} becomes class == archer OR class == mage, and
        // "$nin" becomes class != archer AND class != mage. An operator not listed here adds
        // nothing.
        switch (first.Name)
        {
            case OperatorNotEqual:
                CreateStringRule(tree, current, Rule.LogicOp.NotEqual, member.Name, TextOf(first.Value));
                break;
            case OperatorIn:
                CreateCompositeParent(
                    tree, current, CompositeRule.LogicOp.Or, Rule.LogicOp.Equal, member.Name, first.Value);
                break;
            case OperatorNotIn:
                CreateCompositeParent(
                    tree, current, CompositeRule.LogicOp.And, Rule.LogicOp.NotEqual, member.Name, first.Value);
                break;
        }
    }

    private static void CreateStringRule(
        RuleTree tree, CompositeRule? composite, Rule.LogicOp logicOp, string key, string value)
    {
        // A leaf needs a group to hold it, because this parser makes only groups the root.
        if (composite == null)
            throw OutsideEveryGroup(key);

        var rule = tree.CreateRule();
        // String rules read string values only, so a value supplied through AddValueInt alone is
        // not found and the comparison fails.
        rule.valueType = Rule.ValueType.String;
        rule.logicOp = logicOp;
        rule.key = key;
        rule.stringValue = value;
        composite.AddChild(rule);
    }

    private static void CreateCompositeParent(
        RuleTree tree, CompositeRule? composite, CompositeRule.LogicOp groupOp, Rule.LogicOp leafOp,
        string key, JToken container)
    {
        if (composite == null)
            throw OutsideEveryGroup(key);

        var group = tree.CreateCompositeRule();
        group.logicOp = groupOp;
        if (container is JArray values)
        {
            foreach (var value in values)
                CreateStringRule(tree, group, leafOp, key, TextOf(value));
        }
        composite.AddChild(group);
    }

    private static JsonException OutsideEveryGroup(string key) =>
        new($"The comparison of '{key}' stands outside every \"{OperatorAnd}\" and \"{OperatorOr}\"");

    /// <summary>
    /// Strings come without their quotes and the rest becomes compact JSON text: 3 gives "3", true
    /// gives "true" and null gives "null".
    /// </summary>
    private static string TextOf(JToken value) =>
        value.Type == JTokenType.String ? value.Value<string>()! : value.ToString(Formatting.None);
}
