using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets a horizontal list fade out at the ends where it goes on beyond its view.</summary>
public sealed class ScrollEdges : Component
{
    /// <summary>How far a list must be scrolled for the whole fade.</summary>
    private const float FULL_FADE = 40;

    [Stored] private ScrollArea Area = null!;
    [Stored] private Image Left = null!;
    [Stored] private Image Right = null!;

    protected override void OnLateFrame()
    {
        float beyond = Math.Max(0, (Area.Content?.Size.X ?? 0) - Area.Rect.Size.X);
        float before = Area.Normalized.X * beyond;
        Left.Alpha = Math.Clamp(before / FULL_FADE, 0, 1);
        Right.Alpha = Math.Clamp((beyond - before) / FULL_FADE, 0, 1);
    }
}
