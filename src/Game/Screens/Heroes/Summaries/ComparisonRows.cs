/*
 * Collects rows and brings them in. AnimateIn is a coroutine that waits for one row before it
 * starts the next, while AnimateAllIn starts them together and waits for nothing. Skip only sets a
 * flag, which the coroutine reads.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Before-and-after rows that appear one after the other.</summary>
public sealed class ComparisonRows
{
    private readonly List<SummaryComparisonWidget> rows = [];
    private bool skip;

    public int Count => rows.Count;

    public bool IsPlaying { get; private set; }

    /// <summary>Completes the current row and all later ones at once.</summary>
    public void Skip() => skip = true;

    public void Add(SummaryComparisonWidget row) => rows.Add(row);

    public void Add(SceneObject parent, int oldValue, int newValue, string formatId) =>
        MightSummaryComparisonWidget.CreateComparisonWidget(oldValue, newValue, formatId, row =>
        {
            row.Object.SetParent(parent);
            rows.Add(row);
        });

    public IEnumerator<Wait> AnimateIn()
    {
        IsPlaying = true;
        // The index lets rows be added while the coroutine waits; a foreach would throw then.
        for (int i = 0; i < rows.Count; i++)
        {
            bool isDone = false;
            rows[i].SetContainerActive(true);
            rows[i].PickAndPlayAnimation(() => isDone = true);
            // After a skip this wait ends at once, but the row has still been shown and started,
            // because Complete poses the clip that is playing.
            yield return Wait.Until(() => isDone || skip);
            if (skip)
                rows[i].Complete();
        }

        IsPlaying = false;
    }

    /// <summary>All rows appear together.</summary>
    public void AnimateAllIn()
    {
        foreach (var row in rows)
        {
            row.SetContainerActive(true);
            row.PickAndPlayAnimation(null);
        }
    }
}
