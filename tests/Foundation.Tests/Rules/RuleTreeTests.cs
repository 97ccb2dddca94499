/*
 * Checks how rules and groups are evaluated and how a RuleTree is stored and loaded. Evaluation
 * runs against one shared set of values, which the tests only read. Trees are built by creating
 * nodes through the tree, which hands out the ids, and then linking them. For storage, Flatten
 * fills the serialized members, and a tree given those members builds its nodes from them.
 */
using Brask.Pellam.RuleTrees;

namespace Brask.Tests.Rules;

public class RuleTreeTests
{
    private static readonly RuleParamValues Hero = Values();

    private static RuleParamValues Values()
    {
        var values = new RuleParamValues();
        values.AddValueInt("level", 10);
        values.AddValueString("race", "human");
        values.AddValueBool("leader", true);
        return values;
    }

    /// <summary>
    /// The hero's level of 10 stands on the left: Less is false against 9, true against 11 and
    /// false against 10, in the order of the columns.
    /// </summary>
    [Theory]
    [InlineData(Rule.LogicOp.Less, false, true, false)]
    [InlineData(Rule.LogicOp.More, true, false, false)]
    [InlineData(Rule.LogicOp.Equal, false, false, true)]
    [InlineData(Rule.LogicOp.LessEqual, false, true, true)]
    [InlineData(Rule.LogicOp.MoreEqual, true, false, true)]
    [InlineData(Rule.LogicOp.NotEqual, true, true, false)]
    public void Numbers_compare_with_the_constant_on_the_right(
        Rule.LogicOp logicOp, bool with9, bool with11, bool with10)
    {
        bool Level(int constant) =>
            new Rule(0) { key = "level", logicOp = logicOp, intValue = constant }.Eval(Hero);

        Assert.Equal((with9, with11, with10), (Level(9), Level(11), Level(10)));
    }

    [Fact]
    public void A_rule_fails_on_a_value_that_is_missing_or_of_another_kind()
    {
        // NotEqual would hold if a missing value merely counted as different, so false here shows
        // that the rule itself fails.
        Assert.False(new Rule(0) { key = "rank", logicOp = Rule.LogicOp.NotEqual }.Eval(Hero));
        // The value is a text, while a rule without a valueType compares numbers.
        Assert.False(new Rule(0) { key = "race", logicOp = Rule.LogicOp.NotEqual }.Eval(Hero));
        // The kinds agree here, but Bool has no order, so Less cannot hold.
        Assert.False(
            new Rule(0) { key = "leader", valueType = Rule.ValueType.Bool, logicOp = Rule.LogicOp.Less }.Eval(Hero));
    }

    /// <summary>
    /// The text lists the constants of the children, each compared with level 10. An empty group
    /// holds for Or as well, although no child is true.
    /// </summary>
    [Theory]
    [InlineData(CompositeRule.LogicOp.And, "", true)]
    [InlineData(CompositeRule.LogicOp.Or, "", true)]
    [InlineData(CompositeRule.LogicOp.And, "10 10", true)]
    [InlineData(CompositeRule.LogicOp.And, "10 9", false)]
    [InlineData(CompositeRule.LogicOp.Or, "9 10", true)]
    [InlineData(CompositeRule.LogicOp.Or, "9 9", false)]
    public void Groups_join_their_children(CompositeRule.LogicOp logicOp, string levels, bool expected)
    {
        var tree = new RuleTree();
        var group = tree.CreateCompositeRule();
        group.logicOp = logicOp;
        tree.SetRoot(group);
        foreach (string level in levels.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            group.AddChild(LevelIs(tree, int.Parse(level)));

        Assert.Equal(expected, tree.Eval(Hero));
    }

    [Fact]
    public void A_stored_tree_loads_with_its_shared_nodes_and_can_grow()
    {
        var tree = RuleTree.CreateRuleTree();
        var root = RootOf(tree);
        var either = tree.CreateCompositeRule();
        either.logicOp = CompositeRule.LogicOp.Or;
        // This one rule hangs below both groups, so loading must cope with a node that has two
        // parents without taking it for a cycle.
        var shared = LevelIs(tree, 10);
        either.AddChild(shared);
        root.AddChild(either);
        root.AddChild(shared);
        tree.Flatten();

        var loaded = new RuleTree
        {
            serializedRules = tree.serializedRules,
            serializedCompositeRules = tree.serializedCompositeRules,
            serializedRootId = tree.serializedRootId,
        };

        // The loaded tree gets no call to Rebuild; walking it has to be enough.
        Assert.Equal(Walk(tree), Walk(loaded));
        Assert.True(loaded.Eval(Hero));
        // The three stored nodes use up the ids before 3. Counting from 0 again would give out an
        // id twice.
        Assert.Equal(3, loaded.CreateRule().Id);
    }

    [Fact]
    public void Loading_refuses_a_doubled_id_and_a_cycle()
    {
        var doubled = new RuleTree { serializedRules = [new() { id = 4 }, new() { id = 4 }] };
        // Each group names the other as its child, so following the children would never end.
        var cycle = new RuleTree
        {
            serializedCompositeRules = [new() { id = 0, childrenIds = [1] }, new() { id = 1, childrenIds = [0] }],
        };

        var error = Assert.Throws<InvalidDataException>(doubled.Rebuild);
        Assert.Equal(
            "Deserialized Rules already contains id: 4 on this: Brask.Pellam.RuleTrees.RuleTree", error.Message);
        Assert.Throws<InvalidDataException>(cycle.Rebuild);
    }

    private static Rule LevelIs(RuleTree tree, int level)
    {
        var rule = tree.CreateRule();
        rule.key = "level";
        rule.logicOp = Rule.LogicOp.Equal;
        rule.intValue = level;
        return rule;
    }

    /// <summary>
    /// Returns the first group visited. The tree needs at least one, as the result is handed on
    /// without a check for null.
    /// </summary>
    private static CompositeRule RootOf(RuleTree tree)
    {
        CompositeRule? root = null;
        tree.TraverseDepthFirst((_, _) => { }, (composite, _) => root ??= composite);
        return root!;
    }

    /// <summary>
    /// Lists ids with depths in the order of visiting. This compares the shape of two trees but not
    /// the content of their rules, which is why the test above evaluates the loaded tree too.
    /// </summary>
    private static List<(int Id, int Depth)> Walk(RuleTree tree)
    {
        var nodes = new List<(int, int)>();
        tree.TraverseDepthFirst((node, depth) => nodes.Add((node.Id, depth)));
        return nodes;
    }
}
