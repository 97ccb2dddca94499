/*
 * Keeps items in an array that enumerators share with the list until a change would disturb them.
 * Each enumerator captures the array and count and raises a counter. While that counter is above
 * zero, removing, clearing or inserting before the end first moves the list to a fresh array and
 * leaves the old one to the running loops. Appending writes past the counts they captured, so it
 * copies only to grow.
 */
using System.Collections;

namespace Engine;

/// <summary>A copy-on-write list: an enumeration sees the items as they were when it began.</summary>
public sealed class SnapshotList<T> : IReadOnlyList<T>
{
    private T[] items = [];
    private int enumerations;

    public int Count { get; private set; }

    /// <summary>
    /// The array usually has spare slots, so its own bounds check would let an index past Count
    /// through.
    /// </summary>
    public T this[int index] => index < Count
        ? items[index]
        : throw new ArgumentOutOfRangeException(nameof(index), index, $"The list has {Count} entries");

    public int IndexOf(T item) => Array.IndexOf(items, item, 0, Count);

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal void Add(T item)
    {
        // Appending doesn't affect running enumerations, so no copy is needed.
        if (Count == items.Length)
            Replace(Math.Max(4, Count * 2));
        items[Count++] = item;
    }

    internal void Insert(int index, T item)
    {
        // Add makes room and raises Count. Inserting at 1 into three items then moves 4 - 1 - 1 =
        // 2 items up, over the appended one.
        Add(item);
        if (index == Count - 1)
            return;
        CopyIfEnumerating();
        Array.Copy(items, index, items, index + 1, Count - 1 - index);
        items[index] = item;
    }

    internal bool Remove(T item)
    {
        int index = IndexOf(item);
        if (index >= 0)
            RemoveAt(index);
        return index >= 0;
    }

    internal void RemoveAt(int index)
    {
        CopyIfEnumerating();
        Count--;
        Array.Copy(items, index + 1, items, index, Count - index);
        // Clears the vacated slot so that the array doesn't keep the removed item alive.
        items[Count] = default!;
    }

    internal void Clear()
    {
        CopyIfEnumerating();
        Array.Clear(items, 0, Count);
        Count = 0;
    }

    private void CopyIfEnumerating()
    {
        if (enumerations > 0)
            Replace(items.Length);
    }

    private void Replace(int size)
    {
        var old = items;
        items = new T[size];
        Array.Copy(old, items, Count);
        // The counter covers only the current array, and nothing enumerates the new one yet.
        enumerations = 0;
    }

    public struct Enumerator : IEnumerator<T>
    {
        private readonly SnapshotList<T> list;
        private readonly T[] items;
        private readonly int count;
        private int index;

        internal Enumerator(SnapshotList<T> list)
        {
            this.list = list;
            items = list.items;
            count = list.Count;
            index = -1;
            list.enumerations++;
        }

        public readonly T Current => items[index];

        readonly object? IEnumerator.Current => Current;

        public bool MoveNext() => ++index < count;

        public void Reset() => index = -1;

        public readonly void Dispose()
        {
            // Replace has already dropped the enumerators of an older array from the counter, so
            // only those on the current array may lower it.
            if (ReferenceEquals(list.items, items))
                list.enumerations--;
        }
    }
}
