/*
 * Runs a tree of nodes and holds the blackboard they share. After SetRoot, Init hands the tree to
 * the nodes that ask for it, and such nodes can be ticked only after that. Tick passes the tree
 * down from the root and returns the root's status. Running positions sit in the nodes, so users
 * who tick independently need a Clone each.
 */
using System.Text;

namespace Brask.Simulation.BehaviourTrees;

public class BehaviourTree
{
    /// <summary>For logs and loading.</summary>
    public string? Name { get; set; }

    public IBehaviourTreeNode? Root { get; private set; }
    public Blackboard Blackboard { get; private set; } = new();

    /// <summary>Ticks that reached a root.</summary>
    public int TickCount { get; private set; }

    /// <summary>
    /// Doesn't initialize the nodes; Init has to follow a new root.
    /// </summary>
    public void SetRoot(IBehaviourTreeNode? root) => Root = root;

    public Status Tick()
    {
        // A tree without a root fails, and the tick isn't counted.
        if (Root is null)
            return Status.Failure;
        var status = Root.Tick(this);
        TickCount++;
        return status;
    }

    /// <summary>Clears the blackboard. Running nodes keep their position.</summary>
    public void Reset() => Blackboard.Clear();

    public void Init()
    {
        if (Root is not null)
            TraverseDepthFirst(Root, InitNode);
    }

    /// <summary>
    /// Gives a plain BehaviourTree with a TickCount of 0. Nodes that drop their tree when cloned
    /// need Init again.
    /// </summary>
    public BehaviourTree Clone() => new() { Name = Name, Blackboard = Blackboard.Clone(), Root = Root?.Clone() };

    /// <summary>Visits parents before their children, children in their order.</summary>
    public static void TraverseDepthFirst(IBehaviourTreeNode root, Action<IBehaviourTreeNode, int> onNodeVisited)
    {
        var open = new Stack<(IBehaviourTreeNode Node, int Depth)>();
        open.Push((root, 0));
        while (open.TryPop(out var visit))
        {
            onNodeVisited(visit.Node, visit.Depth);
            if (visit.Node is not IBehaviourTreeParentNode parent)
                continue;
            var children = parent.GetChildren();
            // The stack returns the last push first, so pushing children 2, 1, 0 visits them as 0,
            // 1, 2.
            for (int i = children.Count - 1; i >= 0; i--)
                open.Push((children[i], visit.Depth + 1));
        }
    }

    public static string FormatTreeToString(IBehaviourTreeNode root)
    {
        var text = new StringBuilder();
        TraverseDepthFirst(root, (node, depth) => text.Append(' ', 4 * depth).Append('-').Append(node).Append('\n'));
        return text.ToString();
    }

    private void InitNode(IBehaviourTreeNode node, int depth) => (node as IBehaviourTreeInitializableNode)?.Init(this);
}
