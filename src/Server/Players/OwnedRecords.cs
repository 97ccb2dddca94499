using System.Collections;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>
/// A player's heroes or talismans, oldest first. Each is a document of its own, so that changing one of several hundred
/// reads and writes only that one. Enumerating loads them all.
/// </summary>
public sealed class OwnedRecords<T> : IReadOnlyList<T> where T : class
{
    private readonly DocumentStore store;
    private readonly string prefix;
    private readonly Func<T, string> getId;

    internal OwnedRecords(Player owner, Func<T, string> getId) => (store, prefix, this.getId) = (owner.Call.Store, owner.Id + "/", getId);

    public int Count => store.Count<T>(prefix);

    /// <summary>Whether this transaction has saved, added or removed any.</summary>
    internal bool WasChanged => store.WasAnyChanged<T>(prefix);

    public T this[int index] => store.Find<T>(store.Keys<T>(prefix)[index])!;

    public T? Find(string? id) => string.IsNullOrEmpty(id) ? null : store.Find<T>(prefix + id);

    public void Add(T record) => store.Put(prefix + getId(record), record);

    public void Remove(T record) => store.Remove<T>(prefix + getId(record));

    /// <returns>All of them, for an answer. They are copied as they are stored, which is far cheaper than enumerating them.</returns>
    public JRaw ToJson() => store.AllAsJson<T>(prefix);

    public IEnumerator<T> GetEnumerator() => store.All<T>(prefix).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
