namespace Brask.Simulation.BehaviourTrees;

/// <summary>Builds a tree from a skill's condition string, such as "self_hp&lt;50&amp;(ally_hp_low|target)".</summary>
public sealed class SimBehaviourTreeSkillParser : IBehaviourTreeParseable
{
    public BehaviourTree? Parse(string? data) => throw new NotImplementedException();

    public static IBehaviourTreeNode? ParseNode(string token) => throw new NotImplementedException();
}
