using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows, beside a vertical list, which part of it is in view. It is hidden while everything fits.</summary>
public sealed class ScrollThumb : Component
{
    private const float MIN_PART = 0.08f;

    [Stored] private ScrollArea? Area = null;
    [Stored] private UIRect Thumb = null!;
    private (float Part, float Position) shown;

    protected override void OnLateFrame()
    {
        if (Area.Live() is not { } area)
            return;
        float content = area.Content?.Size.Y ?? 0, view = area.Rect.Size.Y;
        float part = content > view + 1 ? Math.Clamp(view / content, MIN_PART, 1) : 1;
        var now = (part, part < 1 ? Math.Clamp(area.Normalized.Y, 0, 1) : 1);
        if (now == shown)
            return;
        shown = now;
        Thumb.Object.Active = Get<Image>()!.Enabled = part < 1;
        float foot = (1 - part) * now.Item2;
        (Thumb.AnchorMin, Thumb.AnchorMax) = (new(0, foot), new(1, foot + part));
    }
}
