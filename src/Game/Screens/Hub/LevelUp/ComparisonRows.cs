using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Before-and-after rows that appear one after the other.</summary>
internal sealed class ComparisonRows
{
    private readonly List<SummaryComparisonWidget> rows = [];
    private bool skip;

    public int Count => rows.Count;

    public bool IsPlaying { get; private set; }

    /// <summary>Cuts the wait for the current row and for all later ones.</summary>
    public void Skip() => skip = true;

    public void Add(SceneObject parent, int oldValue, int newValue, string formatId) =>
        MightSummaryComparisonWidget.CreateComparisonWidget(oldValue, newValue, formatId, row =>
        {
            row.Object.SetParent(parent);
            rows.Add(row);
        });

    public IEnumerator<Wait> AnimateIn()
    {
        IsPlaying = true;
        for (int i = 0; i < rows.Count; i++)
        {
            bool isDone = false;
            rows[i].SetContainerActive(true);
            rows[i].PickAndPlayAnimation(() => isDone = true);
            yield return Wait.Until(() => isDone || skip);
        }

        IsPlaying = false;
    }
}
