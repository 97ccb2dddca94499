using Newtonsoft.Json.Linq;

namespace Brask.Sarvik.Packer;

/// <summary>
/// The game's texts in all languages. They come from the tables, from a folder per language and, for screens shown before
/// any download, from the installed files.
/// </summary>
internal sealed class Texts
{
    public const string ENGLISH = "en";

    private const string INSTALLED = "offline_loc_";

    private readonly SortedDictionary<string, SortedDictionary<string, string>> languages = new(StringComparer.Ordinal);
    private readonly string folder;

    public Texts(string contentFolder, string folder)
    {
        this.folder = folder;
        foreach (string file in SourceFile.List(folder))
            foreach (var (id, text) in SourceFile.Read(file))
                Add(Path.GetRelativePath(folder, file).Split(Path.DirectorySeparatorChar)[0], id, (string)text!);
        foreach (string file in SourceFile.List(Path.Combine(contentFolder, "OfflineData")))
            foreach (var item in SourceFile.Read(file)["items"] ?? new JArray())
                Add(Path.GetFileNameWithoutExtension(file)[INSTALLED.Length..], (string)item["id"]!, (string)item["desc"]!);
    }

    public IEnumerable<string> Translations => languages.Keys.Where(language => language != ENGLISH);

    public Dictionary<string, IReadOnlySet<string>> ListIds() =>
        languages.ToDictionary(language => language.Key, IReadOnlySet<string> (language) => language.Value.Keys.ToHashSet());

    public bool Contains(string file) => file.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    /// <summary>Registers an inline English text from a table.</summary>
    /// <returns>Its text id. A value that is already an id is kept.</returns>
    public string IdFor(string words, string id)
    {
        if (words.Length == 0 || words.StartsWith("ID_", StringComparison.Ordinal))
            return words;
        Add(ENGLISH, id, words);
        return id;
    }

    /// <returns>A table with all texts. What a language lacks, it has in English.</returns>
    public JObject Pack(string language)
    {
        var english = languages[ENGLISH];
        var translated = languages[language];
        if (translated.Keys.FirstOrDefault(id => !english.ContainsKey(id)) is { } stray)
            throw new FormatException($"{folder}: {language} translates {stray}, which English doesn't have");
        return new()
        {
            ["pk"] = "id",
            ["items"] = new JArray(english.Select(text =>
                new JObject { ["id"] = text.Key, ["desc"] = translated.GetValueOrDefault(text.Key, text.Value) })),
        };
    }

    private void Add(string language, string id, string text)
    {
        if (!languages.TryGetValue(language, out var texts))
            languages.Add(language, texts = new(StringComparer.Ordinal));
        if (!texts.TryAdd(id, text))
            throw new FormatException($"{folder}: {language} has two texts {id}: '{texts[id]}' and '{text}'");
    }
}
