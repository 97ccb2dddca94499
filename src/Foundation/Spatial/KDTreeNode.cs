namespace Brask.Pellam;

internal sealed class KDTreeNode<T> where T : class
{
    public T? Item;
    public KDTreeNode<T>? LeftChild;
    public KDTreeNode<T>? RightChild;

    /// <summary>Gives this node and all below it back.</summary>
    public void Clear(Stack<KDTreeNode<T>> freeNodes)
    {
        LeftChild?.Clear(freeNodes);
        RightChild?.Clear(freeNodes);
        (Item, LeftChild, RightChild) = (null, null, null);
        freeNodes.Push(this);
    }
}
