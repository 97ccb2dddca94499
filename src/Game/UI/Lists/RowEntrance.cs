using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the rows of a list appear one after another when its window opens.</summary>
public sealed class RowEntrance : Component
{
    private const float GAP_SECONDS = 0.04f;
    private const float FADE_SECONDS = 0.15f;

    /// <summary>Seconds between the cells of a grid. With 0 those of a row appear together.</summary>
    public float CellGap;

    private readonly List<(OpacityGroup Row, float Wait)> fades = [];
    private float elapsed;

    // The window fills the list in its OnStart, and virtualized lists create their cells after that.
    protected override void OnLateFrame()
    {
        if (fades.Count == 0)
            FindRows();
        else
            elapsed += Clock.Delta;
        foreach (var (row, wait) in fades)
            row.Live()?.Alpha = Math.Clamp((elapsed - wait) / FADE_SECONDS, 0, 1);
        if (fades.Count > 0 && elapsed >= fades[^1].Wait + FADE_SECONDS)
            Enabled = false;
    }

    // Cells are used again, so none may stay half visible.
    protected override void OnDisable()
    {
        foreach (var (row, _) in fades)
            row.Live()?.Alpha = 1;
        fades.Clear();
        elapsed = 0;
    }

    private void FindRows()
    {
        // Only a grid's cells are positioned already.
        bool isGrid = Get<ScrollView>() != null;
        float wait = 0;
        SceneObject? last = null;
        foreach (var row in Get<ScrollArea>()!.Content!.Object.Children)
        {
            if (last != null)
                wait += CellGap > 0 ? CellGap : isGrid && row.Rect!.Position.Y == last.Rect!.Position.Y ? 0 : GAP_SECONDS;
            fades.Add((row.GetOrAdd<OpacityGroup>(), wait));
            last = row;
        }
    }
}
