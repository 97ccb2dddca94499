using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A part of a lamp that tumbles away when it comes off.</summary>
public sealed class GachaPane : Component
{
    private const float FADE_FROM = 0.6f;
    private const float FALL = 90;

    /// <summary>Where it flies, from its place in the lamp.</summary>
    public Vector2 Way;

    /// <summary>Degrees that it turns on the way.</summary>
    public float Spin;

    /// <summary>0 in the lamp, 1 gone. Moved by the pane's clip.</summary>
    public float Flight;

    private Vector2 place;
    private float shown;

    protected override void OnStart() => place = Rect.Position;

    protected override void OnLateFrame()
    {
        if (shown == Flight)
            return;
        shown = Flight;
        Rect.Position = place + Way * MathF.Sqrt(shown) - Vector2.UnitY * (FALL * shown * shown);
        Rect.LocalEuler = new(0, 0, Spin * shown);
        Get<OpacityGroup>()?.Alpha = Math.Clamp((1 - shown) / (1 - FADE_FROM), 0, 1);
    }
}
