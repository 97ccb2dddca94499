namespace Brask.Pellam;

internal sealed class KDTreeNode<T>(T item) where T : class
{
    /// <summary>Null while the node is free.</summary>
    public T? Item = item;
    public KDTreeNode<T>? LeftChild;
    public KDTreeNode<T>? RightChild;

    public void SetItem(T item) => Item = item;

    /// <summary>Gives this node and all below it back.</summary>
    public void Clear(KDTreeNodePool<T> pool)
    {
        LeftChild?.Clear(pool);
        RightChild?.Clear(pool);
        Item = null;
        LeftChild = null;
        RightChild = null;
        pool.ReleaseNode(this);
    }
}
