using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Sarvik.Packer;

/// <summary>Packs the authored tables and texts into the documents that the client downloads.</summary>
public static class GamedataPacker
{
    /// <summary>The document with all tables.</summary>
    public const string TABLES = "gamedata";

    private const string LANGUAGE = "loc_";

    /// <returns>The documents by their names: one with all tables, one for each further language.</returns>
    /// <exception cref="FormatException">Tells which file is wrong, and where.</exception>
    public static SortedDictionary<string, string> Pack(string contentFolder)
    {
        var (tables, texts) = Read(contentFolder);
        tables.Add("localization", texts.Pack(Texts.ENGLISH));

        var documents = new SortedDictionary<string, string>(StringComparer.Ordinal) { [TABLES] = tables.ToString(Formatting.None) };
        foreach (string language in texts.Translations)
            documents.Add(LANGUAGE + language, texts.Pack(language).ToString(Formatting.None));
        return documents;
    }

    /// <returns>By language, the ids that have a text of their own in it.</returns>
    public static IReadOnlyDictionary<string, IReadOnlySet<string>> ListTextIds(string contentFolder) => Read(contentFolder).Texts.ListIds();

    private static (JObject Tables, Texts Texts) Read(string contentFolder)
    {
        string sources = Path.Combine(contentFolder, "gamedata");
        var texts = new Texts(contentFolder, Path.Combine(sources, "texts"));
        var tables = new JObject();
        foreach (string file in SourceFile.List(sources))
            if (!texts.Contains(file))
                tables.Add(Path.GetFileNameWithoutExtension(file), new TableSource(file).Pack(texts));
        return (tables, texts);
    }
}
