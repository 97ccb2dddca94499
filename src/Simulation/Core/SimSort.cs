/*
 * Sorts a list in place by introsort. Sort turns the storage size into a depth limit, and
 * IntroSort splits the range around a pivot until a part has at most 16 items, which SortFew
 * finishes, or the limit is used up, which hands the part to HeapSort. The limit, the threshold
 * and the order of comparisons all influence where equal keys end up, so changing any of them can
 * change a battle.
 */
namespace Brask.Simulation;

/// <summary>
/// The battle's sort. It is unstable, and the order in which it leaves equal keys affects the outcome, so it must not be
/// replaced.
/// </summary>
public static class SimSort
{
    private const int InsertionSortLimit = 16;

    public static void Sort<T, TComparer>(List<T> list, TComparer comparer) where TComparer : IComparer<T> =>
        Sort(list, comparer, list.Capacity);

    /// <summary>
    /// The capacity limits the recursion depth. It is passed in because reused lists have a larger actual capacity.
    /// </summary>
    public static void Sort<T, TComparer>(List<T> list, TComparer comparer, int storage)
        where TComparer : IComparer<T>
    {
        // Nothing to order, and the comparer isn't called.
        if (list.Count < 2)
            return;
        int depth = 0;
        // Adds 2 for each binary digit of the storage: 32 has six digits and gives a depth of 12,
        // 100 has seven and gives 14.
        for (int rest = storage; rest > 0; rest >>= 1)
            depth += 2;
        IntroSort(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(list), 0, list.Count - 1, depth, comparer);
    }

    private static void IntroSort<T, TComparer>(Span<T> items, int lo, int hi, int depth, TComparer comparer)
        where TComparer : IComparer<T>
    {
        // Recursion takes the part right of the pivot and the loop goes on with the left one. The
        // pivot itself is in its final place and belongs to neither.
        while (hi > lo)
        {
            int count = hi - lo + 1;
            if (count <= InsertionSortLimit)
            {
                SortFew(items, lo, hi, comparer);
                return;
            }
            // Too many splits mean that the pivots divide badly; heap sort keeps the worst case at
            // n log n.
            if (depth == 0)
            {
                HeapSort(items, lo, hi, comparer);
                return;
            }
            depth--;
            int pivot = PickPivotAndPartition(items, lo, hi, comparer);
            IntroSort(items, pivot + 1, hi, depth, comparer);
            hi = pivot - 1;
        }
    }

    private static void SortFew<T, TComparer>(Span<T> items, int lo, int hi, TComparer comparer)
        where TComparer : IComparer<T>
    {
        // The caller's loop ensures at least two items, so the default case gets 4 to 16.
        switch (hi - lo)
        {
            case 1:
                SwapIfGreater(items, lo, hi, comparer);
                break;
            case 2:
                // Three comparisons settle three items: 3, 1, 2 becomes 1, 3, 2, stays so, then
                // becomes 1, 2, 3.
                SwapIfGreater(items, lo, hi - 1, comparer);
                SwapIfGreater(items, lo, hi, comparer);
                SwapIfGreater(items, hi - 1, hi, comparer);
                break;
            default:
                InsertionSort(items, lo, hi, comparer);
                break;
        }
    }

    private static void SwapIfGreater<T, TComparer>(Span<T> items, int a, int b, TComparer comparer)
        where TComparer : IComparer<T>
    {
        if (a != b && comparer.Compare(items[a], items[b]) > 0)
            (items[a], items[b]) = (items[b], items[a]);
    }

    private static void InsertionSort<T, TComparer>(Span<T> items, int lo, int hi, TComparer comparer)
        where TComparer : IComparer<T>
    {
        for (int i = lo; i < hi; i++)
        {
            var item = items[i + 1];
            int j = i;
            // Stops at an equal item, so this step alone keeps the order of equal keys.
            for (; j >= lo && comparer.Compare(item, items[j]) < 0; j--)
                items[j + 1] = items[j];
            items[j + 1] = item;
        }
    }

    private static int PickPivotAndPartition<T, TComparer>(Span<T> items, int lo, int hi, TComparer comparer)
        where TComparer : IComparer<T>
    {
        // Orders the first, middle and last item, so that the middle one holds their median. This
        // also leaves an item not above the pivot at lo and one not below it at hi, which the
        // scans need.
        int mid = lo + (hi - lo) / 2;
        SwapIfGreater(items, lo, mid, comparer);
        SwapIfGreater(items, lo, hi, comparer);
        SwapIfGreater(items, mid, hi, comparer);
        var pivot = items[mid];
        (items[mid], items[hi - 1]) = (items[hi - 1], items[mid]);
        // The pivot is parked at hi - 1. Both scans move before they compare, so they skip lo, hi
        // and the pivot's slot, which need no check.
        int left = lo;
        int right = hi - 1;
        while (left < right)
        {
            // Has no bounds check: the parked pivot stops this scan and the item at lo stops the
            // other. That holds only if the comparer is consistent.
            while (comparer.Compare(items[++left], pivot) < 0)
            {
            }
            while (comparer.Compare(pivot, items[--right]) < 0)
            {
            }
            if (left >= right)
                break;
            (items[left], items[right]) = (items[right], items[left]);
        }
        // Brings the pivot back between the halves: nothing before left is greater than it,
        // nothing after is less.
        if (left != hi - 1)
            (items[left], items[hi - 1]) = (items[hi - 1], items[left]);
        return left;
    }

    private static void HeapSort<T, TComparer>(Span<T> items, int lo, int hi, TComparer comparer)
        where TComparer : IComparer<T>
    {
        // Heap positions count from 1, so node i is stored at lo + i - 1 and its children are 2i
        // and 2i + 1.
        int count = hi - lo + 1;
        // Nodes above count / 2 have no children; with 17 items the work starts at node 8.
        for (int i = count / 2; i >= 1; i--)
            DownHeap(items, i, count, lo, comparer);
        // The root is the largest item: it goes to the end of the heap, which then shrinks by one
        // and is repaired from the top.
        for (int i = count; i >= 2; i--)
        {
            (items[lo], items[lo + i - 1]) = (items[lo + i - 1], items[lo]);
            DownHeap(items, 1, i - 1, lo, comparer);
        }
    }

    private static void DownHeap<T, TComparer>(Span<T> items, int i, int count, int lo, TComparer comparer)
        where TComparer : IComparer<T>
    {
        // Held aside while larger children move up; it is written once, where it comes to rest.
        var item = items[lo + i - 1];
        while (i <= count / 2)
        {
            int child = 2 * i;
            // Takes the right child if it exists and is larger. When child equals count, the left
            // one is the last node.
            if (child < count && comparer.Compare(items[lo + child - 1], items[lo + child]) < 0)
                child++;
            if (comparer.Compare(item, items[lo + child - 1]) >= 0)
                break;
            items[lo + i - 1] = items[lo + child - 1];
            i = child;
        }
        items[lo + i - 1] = item;
    }
}
