/*
 * Follows the fighter in Of each frame and shows its health, hidden while it is unhurt or down.
 */
using Engine;

namespace Brask.Sarvik.Sample;

/// <summary>A foe's health over his head, from the first blow on.</summary>
public sealed class SampleBar : Component
{
    private const float TRAIL_PER_SECOND = 1;

    [Stored] private SampleSign _Sign = null!;
    [Stored] private OpacityGroup _Look = null!;
    [Stored] private Image _Fill = null!;
    [Stored] private Image _Trail = null!;

    public SampleFighter? Of;

    protected override void OnFrame()
    {
        if (Of.Live() is not { } foe)
            return;
        _Sign.Place = foe.Place;
        _Look.Alpha = foe.HealthPart < 1 && !foe.IsDown ? 1 : 0;
        _Fill.Amount = foe.HealthPart;
        // After a blow the trail sinks to the fill at one full bar a second, so a loss of 0.3
        // takes 0.3 seconds. When health returns, Max lifts it at once.
        _Trail.Amount = MathF.Max(_Fill.Amount, Ease.MoveTowards(_Trail.Amount, _Fill.Amount, Clock.Delta * TRAIL_PER_SECOND));
    }
}
