/*
 * Takes a mask index on start and returns it on destruction. When none is free it holds the shared
 * default 0, which the manager ignores on return.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Assigns a mask index to its rectangle's clip.</summary>
public sealed class SuperRectMask2D : Component
{
    public int globalMaskIndex { get; private set; }

    protected override void OnCreate() => Object.GetOrAdd<ClipRect>();

    protected override void OnStart() => globalMaskIndex = SuperRectManager.Instance.GetNewSuperRectIndex();

    protected override void OnDestroy() => SuperRectManager.Instance.RemoveSuperRect(globalMaskIndex);
}
