using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>
/// The records that a manager holds, in their order and by id. Screens keep references to them, so an answer is copied
/// into the held objects instead of replacing them.
/// </summary>
public sealed class HeldRecords<T>(Func<T, string> getId) where T : class, iCopyable<T>
{
    private readonly Dictionary<string, T> byId = [];

    /// <summary>The same list for the manager's whole life. Change it only through this class.</summary>
    public List<T> All { get; } = [];

    public T? Find(string? id) => id == null ? null : byId.GetValueOrDefault(id);

    /// <returns>The held record, which is the one to hand to callers.</returns>
    public T Merge(T received)
    {
        if (byId.TryGetValue(getId(received), out var held))
        {
            held.Copy(received);
            return held;
        }
        byId.Add(getId(received), received);
        All.Add(received);
        return received;
    }

    /// <summary>For an answer with only the changed records: removes nothing.</summary>
    public List<T> Merge(IEnumerable<T> changed) => [.. changed.Select(Merge)];

    /// <summary>For an answer with the complete set: held records that it lacks are removed.</summary>
    public void MergeComplete(IEnumerable<T> complete) => Remove(byId.Keys.Except(Merge(complete).Select(getId)));

    public void Remove(IEnumerable<string> ids)
    {
        foreach (string id in ids.ToList())
            byId.Remove(id);
        All.RemoveAll(held => !byId.ContainsKey(getId(held)));
    }
}
