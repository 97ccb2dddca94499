using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>
/// The stored state as one transaction sees it: JSON documents by class and key. A document is loaded once, changed in
/// place and saved at the commit if it differs. The class's name is stored with it, so renaming one needs a migration.
/// </summary>
public sealed class DocumentStore
{
    private const string InRange = "kind = ?1 AND key >= ?2 AND key < ?3";

    private readonly Database database;
    private readonly Action<string> onDamage;
    private readonly Dictionary<(string Kind, string Key), Document> loaded = [];

    internal DocumentStore(Database database, Action<string> onDamage) => (this.database, this.onDamage) = (database, onDamage);

    /// <exception cref="InvalidDataException">It is damaged. It stays as it is, so that nothing new takes its place.</exception>
    public T? Find<T>(string key) where T : class => (T?)LoadWhole<T>(key).Value;

    /// <inheritdoc cref="Find{T}"/>
    public T GetOrAdd<T>(string key) where T : class, new() => (T)(LoadWhole<T>(key).Value ??= new T());

    /// <summary>The server's only document of this class.</summary>
    public T Shared<T>() where T : class, new() => GetOrAdd<T>("");

    public void Put<T>(string key, T document) where T : class => Replace<T>(key, document);

    public void Remove<T>(string key) where T : class => Replace<T>(key, null);

    /// <summary>Removes the older ones of the documents whose keys begin with the prefix. Their keys are a player's id, a slash and an id of their own, and ids count upwards.</summary>
    public void KeepNewest<T>(string prefix, int count) where T : class =>
        Keys<T>(prefix).OrderBy(key => key.Split('/')[1], StringComparer.Ordinal).SkipLast(count).ToList().ForEach(Remove<T>);

    /// <summary>
    /// Removes the oldest documents of the players who have most, until all together have so many bytes. The keys are as in
    /// <see cref="KeepNewest"/>. What this transaction has added counts at the next call. No document is read, as SQLite knows the lengths;
    /// without MATERIALIZED it would sort the documents with them, and everybody would wait for seconds.
    /// </summary>
    public void LimitBytes<T>(long max) where T : class => database.Execute(
        """
        WITH lengths AS MATERIALIZED (SELECT key, octet_length(json) AS bytes FROM documents WHERE kind = ?1),
            sizes AS (SELECT key, bytes, SUM(bytes) OVER (PARTITION BY substr(key, 1, instr(key, '/')) ORDER BY key DESC) AS with_players_newer FROM lengths),
            totals AS (SELECT key, SUM(bytes) OVER (ORDER BY with_players_newer, key) AS total FROM sizes)
        DELETE FROM documents WHERE kind = ?1 AND key IN (SELECT key FROM totals WHERE total > ?2)
        """,
        typeof(T).Name,
        max);

    /// <returns>The keys of the documents of this class that begin with the prefix, sorted.</returns>
    public List<string> Keys<T>(string prefix = "") where T : class
    {
        var keys = database.Query($"SELECT key FROM documents WHERE {InRange}", typeof(T).Name, prefix, prefix + char.MaxValue);
        foreach (var (key, document) in Loaded<T>(prefix))
        {
            if (document.Value == null)
                keys.Remove(key);
            else if (document.StoredJson == null)
                keys.Add(key);
        }

        keys.Sort(StringComparer.Ordinal);
        return keys;
    }

    /// <returns>The number of <see cref="Keys"/>, without reading them.</returns>
    public int Count<T>(string prefix = "") where T : class =>
        int.Parse(database.Query($"SELECT COUNT(*) FROM documents WHERE {InRange}", typeof(T).Name, prefix, prefix + char.MaxValue)[0])
        + Loaded<T>(prefix).Sum(entry => (entry.Document.Value == null ? 0 : 1) - (entry.Document.StoredJson == null ? 0 : 1));

    /// <returns>The documents of <see cref="Keys"/>, read with one query. Damaged ones are left out.</returns>
    public List<T> All<T>(string prefix = "") where T : class
    {
        string kind = typeof(T).Name;
        foreach (var (key, json) in database.QueryPairs($"SELECT key, json FROM documents WHERE {InRange}", kind, prefix, prefix + char.MaxValue))
        {
            if (!loaded.ContainsKey((kind, key)))
                loaded[(kind, key)] = Read<T>(key, json);
        }

        return [.. Loaded<T>(prefix).OrderBy(entry => entry.Key, StringComparer.Ordinal).Select(entry => entry.Document.Value).OfType<T>()];
    }

