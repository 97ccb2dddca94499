/*
 * Owns the root of a condition, hands out node ids, and evaluates or walks the nodes. The first
 * use of the root or of a new id builds the nodes from the stored form, and from then on the live
 * nodes count. New nodes come from CreateRule or CreateCompositeRule, are joined with AddChild and
 * take effect once they are reachable from the node given to SetRoot.
 */
namespace Brask.Pellam.RuleTrees;

/// <summary>A condition over named values. Without a root it is always met.</summary>
public sealed partial class RuleTree
{
    private readonly IdGenerator idGenerator = new();
    private IRuleEvaluable? root;
    private bool isLive;

    public bool IsValid => Root != null;

    // A tree that comes from a template or another file holds only its stored form at first.
    private IRuleEvaluable? Root
    {
        get
        {
            if (!isLive)
                Rebuild();
            return root;
        }
    }

    public static RuleTree CreateRuleTree()
    {
        var tree = new RuleTree();
        tree.SetRoot(tree.CreateCompositeRule());
        return tree;
    }

    /// <summary>
    /// Marks the tree as live even when node is null, so the stored form is no longer loaded on
    /// demand.
    /// </summary>
    public void SetRoot(IRuleEvaluable? node)
    {
        root = node;
        isLive = true;
    }

    public Rule CreateRule() => new(GetNextId());

    public CompositeRule CreateCompositeRule() => new(GetNextId());

    public bool Eval(RuleParamValues values) => Root is not { } condition || condition.Eval(values);

    public void TraverseDepthFirst(Action<Rule, int> onRule, Action<CompositeRule, int> onComposite) =>
        TraverseDepthFirst((node, depth) =>
        {
            if (node is Rule rule)
                onRule(rule, depth);
            else if (node is CompositeRule composite)
                onComposite(composite, depth);
        });

    /// <summary>Visits parents before children. A node that occurs twice is visited twice.</summary>
    public void TraverseDepthFirst(Action<IRuleEvaluable, int> onNode)
    {
        var open = new Stack<(IRuleEvaluable? Node, int Depth)>();
        open.Push((Root, 0));
        while (open.TryPop(out var next))
        {
            if (next.Node is Rule)
            {
                onNode(next.Node, next.Depth);
            }
            else if (next.Node is CompositeRule composite)
            {
                onNode(composite, next.Depth);
                // Pushed last to first, so that the first child is popped first: for children A
                // and B, A and all below it are visited before B.
                for (int i = composite.Children.Count - 1; i >= 0; i--)
                    open.Push((composite.Children[i], next.Depth + 1));
            }
        }
    }

    private int GetNextId()
    {
        // Loading comes first, since otherwise numbering would start at 0 and could repeat stored
        // ids.
        if (!isLive)
            Rebuild();
        return idGenerator.GetNextId();
    }

    private sealed class IdGenerator
    {
        private int id;

        public int GetNextId() => id++;

        /// <summary>
        /// Max keeps the counter from going back when ids arrive out of order: 4 and then 1 leave
        /// it at 5.
        /// </summary>
        public void ContinueAbove(int usedId) => id = Math.Max(id, usedId + 1);
    }
}
