using System.Collections;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>
/// A player's heroes or talismans, oldest first. Each is a document of its own, so that changing one of several hundred
/// reads and writes only that one. Enumerating loads them all. One that is damaged, or whose kind the game data no longer
/// has, is left out; it stays in the database.
/// </summary>
public sealed class OwnedRecords<T> : IReadOnlyList<T> where T : class
{
    private readonly DocumentStore store;
    private readonly string prefix;
    private readonly Func<T, string> getId;
    private readonly Predicate<T> isKnown;

    internal OwnedRecords(Player owner, Func<T, string> getId, Predicate<T> isKnown) =>
        (store, prefix, this.getId, this.isKnown) = (owner.Call.Store, owner.Id + "/", getId, isKnown);

    public int Count => store.Count<T>(prefix);

    /// <summary>Whether this transaction has saved, added or removed any.</summary>
    internal bool WasChanged => store.WasAnyChanged<T>(prefix);

    public T this[int index] => store.Find<T>(store.Keys<T>(prefix)[index])!;

    public T? Find(string? id) => !string.IsNullOrEmpty(id) && store.FindWhole<T>(prefix + id) is { } record && isKnown(record) ? record : null;

    public void Add(T record) => store.Put(prefix + getId(record), record);

    public void Remove(T record) => store.Remove<T>(prefix + getId(record));

    /// <returns>All of them, for an answer. They are copied as they are stored, which is far cheaper than enumerating them.</returns>
    public JRaw ToJson() => store.AllAsJson(prefix, isKnown);

    public IEnumerator<T> GetEnumerator() => store.All<T>(prefix).FindAll(isKnown).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
