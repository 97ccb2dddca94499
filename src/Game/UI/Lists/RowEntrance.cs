using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the rows of a list appear one after another when its window opens.</summary>
public sealed class RowEntrance : ListEntrance<OpacityGroup>
{
    private const float GAP_SECONDS = 0.04f;

    /// <summary>Seconds between the cells of a grid. With 0 those of a row appear together.</summary>
    public float CellGap;

    protected override float Duration => 0.15f;

    protected override IEnumerable<(OpacityGroup Part, float Wait)> FindParts()
    {
        // Only a grid's cells are positioned already.
        bool isGrid = Get<ScrollView>() != null;
        float wait = 0;
        SceneObject? last = null;
        foreach (var row in Get<ScrollArea>()!.Content!.Object.Children)
        {
            if (last != null)
                wait += CellGap > 0 ? CellGap : isGrid && row.Rect!.Position.Y == last.Rect!.Position.Y ? 0 : GAP_SECONDS;
            yield return (row.GetOrAdd<OpacityGroup>(), wait);
            last = row;
        }
    }

    protected override void Show(OpacityGroup part, float progress) => part.Alpha = progress;
}
