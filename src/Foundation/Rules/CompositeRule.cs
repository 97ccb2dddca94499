/*
 * Evaluates its children in the order they were added, and checks each new child for a path back
 * to the group, since a cycle could make Eval recurse without end.
 */
namespace Brask.Pellam.RuleTrees;

/// <summary>An inner node of a rule tree: joins its children with AND or OR.</summary>
public sealed class CompositeRule(int id) : IRuleEvaluable
{
    public enum LogicOp
    {
        And = 0,
        Or = 1,
    }

    private readonly List<IRuleEvaluable> children = [];

    public LogicOp logicOp;

    public IReadOnlyList<IRuleEvaluable> Children => children;

    public int Id => id;

    public void AddChild(IRuleEvaluable node)
    {
        if (Reaches(node, this, []))
            throw new InvalidOperationException($"Rule {node.Id} contains rule {id} and cannot become its child");
        children.Add(node);
    }

    // A group without children is true, whichever way it joins them.
    public bool Eval(RuleParamValues values)
    {
        // The child result that settles the group: true for OR, false for AND. With AND over true,
        // false, true, the third child is not evaluated.
        bool decidedBy = logicOp == LogicOp.Or;
        foreach (var child in children)
        {
            if (child.Eval(values) == decidedBy)
                return decidedBy;
        }
        return children.Count == 0 || !decidedBy;
    }

    private static bool Reaches(IRuleEvaluable from, CompositeRule target, HashSet<CompositeRule> seen)
    {
        if (ReferenceEquals(from, target))
            return true;
        // A node may hang under several groups; the set keeps a shared group from being searched
        // again.
        if (from is not CompositeRule composite || !seen.Add(composite))
            return false;
        foreach (var child in composite.children)
        {
            if (Reaches(child, target, seen))
                return true;
        }
        return false;
    }
}
