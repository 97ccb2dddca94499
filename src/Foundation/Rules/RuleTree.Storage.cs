/*
 * Converts between linked nodes and flat lists. Flatten walks the tree from its root and writes
 * each node once; Rebuild makes the nodes, links groups to their children, sets the root and moves
 * the id counter on. The first use of the root or request for an id runs Rebuild if no root has
 * been set. Changes to the nodes reach the lists only when Flatten is called.
 */
namespace Brask.Pellam.RuleTrees;

// The stored form: two flat lists, in which groups name their children by id.
public sealed partial class RuleTree
{
    public List<SerializableRule> serializedRules = [];
    public List<SerializableCompositeRule> serializedCompositeRules = [];
    public int serializedRootId;

    /// <summary>Fills the stored form. A tree without a root keeps what was stored before.</summary>
    public void Flatten()
    {
        // Reading Root may run Rebuild, which needs the old lists, so it must come before they are
        // cleared.
        if (Root is not { } node)
            return;

        serializedRules.Clear();
        serializedCompositeRules.Clear();
        serializedRootId = node.Id;

        // A node may belong to several groups, but is stored once.
        var stored = new HashSet<IRuleEvaluable>();
        TraverseDepthFirst((next, _) =>
        {
            if (!stored.Add(next))
                return;
            if (next is Rule rule)
                serializedRules.Add(Store(rule));
            else if (next is CompositeRule composite)
                serializedCompositeRules.Add(Store(composite));
        });
    }

    /// <summary>Makes the nodes from the stored form.</summary>
    /// <exception cref="InvalidDataException">Two stored nodes share an id, or a group contains itself.</exception>
    public void Rebuild()
    {
        // Rules and groups share one id space, because childrenIds and the root id don't say which
        // kind they mean.
        var nodes = new Dictionary<int, IRuleEvaluable>();
        var composites = new Dictionary<int, CompositeRule>();
        foreach (var stored in serializedRules)
            AddLoaded(nodes, Load(stored));
        foreach (var stored in serializedCompositeRules)
        {
            var composite = new CompositeRule(stored.id) { logicOp = stored.logicOp };
            AddLoaded(nodes, composite);
            composites.Add(stored.id, composite);
        }

        // Linking waits until each group exists: group 0 may list group 2 as a child although 2
        // stands later in the list.
        foreach (var stored in serializedCompositeRules)
            AddLoadedChildren(composites[stored.id], stored.childrenIds, nodes);

        // A root id that matches no node gives a tree without a root.
        SetRoot(nodes.GetValueOrDefault(serializedRootId));
        // With ids 0, 1 and 4 loaded, the next new node gets 5, so it can't clash with a stored
        // one.
        foreach (int id in nodes.Keys)
            idGenerator.ContinueAbove(id);
    }

    private void AddLoaded(Dictionary<int, IRuleEvaluable> nodes, IRuleEvaluable node)
    {
        if (!nodes.TryAdd(node.Id, node))
            throw new InvalidDataException($"Deserialized Rules already contains id: {node.Id} on this: {GetType()}");
    }

    private static void AddLoadedChildren(
        CompositeRule composite, List<int> childrenIds, Dictionary<int, IRuleEvaluable> nodes)
    {
        foreach (int id in childrenIds)
        {
            // An id without a node is passed over, and the group goes on with its other children.
            if (!nodes.TryGetValue(id, out var child))
                continue;
            // AddChild refuses a cycle; in stored data that means bad input, hence the other
            // exception type.
            try
            {
                composite.AddChild(child);
            }
            catch (InvalidOperationException cycle)
            {
                throw new InvalidDataException(cycle.Message, cycle);
            }
        }
    }

    private static SerializableRule Store(Rule rule) => new()
    {
        valueType = rule.valueType,
        logicOp = rule.logicOp,
        key = rule.key,
        intValue = rule.intValue,
        stringValue = rule.stringValue,
        boolValue = rule.boolValue,
        id = rule.Id,
    };

    private static SerializableCompositeRule Store(CompositeRule composite) => new()
    {
        id = composite.Id,
        logicOp = composite.logicOp,
        childrenIds = [.. composite.Children.Select(child => child.Id)],
    };

    private static Rule Load(SerializableRule stored) => new(stored.id)
    {
        valueType = stored.valueType,
        logicOp = stored.logicOp,
        key = stored.key,
        intValue = stored.intValue,
        stringValue = stored.stringValue,
        boolValue = stored.boolValue,
    };
}
