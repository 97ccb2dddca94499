using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Gives the clip of its rectangle a number of its own.</summary>
public sealed class SuperRectMask2D : Component
{
    public int globalMaskIndex { get; private set; }

    protected override void OnCreate() => Object.GetOrAdd<ClipRect>();

    protected override void OnStart() => globalMaskIndex = SuperRectManager.Instance.GetNewSuperRectIndex();

    protected override void OnDestroy() => SuperRectManager.Instance.RemoveSuperRect(globalMaskIndex);
}
