/*
 * Reads the condition text from left to right, with one position shared by the recursive methods.
 * ParseGroup joins operands in a sequence for '&' or a selector for '|', ParseOperand reads a
 * token or calls ParseGroup for a parenthesis, and ParseNode maps a token to a leaf. The result is
 * a plain BehaviourTree, but the leaves' Init casts to SimBehaviourTree, so the root has to move
 * into one of those before Init and Tick.
 */
namespace Brask.Simulation.BehaviourTrees;

/// <summary>
/// Builds a tree from a skill's condition string, such as "self_hp&lt;50&amp;(ally_hp_low|target)". The first operator of a
/// group decides for the whole group; mixing "&amp;" and "|" takes parentheses.
/// </summary>
public sealed class SimBehaviourTreeSkillParser : IBehaviourTreeParseable
{
    /// <exception cref="FormatException">The string is no condition.</exception>
    public BehaviourTree? Parse(string? data)
    {
        // No text means no tree. Text made of blanks alone passes this check and then throws as an
        // unknown, empty condition.
        if (string.IsNullOrEmpty(data))
            return null;
        string text = data.Replace(" ", "");
        int position = 0;
        var root = ParseGroup(text, ref position);
        // At the top level nothing consumes a ')', so 'self)' stops at position 4 of 5 and is
        // rejected.
        if (position < text.Length)
            throw new FormatException($"'{data}' has a surplus ')'");
        var tree = new BehaviourTree();
        tree.SetRoot(root);
        return tree;
    }

    private static IBehaviourTreeNode ParseGroup(string text, ref int position)
    {
        var first = ParseOperand(text, ref position);
        // A lone operand needs no composite, so '(self)' gives the same kind of node as 'self'.
        if (position == text.Length || text[position] == ')')
            return first;
        // The example of the class becomes a sequence of a health check and a selector; the
        // selector comes from the inner ParseGroup call and holds two finders.
        CompositeNode group = text[position] == '&' ? new SequenceNode() : new SelectorNode();
        group.AddChild(first);
        while (position < text.Length && text[position] is '&' or '|')
        {
            position++;
            group.AddChild(ParseOperand(text, ref position));
        }
        return group;
    }

    private static IBehaviourTreeNode ParseOperand(string text, ref int position)
    {
        if (position < text.Length && text[position] == '(')
        {
            position++;
            var group = ParseGroup(text, ref position);
            if (position == text.Length || text[position] != ')')
                throw new FormatException($"'{text}' lacks a ')'");
            // Steps past the ')' so that the outer group goes on at the next operator.
            position++;
            return group;
        }
        int start = position;
        // Comparison signs don't end a token, so 'self_hp<50' stays whole. An operator with
        // nothing after it leaves an empty token, which ParseNode doesn't know.
        while (position < text.Length && text[position] is not ('(' or ')' or '&' or '|'))
            position++;
        string token = text[start..position];
        return ParseNode(token) ?? throw new FormatException($"'{text}' has the unknown condition '{token}'");
    }

