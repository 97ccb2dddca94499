using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets a highlight's finger tap from below where the screen has no room for it above the target.</summary>
public sealed class FtueFinger : Component
{
    // It draws back a little between two taps.
    private const float HeightWithTap = 1.1f;

    [Stored] private UIRect _Hand = null!;
    [Stored] private UIRect _Finger = null!;

    // In each frame, since the target may still be on its way.
    protected override void OnLateFrame()
    {
        var hand = Rect.Area;
        float top = hand.Min.Y + hand.Size.Y * _Finger.AnchorMax.Y + _Finger.Size.Y * HeightWithTap;
        bool fits = FtueTargets.GetScreenPoint(Rect, new(hand.Center.X, top)).Y <= Screen.Size.Y;
        _Hand.LocalScale = new Vector3(1, fits ? 1 : -1, 1);
    }
}
