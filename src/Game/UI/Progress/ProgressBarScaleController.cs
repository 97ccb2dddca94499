/*
 * Scales a transform along X by the progress and keeps its other axes; without a live transform
 * nothing happens.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Grows to the side.</summary>
public sealed class ProgressBarScaleController : UIComponentBase, IProgressWidget
{
    public Transform? Bar;

    public void Set(float progress)
    {
        if (Bar.Live() is { } bar)
            bar.LocalScale = bar.LocalScale with { X = progress };
    }
}