    /// <summary>
    /// Health and effect conditions match by prefix, finders only by the exact token; both are
    /// case-sensitive. So 'self' finds an agent while 'self_hp&lt;50' compares, and text after a
    /// prefix such as 'team_debuff' is ignored. Null makes ParseOperand throw.
    /// </summary>
    public static IBehaviourTreeNode? ParseNode(string token) => token switch
    {
        _ when token.StartsWith("self_hp", StringComparison.Ordinal) => CheckHealth(token, SimAIUtils.AITarget.Self),
        _ when token.StartsWith("target_hp", StringComparison.Ordinal) => CheckHealth(token, SimAIUtils.AITarget.Enemy),
        _ when token.StartsWith("min_team_hp", StringComparison.Ordinal) =>
            CheckHealth(token, SimAIUtils.AITarget.FriendlyTeam, SimCheckAgentStatNode.CalculationMethod.Min),
        _ when token.StartsWith("avg_team_hp", StringComparison.Ordinal) => CheckHealth(token, SimAIUtils.AITarget.FriendlyTeam),
        _ when token.StartsWith("min_enemy_hp", StringComparison.Ordinal) =>
            CheckHealth(token, SimAIUtils.AITarget.EnemyTeam, SimCheckAgentStatNode.CalculationMethod.Min),
        _ when token.StartsWith("team_debuff", StringComparison.Ordinal) => CheckBuff(
            SimAIUtils.AITarget.FriendlyTeam, SimPropertyEffectData.EffectTypes.DEBUFF, SimCheckAgentBuffNode.OwnerType.Anybody),
        _ when token.StartsWith("self_debuff", StringComparison.Ordinal) => CheckBuff(
            SimAIUtils.AITarget.Self, SimPropertyEffectData.EffectTypes.DEBUFF, SimCheckAgentBuffNode.OwnerType.Everybody),
        _ when token.StartsWith("self_nobuff", StringComparison.Ordinal) => CheckBuff(
            SimAIUtils.AITarget.Self, SimPropertyEffectData.EffectTypes.BUFF, SimCheckAgentBuffNode.OwnerType.Nobody),
        _ when token.StartsWith("target_debuff", StringComparison.Ordinal) => CheckBuff(
            SimAIUtils.AITarget.Enemy, SimPropertyEffectData.EffectTypes.DEBUFF, SimCheckAgentBuffNode.OwnerType.Everybody),
        "self" => Find(SimAIUtils.AITarget.Self, SimFindTargetAgentNode.Mode.LowestHP),
        "target" => Find(SimAIUtils.AITarget.Enemy, SimFindTargetAgentNode.Mode.LowestHP),
        "ally_hp_high" => Find(SimAIUtils.AITarget.FriendlyTeam, SimFindTargetAgentNode.Mode.HighestHP),
        "ally_hp_low" => Find(SimAIUtils.AITarget.FriendlyTeam, SimFindTargetAgentNode.Mode.LowestHP),
        "enemy_hp_high" => Find(SimAIUtils.AITarget.EnemyTeam, SimFindTargetAgentNode.Mode.HighestHP),
        "enemy_hp_low" => Find(SimAIUtils.AITarget.EnemyTeam, SimFindTargetAgentNode.Mode.LowestHP),
        "ally_debuff_high" => Find(SimAIUtils.AITarget.FriendlyTeam, SimFindTargetAgentNode.Mode.HighestDebuff),
        _ => null,
    };

    /// <summary>
    /// The stat read from the token is replaced by the health percentage, so 'min_team_hp&lt;30'
    /// compares the team's lowest percentage with 30. A token that can't be read as a comparison
    /// throws here, while the tree is built, and not during a tick.
    /// </summary>
    private static SimCheckAgentStatNode CheckHealth(
        string token, SimAIUtils.AITarget target,
        SimCheckAgentStatNode.CalculationMethod calculation = SimCheckAgentStatNode.CalculationMethod.Average)
    {
        var node = new SimCheckAgentStatNode { Target = target, Calculation = calculation };
        return node.ParseCondition(token, SimPropertyEffectData.STAT_TYPES_HEALTH_PERCENT)
            ? node
            : throw new FormatException($"'{token}' compares nothing");
    }

    private static SimCheckAgentBuffNode CheckBuff(
        SimAIUtils.AITarget target, SimPropertyEffectData.EffectTypes effectType, SimCheckAgentBuffNode.OwnerType owner) =>
        new() { Target = target, EffectType = effectType, Owner = owner };

    /// <summary>
    /// A finder does more than test: when it succeeds, it leaves the chosen agent's id on the
    /// blackboard.
    /// </summary>
    private static SimFindTargetAgentNode Find(SimAIUtils.AITarget target, SimFindTargetAgentNode.Mode mode) =>
        new() { Target = target, TargetMode = mode };
}
