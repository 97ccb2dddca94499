/*
 * Checks how RuleTreeJsonParser turns JSON conditions into rule trees and which texts it refuses.
 * Each parsed tree is written out as one line, so a theory can compare ids, nesting, operators and
 * constants at once.
 */
using Brask.Pellam.RuleTrees;
using Newtonsoft.Json;

namespace Brask.Tests.Rules;

/// <summary>
/// Ids count in the order of writing, parents first. "$in" becomes an Or of Equal and "$nin" an And
/// of NotEqual. The first group is the root, and entries after it join it as children. Nulls, empty
/// values and objects with two operators are left out, which can leave an empty group.
/// </summary>
public class RuleTreeJsonParserTests
{
    // Written as: id, group or comparison, children in brackets.
    [Theory]
    [InlineData("{}", "")]
    [InlineData(
        """{"$and": [{"race": "human"}, {"class": {"$in": ["archer", "mage"]}}]}""",
        "0 And(1 race Equal human, 2 Or(3 class Equal archer, 4 class Equal mage))")]
    [InlineData("""{"$or": {"a": "x"}, "b": "y"}""", "0 Or(1 a Equal x, 2 b Equal y)")]
    [InlineData("""{"$and": {"a": "x"}, "$or": {"b": "y"}}""", "0 And(1 a Equal x, 2 Or(3 b Equal y))")]
    [InlineData(
        """{"$and": {"a": {"$ne": 5}, "b": {"$nin": [true, 1.5]}}}""",
        "0 And(1 a NotEqual 5, 2 And(3 b NotEqual true, 4 b NotEqual 1.5))")]
    [InlineData("""{"$and": {"day": "2020-01-01T00:00:00Z"}}""", "0 And(1 day Equal 2020-01-01T00:00:00Z)")]
    [InlineData("""{"$and": {"a": 1, "b": null, "c": [], "d": {"$gt": 1, "$ne": 2}, "e": {}}}""", "0 And()")]
    public void Conditions_become_trees(string json, string expected) =>
        Assert.Equal(expected, Write(RuleTreeJsonParser.Parse(json)!));

    /// <summary>
    /// Blank text fails, unlike empty text below. A plain comparison may not come first, even when
    /// a group follows it.
    /// </summary>
    [Theory]
    [InlineData("  ")]
    [InlineData("{")]
    [InlineData("[]")]
    [InlineData("\"text\"")]
    [InlineData("{} {}")]
    [InlineData("""{"a": "x"}""")]
    [InlineData("""{"a": {"$in": []}, "$and": {}}""")]
    public void A_condition_that_makes_no_sense_fails(string json) =>
        Assert.ThrowsAny<JsonException>(() => RuleTreeJsonParser.Parse(json));

    [Fact]
    public void No_text_is_no_condition() => Assert.Null(RuleTreeJsonParser.Parse(""));

    private static string Write(RuleTree tree)
    {
        IRuleEvaluable? root = null;
        // The root is visited first, and the assignment keeps only that node. A tree without nodes
        // leaves it null and is written as empty text.
        tree.TraverseDepthFirst((node, _) => root ??= node);
        return root == null ? "" : Write(root);
    }

    /// <summary>
    /// Constants are read from stringValue, whatever their JSON type. An unknown kind of node gives
    /// a question mark, which no expected text contains.
    /// </summary>
    private static string Write(IRuleEvaluable node) => node switch
    {
        Rule rule => $"{rule.Id} {rule.key} {rule.logicOp} {rule.stringValue}",
        CompositeRule group => $"{group.Id} {group.logicOp}({string.Join(", ", group.Children.Select(Write))})",
        _ => "?",
    };
}
