/*
 * Parses textual skill conditions into behaviour trees and runs them against a duel of one hero
 * and three foes. Describe folds a tree into a short string, so that the grouping can be compared
 * without the details of the nodes. The last test reads two results of a tick: whether the
 * condition holds, and which agent the blackboard names as the target, with 0 where none was
 * chosen.
 */
namespace Brask.Tests.BehaviourTrees;

public class SkillConditionTests
{
    /// <summary>The shape of a tree: "&amp;" and "|" for groups, a letter for each condition.</summary>
    [Theory]
    [InlineData("self", "f")]
    [InlineData("self_hp < 50 & target", "&(sf)")]
    [InlineData("self|target&team_debuff", "|(ffb)")]
    [InlineData("(self|target)&team_debuff", "&(|(ff)b)")]
    [InlineData("self&(target|(self_hp=1&self_nobuff))", "&(f|(f&(sb)))")]
    [InlineData("self&(target)", "&(ff)")]
    public void Condition_strings_become_trees(string text, string shape) =>
        Assert.Equal(shape, Describe(new SimBehaviourTreeSkillParser().Parse(text)!.Root!));

    /// <summary>
    /// Recursive: a group writes its kind and then its children in order.
    /// "self|target&amp;team_debuff" gives "|(ffb)", so &amp; does not bind tighter than |; nested
    /// groups come from brackets.
    /// </summary>
    private static string Describe(IBehaviourTreeNode node) => node switch
    {
        CompositeNode group => $"{(group is SequenceNode ? '&' : '|')}({string.Concat(group.GetChildren().Select(Describe))})",
        SimCheckAgentStatNode => "s",
        SimCheckAgentBuffNode => "b",
        _ => "f",
    };

    /// <summary>
    /// A missing comparison, an unknown name, a missing right side and unbalanced brackets all end
    /// in an exception, not in a partly read tree.
    /// </summary>
    [Theory]
    [InlineData("self_hp")]
    [InlineData("nobody")]
    [InlineData("self&")]
    [InlineData("(self&target")]
    [InlineData("self)&target")]
    public void Other_strings_are_refused(string text) =>
        Assert.Throws<FormatException>(() => new SimBehaviourTreeSkillParser().Parse(text));

    /// <summary>The hero has 50 % of its health, the foes 100, 31 and 31 %; the third foe has a debuff.</summary>
    [Theory]
    [InlineData("self_hp<50", false, 0)]
    [InlineData("self_hp<=50", true, 0)]
    [InlineData("min_enemy_hp<32&enemy_hp_low", true, Duels.Foe + 1)]
    [InlineData("enemy_hp_high", true, Duels.Foe)]
    [InlineData("self", true, Duels.Hero)]
    [InlineData("self_nobuff&ally_debuff_high", true, Duels.Hero)]
    [InlineData("self_debuff|team_debuff", false, 0)]
    [InlineData("avg_team_hp>=50", true, 0)]
    public void Conditions_look_at_the_battle(string text, bool holds, int targetId)
    {
        var battle = Duels.Create((0, 2), (0, 3), (0, 4));
        battle.Get(Duels.Hero).Health = 500;
        // Two foes share 31 %, so enemy_hp_low has to settle a tie; the expected target is the one
        // with the lower ID.
        battle.Get(Duels.Foe + 1).Health = battle.Get(Duels.Foe + 2).Health = Duels.FoeHealth * 31 / 100;
        var tree = new SimBehaviourTree(battle.Sim, new SimBehaviourTreeSkillParser().Parse(text)!);
        tree.Init();
        // Tells the tree who "self" is, so it has to be set before the tick.
        tree.Blackboard.SetValue(SimBlackboardKeys.AgentId, Duels.Hero);

        Assert.Equal(holds, tree.Tick() == Status.Success);
        Assert.Equal(targetId, tree.Blackboard.GetValueInt(SimBlackboardKeys.TargetId));
    }
}
