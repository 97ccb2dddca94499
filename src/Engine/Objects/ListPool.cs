namespace Engine;

/// <summary>Lends lists for walks over things that hooks may change meanwhile. Main thread only.</summary>
internal static class ListPool<T>
{
    private static readonly Stack<List<T>> free = new();

    public static List<T> Take() => free.TryPop(out var list) ? list : [];

    public static void Give(List<T> list)
    {
        list.Clear();
        free.Push(list);
    }
}
