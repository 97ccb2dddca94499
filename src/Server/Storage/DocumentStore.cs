namespace Brask.Server;

/// <summary>
/// The stored state as one transaction sees it: JSON documents by class and key. A document is loaded once, changed in
/// place and saved at the commit if it differs. The class's name is stored with it, so renaming one needs a migration.
/// </summary>
public sealed class DocumentStore
{
    private readonly Database database;
    private readonly Dictionary<(string Kind, string Key), Document> loaded = [];

    internal DocumentStore(Database database) => this.database = database;

    public T? Find<T>(string key) where T : class => (T?)Load<T>(key).Value;

    public T GetOrAdd<T>(string key) where T : class, new() => (T)(Load<T>(key).Value ??= new T());

    /// <summary>The server's only document of this class.</summary>
    public T Shared<T>() where T : class, new() => GetOrAdd<T>("");

    public void Put<T>(string key, T document) where T : class => Load<T>(key).Value = document;

    public void Remove<T>(string key) where T : class => Load<T>(key).Value = null;

    /// <returns>The keys of all documents of this class, sorted.</returns>
    public List<string> Keys<T>() where T : class
    {
        string kind = typeof(T).Name;
        var keys = new SortedSet<string>(database.Query("SELECT key FROM documents WHERE kind = ?1", kind), StringComparer.Ordinal);
        foreach (var (id, document) in loaded.Where(entry => entry.Key.Kind == kind))
        {
            if (document.Value == null)
                keys.Remove(id.Key);
            else
                keys.Add(id.Key);
        }
        return [.. keys];
    }

    public List<T> All<T>() where T : class => Keys<T>().ConvertAll(key => Find<T>(key)!);

    internal bool IsLoaded<T>(string key) => loaded.ContainsKey((typeof(T).Name, key));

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
        string? json = document.Value == null ? null : ServerJson.Write(document.Value);
        if (json == document.StoredJson)
            return;
        if (json == null)
            database.Execute("DELETE FROM documents WHERE kind = ?1 AND key = ?2", kind, key);
        else
            database.Execute("REPLACE INTO documents VALUES (?1, ?2, ?3)", kind, key, json);
        (document.StoredJson, document.Changed) = (json, true);
    }

    private Document Load<T>(string key) where T : class
    {
        string kind = typeof(T).Name;
        if (!loaded.TryGetValue((kind, key), out var document))
        {
            string? json = database.Query("SELECT json FROM documents WHERE kind = ?1 AND key = ?2", kind, key).FirstOrDefault();
            loaded[(kind, key)] = document = new() { StoredJson = json, Value = json == null ? null : ServerJson.Read<T>(json) };
        }
        return document;
    }

    private sealed class Document
    {
        public object? Value { get; set; }
        public string? StoredJson { get; set; }
        public bool Changed { get; set; }
    }
}
