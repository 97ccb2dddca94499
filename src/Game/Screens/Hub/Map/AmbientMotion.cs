using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Keeps a piece of scenery in gentle motion. Each piece starts at a random phase, so that no two move in step.</summary>
public sealed class AmbientMotion : Component
{
    public enum Kind
    {
        /// <summary>Swings evenly to both sides of its place: boats, flags, glints.</summary>
        Sway,

        /// <summary>Swings irregularly: flames and their light.</summary>
        Flicker,

        /// <summary>Goes one way, fading in and out, and starts again: smoke, birds.</summary>
        Drift,

        /// <summary>Goes one way without fading: a mill's sails.</summary>
        Loop,
    }

    public Kind Motion;
    public float Seconds = 4;

    // The changes at full swing, or over one whole drift.
    public Vector2 Move;
    public Vector2 Grow;
    public float Turn;
    public float Fade;

    private Image image = null!;
    private Vector2 restPosition;
    private Vector3 restScale;
    private float restAlpha;
    private float phase;

    protected override void OnCreate()
    {
        image = GetInChildren<Image>()!;
        restPosition = Rect.Position;
        restScale = Rect.LocalScale;
        restAlpha = image.Alpha;
        phase = Rand.Range(0f, 1f);
    }

    protected override void OnFrame()
    {
        phase = (phase + Clock.Delta / Seconds) % 1;
        float angle = phase * MathF.Tau;
        float amount = Motion switch
        {
            Kind.Sway => MathF.Sin(angle),
            Kind.Flicker => 0.5f * MathF.Sin(2 * angle) + 0.3f * MathF.Sin(7 * angle) + 0.2f * MathF.Sin(13 * angle),
            _ => phase,
        };

        Rect.Position = restPosition + Move * amount;
        Rect.LocalScale = restScale * new Vector3(Vector2.One + Grow * amount, 1);
        Rect.LocalEuler = new(0, 0, Turn * amount);
        image.Alpha = restAlpha * (Motion == Kind.Drift ? Math.Min(1, 1.5f * MathF.Sin(angle / 2)) : 1 - Fade * (amount + 1) / 2);
    }
}
