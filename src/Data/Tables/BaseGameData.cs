using System.Reflection;
using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A table of the game data. It never changes after it was read; a new document brings new tables.</summary>
/// <typeparam name="TKey">Text or a whole number.</typeparam>
public abstract class BaseGameData<TRecord, TKey>
    where TRecord : class
    where TKey : notnull
{
    private Dictionary<TKey, TRecord>? _index;
    private Func<TRecord, TKey?>? _pkFieldInfo;

    /// <summary>The JSON name of the field that holds a record's key.</summary>
    [JsonProperty("pk")] public string PK { get; init; } = "";

    /// <summary>In the order of the document.</summary>
    [JsonProperty("items")] public List<TRecord> Items { get; init; } = [];

    /// <returns>The first record with this key.</returns>
    public TRecord? FindByPK(TKey? key)
    {
        _index ??= CreateIndex();
        return key == null ? null : _index.GetValueOrDefault(key);
    }

    /// <summary>For tables in which several records share a key. Reads the whole table.</summary>
    public List<TRecord> FindMultipleByPK(TKey? key)
    {
        if (key == null)
        {
            LogManager.LogError("Null game data id: ");
            return [];
        }

        var found = new List<TRecord>();
        if (Items.Count > 0 && FindKeyField() is { } keyOf)
        {
            foreach (var record in Items)
                if (EqualityComparer<TKey>.Default.Equals(keyOf(record), key))
                    found.Add(record);
        }

        return found;
    }

    /// <returns>The name of the field that holds a record's key.</returns>
    public string? GetFieldNameByPK() => GetFieldNameByJsonAttribute(typeof(TRecord), PK);

    public static string? GetFieldNameByJsonAttribute(Type recordType, string jsonName) =>
        recordType.GetProperties().FirstOrDefault(field => GetJsonName(field) == jsonName)?.Name;

    public TKey? GetPKValue(TRecord record) => FindKeyField() is { } keyOf ? keyOf(record) : default;

    private Dictionary<TKey, TRecord> CreateIndex()
    {
        var index = new Dictionary<TKey, TRecord>(Items.Count);
        if (Items.Count == 0)
            return index;
        if (FindKeyField() is not { } keyOf)
        {
            LogManager.LogError("Field not found by PK, no index will be created");
            return index;
        }

        foreach (var record in Items)
        {
            var key = keyOf(record);
            if (key != null && !index.TryAdd(key, record))
                LogManager.LogError($"Gamedata already contains key, skipped, {key} {record}");
        }

        return index;
    }

    private Func<TRecord, TKey?>? FindKeyField()
    {
        if (_pkFieldInfo == null
            && GetFieldNameByPK() is { } name
            && typeof(TRecord).GetProperty(name) is { } field
            && field.PropertyType == typeof(TKey))
        {
            _pkFieldInfo = field.GetMethod!.CreateDelegate<Func<TRecord, TKey?>>();
        }

        return _pkFieldInfo;
    }

    private static string GetJsonName(PropertyInfo field) =>
        field.GetCustomAttribute<JsonPropertyAttribute>()?.PropertyName ?? field.Name;
}
