namespace Brask.Pellam;

/// <summary>
/// Finds the closest of many items on a plane. Building the tree again with as many items reuses its nodes and lists, and
/// searching allocates nothing.
/// </summary>
public sealed class KDTree<T>(IKDTreeDelegate<T> treeDelegate) where T : class, IKDTreeItem
{
    /// <summary>The two halves of a list of items.</summary>
    private sealed class ItemPoolInfo
    {
        public readonly List<T> LeftItems = [];
        public readonly List<T> RightItems = [];

        public void Clear()
        {
            LeftItems.Clear();
            RightItems.Clear();
        }

        public void Add(T item, bool isLeft) => (isLeft ? LeftItems : RightItems).Add(item);
    }

    private readonly KDTreeNodePool<T> nodePool = new();

    /// <summary>One for each depth, since the right half waits while the left one is built.</summary>
    private readonly List<ItemPoolInfo> halves = [];

    // Looking for a median needs two, which take turns.
    private readonly ItemPoolInfo[] medianHalves = [new(), new()];

    private KDTreeNode<T>? rootNode;
    private T? closestItem;
    private int closestDistance;

    /// <summary>Replaces the whole tree.</summary>
    public void BuildTree(List<T> items)
    {
        ClearTree();
        rootNode = Build(items, 0);
    }

    public void ClearTree()
    {
        rootNode?.Clear(nodePool);
        rootNode = null;
    }

    /// <param name="closest">Null if nothing valid is near enough.</param>
    /// <param name="distance">How far to look, then how far away the closest item is.</param>
    public void FindClosest(T item, out T? closest, ref int distance)
    {
        (closestItem, closestDistance) = (null, distance);
        Search(item, rootNode, 0, treeDelegate.KDTreeGetMaxBoundingBox());
        (closest, distance) = (closestItem, closestDistance);
        closestItem = null;
    }

    private KDTreeNode<T>? Build(List<T> items, int depth)
    {
        if (items.Count == 0)
            return null;
        var median = FindMedian(items, depth);
        var node = nodePool.GetNode(median);
        if (items.Count == 1)
            return node;

        if (halves.Count == depth)
            halves.Add(new());
        var parts = halves[depth];
        parts.Clear();
        int split = treeDelegate.KDTreeGetCompareValue(median, depth);
        foreach (var item in items)
            if (!treeDelegate.KDTreeIsSameItem(item, median))
                parts.Add(item, treeDelegate.KDTreeGetCompareValue(item, depth) < split);
        node.LeftChild = Build(parts.LeftItems, depth + 1);
        node.RightChild = Build(parts.RightItems, depth + 1);
        return node;
    }

    /// <summary>An item near the middle.</summary>
    private T FindMedian(List<T> items, int depth)
    {
        for (int turn = 0; ; turn = 1 - turn)
        {
            int middle = items.Count / 2, split = treeDelegate.KDTreeGetCompareValue(items[middle], depth);
            var parts = medianHalves[turn];
            parts.Clear();
            for (int i = 0; i < items.Count; i++)
                if (i != middle)
                    parts.Add(items[i], treeDelegate.KDTreeGetCompareValue(items[i], depth) < split);
            if (middle == parts.LeftItems.Count)
                return items[middle];
            items = parts.LeftItems.Count > parts.RightItems.Count ? parts.LeftItems : parts.RightItems;
        }
    }

    private void Search(T item, KDTreeNode<T>? node, int depth, KDTreeBoundingBox box)
    {
        if (node == null || GetDistance(item, box) > closestDistance)
            return;
        var candidate = node.Item!;
        if (treeDelegate.KDTreeIsValidNode(item, candidate))
            Compare(item, candidate);

        int split = treeDelegate.KDTreeGetCompareValue(candidate, depth);
        bool isLeft = treeDelegate.KDTreeGetCompareValue(item, depth) < split;
        if (isLeft)
            Search(item, node.LeftChild, depth + 1, box.GetBoxLessThan(depth, split));
        Search(item, node.RightChild, depth + 1, box.GetBoxGreaterThan(depth, split));
        if (!isLeft)
            Search(item, node.LeftChild, depth + 1, box.GetBoxLessThan(depth, split));
    }

    private void Compare(T item, T candidate)
    {
        int distance = treeDelegate.KDTreeGetDistance(item, candidate);
        if (distance < closestDistance || distance == closestDistance && treeDelegate.KDTreeChooseEquivalent(item, closestItem, candidate))
            (closestItem, closestDistance) = (candidate, distance);
    }

    private int GetDistance(T item, KDTreeBoundingBox box)
    {
        int x = item.KDPosX, y = item.KDPosY, nearestX = Math.Clamp(x, box.MinX, box.MaxX), nearestY = Math.Clamp(y, box.MinY, box.MaxY);
        return x == nearestX ? Math.Abs(y - nearestY) : y == nearestY ? Math.Abs(x - nearestX) : treeDelegate.KDTreeGetDistance(x, y, nearestX, nearestY);
    }
}
