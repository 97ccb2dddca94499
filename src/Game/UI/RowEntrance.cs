using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the rows of a list appear one after another when its window opens.</summary>
public sealed class RowEntrance : Component
{
    private const float GAP_SECONDS = 0.04f;
    private const float FADE_SECONDS = 0.15f;

    // Whoever opens the window fills the list in its own OnStart, which comes before those of its parts.
    protected override void OnStart()
    {
        float wait = 0;
        foreach (var row in Get<ScrollArea>()!.Content!.Object.Children)
        {
            float seconds = wait + FADE_SECONDS;
            row.GetOrAdd<OpacityGroup>().Alpha = 0;
            Tween.Opacity(row, 1, seconds, Curve.Straight((0, 0), (wait / seconds, 0), (1, 1)));
            wait += GAP_SECONDS;
        }
    }
}
