namespace Brask.Pellam;

/// <summary>Keeps the nodes of a cleared tree for the next one.</summary>
internal sealed class KDTreeNodePool<T> where T : class
{
    private readonly Stack<KDTreeNode<T>> freeNodes = [];

    public KDTreeNode<T> GetNode(T item)
    {
        if (!freeNodes.TryPop(out var node))
            return new(item);
        node.SetItem(item);
        return node;
    }

    public void ReleaseNode(KDTreeNode<T> node) => freeNodes.Push(node);
}
