using System.Buffers;
using System.Text.Json;

namespace Engine;

/// <summary>Persistent key-value settings of type int, float or string. Headless, they stay in memory.</summary>
public static class Prefs
{
    /// <summary>In the device's data folder.</summary>
    public const string FileName = "settings.json";

    private static readonly SortedDictionary<string, object> values = new(StringComparer.Ordinal);
    private static string? file;
    private static bool changed;

    /// <summary>When this run has last read or written the file.</summary>
    private static DateTime fileTime;

    public static int GetInt(string key, int fallback = 0) =>
        values.GetValueOrDefault(key) is double number and >= int.MinValue and <= int.MaxValue ? (int)number : fallback;

    public static float GetFloat(string key, float fallback = 0) =>
        values.GetValueOrDefault(key) is double number ? (float)number : fallback;

    public static string GetText(string key, string fallback = "") => values.GetValueOrDefault(key) as string ?? fallback;

    public static void SetInt(string key, int value) => Set(key, (double)value);

    public static void SetFloat(string key, float value)
    {
        if (!float.IsFinite(value))
            throw new ArgumentOutOfRangeException(nameof(value), value, $"The setting '{key}' must be a finite number");
        Set(key, (double)value);
    }

    public static void SetText(string key, string value) => Set(key, value);

    public static bool Has(string key) => values.ContainsKey(key);

    public static void Delete(string key) => changed |= values.Remove(key);

    /// <summary>Gives a setting another key. What that key had is lost, even if there is nothing to take its place.</summary>
    public static void Rename(string key, string newKey)
    {
        Delete(newKey);
        if (values.Remove(key, out object? value))
            Set(newKey, value);
    }

    public static void DeleteAll()
    {
        changed |= values.Count > 0;
        values.Clear();
    }

    /// <summary>Writes the settings to disk if they changed. Also called when the program ends.</summary>
    public static void Save()
    {
        if (!changed || file is null)
            return;
        try
        {
            AtomicFile.Write(file, ToJson(values));
            (changed, fileTime) = (false, File.GetLastWriteTimeUtc(file));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The settings couldn't be saved in {file}", error);
        }
    }

    /// <summary>Takes what another run of the game has saved since, if it has. Then what was set here and isn't saved yet is dropped.</summary>
    public static void Reload()
    {
        if (file is null || File.GetLastWriteTimeUtc(file) == fileTime)
            return;
        values.Clear();
        changed = false;
        Open(file);
    }

    /// <summary>Takes these settings from another file. What it doesn't have stays as it is.</summary>
    public static void TakeFrom(string otherFile, IEnumerable<string> keys)
    {
        var others = ReadOther(otherFile);
        foreach (string key in keys)
        {
            if (others.TryGetValue(key, out object? value))
                Set(key, value);
        }
    }

    /// <returns>A text from another file; empty if it has none.</returns>
    public static string GetTextFrom(string otherFile, string key) => ReadOther(otherFile).GetValueOrDefault(key) as string ?? "";

    public static IReadOnlyCollection<string> GetKeysFrom(string otherFile) => ReadOther(otherFile).Keys;

    /// <summary>Copies the settings of another file, but for these keys.</summary>
    /// <exception cref="IOException">The copy can't be written.</exception>
    /// <exception cref="UnauthorizedAccessException">The same.</exception>
    public static void CopyWithout(IEnumerable<string> keys, string otherFile, string copy)
    {
        var others = ReadOther(otherFile);
        foreach (string key in keys)
            others.Remove(key);
        AtomicFile.Write(copy, ToJson(others));
    }

    /// <summary>Loads the settings from that file, which is also where they will be saved.</summary>
    internal static void Open(string path)
    {
        (file, fileTime) = (path, File.GetLastWriteTimeUtc(path));
        if (!File.Exists(path))
            return;
        try
        {
            foreach (var (key, value) in Read(path))
                values[key] = value;
        }
        catch (Exception error) when (IsUnreadable(error))
        {
            Log.Error($"The settings in {path} can't be read; they are reset and the old file is kept as {path}.damaged", error);
            KeepAside(path);
            fileTime = File.GetLastWriteTimeUtc(path);
        }
    }

    private static Dictionary<string, object> Read(string path)
    {
        using var json = JsonDocument.Parse(File.ReadAllText(path));
        Dictionary<string, object> found = [];
        foreach (var entry in json.RootElement.EnumerateObject())
            found[entry.Name] = ReadValue(entry);
        return found;
    }

    private static Dictionary<string, object> ReadOther(string path)
    {
        try
        {
            return File.Exists(path) ? Read(path) : [];
        }
        catch (Exception error) when (IsUnreadable(error))
        {
            Log.Warn($"The settings in {path} can't be read: {error.Message}");
            return [];
        }
    }

    private static bool IsUnreadable(Exception error) =>
        error is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException;

    // The serializer would take longer to start than all of the writing: the boot saves the first time.
    private static byte[] ToJson(IEnumerable<KeyValuePair<string, object>> values)
    {
        var json = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(json))
        {
            writer.WriteStartObject();
            foreach (var (key, value) in values)
            {
                if (value is string text)
                    writer.WriteString(key, text);
                else
                    writer.WriteNumber(key, (double)value);
            }
            writer.WriteEndObject();
        }
        return json.WrittenSpan.ToArray();
    }

    private static object ReadValue(JsonProperty entry) => entry.Value.ValueKind switch
    {
        JsonValueKind.String => entry.Value.GetString()!,
        JsonValueKind.Number when entry.Value.TryGetDouble(out double number) && double.IsFinite(number) => number,
        _ => throw new JsonException($"'{entry.Name}' is neither a text nor a finite number"),
    };

    internal static void Reset()
    {
        Save();
        values.Clear();
        (file, changed) = (null, false);
    }

    // Move it, since an unreadable file can't be copied.
    private static void KeepAside(string path)
    {
        try
        {
            File.Move(path, path + ".damaged", overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be moved; the settings last only for this run", error);
            file = null;
        }
    }

    private static void Set(string key, object value)
    {
        if (value.Equals(values.GetValueOrDefault(key)))
            return;
        values[key] = value;
        changed = true;
    }
}