    /// <returns>The same documents as a JSON array, as they are stored: writing a thousand again takes long.</returns>
    internal JRaw AllAsJson<T>(string prefix, Predicate<T> isWanted) where T : class
    {
        foreach (var (key, document) in Loaded<T>(prefix).ToList())
            Save(typeof(T).Name, key, document);
        var stored = database.QueryPairs($"SELECT key, json FROM documents WHERE {InRange} ORDER BY key", typeof(T).Name, prefix, prefix + char.MaxValue);
        // Reading a thousand takes long too, so what was whole once is trusted until the next start.
        if (!database.CheckedLists.Contains((typeof(T), prefix))
            && stored.RemoveAll(row => Read<T>(row.Item1, row.Item2).Value is not T record || !isWanted(record)) == 0)
        {
            database.CheckedLists.Add((typeof(T), prefix));
        }
        return new($"[{string.Join(',', stored.Select(row => row.Item2))}]");
    }

    /// <summary>
    /// For lists of others' records, which are only read: what the work loads is forgotten again. It would otherwise be written
    /// once more at the end, to see whether it has changed.
    /// </summary>
    internal List<T> ReadOnly<T>(Func<IEnumerable<T>> work)
    {
        var before = loaded.Keys.ToHashSet();
        List<T> result = [.. work()];
        foreach (var key in loaded.Keys.Where(key => !before.Contains(key)).ToList())
            loaded.Remove(key);
        return result;
    }

    /// <returns>Null also for a damaged document.</returns>
    internal T? FindWhole<T>(string key) where T : class => (T?)Load<T>(key).Value;

    /// <summary>Whether a <see cref="Save"/> of this transaction wrote anything.</summary>
    internal bool HasChanges => loaded.Values.Any(document => document.Changed);

    /// <returns>The keys of the documents of this class that this transaction has asked for, also of those that don't exist.</returns>
    internal List<string> LoadedKeys<T>() => [.. Loaded<T>("").Select(entry => entry.Key)];

    /// <returns>The keys of the documents of this class that a <see cref="Save"/> of this transaction wrote or removed.</returns>
    internal List<string> ChangedKeys<T>() => [.. Loaded<T>("").Where(entry => entry.Document.Changed).Select(entry => entry.Key)];

    /// <returns>Whether a <see cref="Save"/> of this transaction wrote a document whose key begins with the prefix.</returns>
    internal bool WasAnyChanged<T>(string prefix) => Loaded<T>(prefix).Any(entry => entry.Document.Changed);

    /// <returns>Whether a <see cref="Save"/> of this transaction wrote the document.</returns>
    internal bool WasChanged<T>(string key) => loaded.GetValueOrDefault((typeof(T).Name, key)) is { Changed: true };

    internal void Save()
    {
        foreach (var ((kind, key), document) in loaded.ToList())
            Save(kind, key, document);
    }

    internal void Save<T>(string key) where T : class => Save(typeof(T).Name, key, Load<T>(key));

    private void Save(string kind, string key, Document document)
    {
        if (document.IsDamaged)
            return;
        string? json = document.Value == null ? null : ServerJson.Write(document.Value);
        if (json == document.StoredJson)
            return;
        if (json == null)
            database.Execute("DELETE FROM documents WHERE kind = ?1 AND key = ?2", kind, key);
        else
            database.Execute("REPLACE INTO documents VALUES (?1, ?2, ?3)", kind, key, json);
        (document.StoredJson, document.Changed) = (json, true);
    }

    private IEnumerable<(string Key, Document Document)> Loaded<T>(string prefix) => loaded
        .Where(entry => entry.Key.Kind == typeof(T).Name && entry.Key.Key.StartsWith(prefix, StringComparison.Ordinal))
        .Select(entry => (entry.Key.Key, entry.Value));

    private Document Load<T>(string key) where T : class
    {
        string kind = typeof(T).Name;
        if (!loaded.TryGetValue((kind, key), out var document))
        {
            // It is null only where the file is damaged.
            string? json = database.Query("SELECT ifnull(json, '') FROM documents WHERE kind = ?1 AND key = ?2", kind, key).FirstOrDefault();
            loaded[(kind, key)] = document = json == null ? new() : Read<T>(key, json);
        }
        return document;
    }

    private Document LoadWhole<T>(string key) where T : class => Load<T>(key) is { IsDamaged: false } document
        ? document
        : throw new InvalidDataException($"The saved {typeof(T).Name} '{key}' is damaged");

    private void Replace<T>(string key, object? value) where T : class
    {
        var document = Load<T>(key);
        (document.Value, document.IsDamaged) = (value, false);
    }

    private Document Read<T>(string key, string json) where T : class
    {
        try
        {
            return new() { StoredJson = json, Value = ServerJson.Read<T>(json) };
        }
        catch (Exception failure)
        {
            onDamage($"The saved {typeof(T).Name} '{key}' is damaged: {failure.Message}");
            return new() { StoredJson = json, IsDamaged = true };
        }
    }

    private sealed class Document
    {
        public object? Value { get; set; }
        public string? StoredJson { get; set; }
        public bool Changed { get; set; }

        /// <summary>It can't be read, and is never written.</summary>
        public bool IsDamaged { get; set; }
    }
}
