/*
 * Holds what pooled parts share: a subclass fills itself in Init and sets IsReady, on which the
 * cell waits before it appears.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>A pooled part of a store cell.</summary>
public abstract class StoreWidget : UIComponentBase, IStorePoolObject
{
    public bool IsReady { get; protected set; }

    /// <summary>
    /// The pool provider finds the pool to return to by this path.
    /// </summary>
    public string TemplatePath { get; set; } = "";

    public Transform GetTransform() => Transform;

    public virtual void OnReuse()
    {
    }

    public virtual void OnRelease()
    {
    }

    public abstract void Init(StoreProduct product);
}
