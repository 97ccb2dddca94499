using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the rows of a list appear one after another when its window opens.</summary>
public sealed class RowEntrance : Component
{
    private const float GAP_SECONDS = 0.04f;
    private const float FADE_SECONDS = 0.15f;

    // The window fills the list in its OnStart, and virtualized lists create their cells after that.
    protected override void OnLateFrame()
    {
        var rows = Get<ScrollArea>()!.Content!.Object.Children;
        if (rows.Count == 0)
            return;
        Enabled = false;
        // Only a grid's cells are positioned already; cells of one row appear together.
        bool isGrid = Get<ScrollView>() != null;
        float wait = 0;
        for (int i = 0; i < rows.Count; i++)
        {
            if (i > 0 && !(isGrid && rows[i].Rect!.Position.Y == rows[i - 1].Rect!.Position.Y))
                wait += GAP_SECONDS;
            FadeIn(rows[i], wait);
        }
    }

    private static void FadeIn(SceneObject row, float wait)
    {
        float seconds = wait + FADE_SECONDS;
        row.GetOrAdd<OpacityGroup>().Alpha = 0;
        Tween.Opacity(row, 1, seconds, Curve.Straight((0, 0), (wait / seconds, 0), (1, 1)));
    }
}
