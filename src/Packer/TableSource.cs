/*
 * Turns one authored table into the form that the client downloads. Pack strips the notes from
 * each row, moves inline texts into the shared Texts under generated ids, and flattens the nested
 * records to strings. It edits the loaded JSON in place, so it is meant to run once per instance.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Sarvik.Packer;

/// <summary>
/// An authored table: names and descriptions are inline, nested records are plain JSON, and keys that start with "_" are
/// comments.
/// </summary>
internal sealed class TableSource(string file)
{
    private readonly JObject source = SourceFile.Read(file);
    private readonly string table = Path.GetFileNameWithoutExtension(file);

    /// <returns>The table with its inline texts replaced by text ids.</returns>
    public JObject Pack(Texts texts)
    {
        if (source["pk"] is not JValue { Value: string key } || source["items"] is not JArray rows)
            throw new FormatException($"{file}: a table has \"pk\" and \"items\"");
        var columns = source["texts"] as JObject ?? [];
        var documents = source["documents"] as JArray ?? [];
        // The columns whose values tell the ids of different rows apart; the primary key if none
        // are named.
        string[] apart = source["apart"]?.ToObject<string[]>() ?? [key];
        foreach (var row in rows.OfType<JObject>())
        {
            RemoveNotes(row);
            // In items.json, a row with key 5 and the kind "name" gets the id ID_ITEMS_5_NAME.
            foreach (var (column, kind) in columns)
                if (row[column] is { } words)
                    row[column] = Replace(words, $"ID_{table}_{string.Join('_', apart.Select(part => row[part]))}_{kind}", texts);
            // Nested JSON becomes a string of compact JSON; a row that lacks the column gets a
            // null there.
            foreach (string column in documents.Values<string>().OfType<string>())
                row[column] = row[column]?.ToString(Formatting.None);
        }

        return new() { ["pk"] = key, ["items"] = rows };
    }

    /// <summary>
    /// A list keeps its shape and numbers its ids from 1: two texts under ID_ITEMS_5_NAME become
    /// ID_ITEMS_5_NAME_1 and ID_ITEMS_5_NAME_2.
    /// </summary>
    private static JToken Replace(JToken words, string id, Texts texts) => words is JArray several
        ? new JArray(several.Select((text, i) => Replace(text, $"{id}_{i + 1}", texts)))
        : texts.IdFor((string)words!, id.ToUpperInvariant());

    private static void RemoveNotes(JObject row)
    {
        // The list is copied first, since removing a property changes the collection being
        // enumerated.
        foreach (var note in row.Properties().Where(column => column.Name.StartsWith('_')).ToList())
            note.Remove();
    }
}
