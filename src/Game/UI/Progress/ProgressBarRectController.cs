using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Sets its width to a fraction of another rectangle's.</summary>
public sealed class ProgressBarRectController : Component, IProgressWidget
{
    public UIRect? ReferenceBar;
    public UIRect? Bar;

    public void Set(float progress)
    {
        if (Bar.Live() is not { } bar || ReferenceBar.Live() is not { } full)
            return;
        // Its anchors may follow its parent's size.
        float width = full.Size.X * progress;
        bar.SizeDelta += new System.Numerics.Vector2(width - bar.Size.X, 0);
    }
}
