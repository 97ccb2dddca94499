/*
 * Builds and swaps the table from which all identifiers are looked up. LoadOfflineData first adds
 * installed texts to _lookupTable; LoadDictionary later puts the game data's table for the current
 * Locale in its place and carries over what that table lacks. Locale must therefore be set before
 * either is called. Tables already built are kept by language in _dictionaries, and
 * Translation.Refresh follows each change so that shown texts are updated.
 */
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Pellam;

// The table in use, and what it is made of.
public sealed partial class LocalizationManager
{
    public const string OFFLINE_DATA_DIR = "OfflineData/";
    public const string OFFLINE_DATA_FILE_PREFIX = "offline_loc_";

    // By language, then by identifier.
    private readonly Dictionary<string, Dictionary<string, string>> _dictionaries = [];

    private Dictionary<string, string> _lookupTable = new(256);
    /// <summary>
    /// The Locale of the last load, by which LoadDictionary decides whether the old texts may fill
    /// gaps in the new table.
    /// </summary>
    private string _offlineDataLocale = "";

    /// <summary>
    /// For "en" this gives "OfflineData/offline_loc_en".
    /// </summary>
    public static string GetOfflineErrorDataPath(string locale) => OFFLINE_DATA_DIR + OFFLINE_DATA_FILE_PREFIX + locale;

    public static string GetDefaultOfflineErrorDataPath() => GetOfflineErrorDataPath(DEFAULT_LOCALE);

    /// <summary>Adds the texts of the screens that come before the server is reached.</summary>
    public void LoadOfflineData()
    {
        _offlineDataLocale = Locale;
        // The order is the preference: the default language's file is used only when the current
        // language has none installed.
        string[] paths = [GetOfflineErrorDataPath(Locale), GetDefaultOfflineErrorDataPath()];
        if (Array.Find(paths, Engine.Assets.Installed.Contains) is { } path
            && Engine.Assets.Installed.Load<TextFile>(path) is { } file)
        {
            AddOfflineTexts(file);
            Translation.Refresh();
        }
    }

    /// <summary>The first text of an identifier stays.</summary>
    public void AddEntry(string key, string value) => _lookupTable.TryAdd(key, value);

    /// <summary>Takes the language's texts from the game data.</summary>
    public void LoadDictionary()
    {
        if (GamedataManager.Instance is { } data)
        {
            if (data.Gamedata == null)
            {
                LogManager.LogError("INVALID LOC DATA");
                ClientErrorManager.HandleFatalError("ID_ERROR_INVALID_GD_HASH");
                // The table in use stays as it was, so texts can still be shown with the error.
                return;
            }
            // English comes with the game data itself. Other languages are read from
            // SettingsLocalization, which is why LoadLanguage runs the download first.
            _dictionaries[Locale] = MakeTable(Locale == DEFAULT_LOCALE ? data.Gamedata.Localization : data.Gamedata.SettingsLocalization);
        }

        bool sameLanguage = _offlineDataLocale == Locale;
        _offlineDataLocale = Locale;
        // An empty table never replaces the one in use, so a language that failed to load doesn't
        // blank the screens.
        if (!_dictionaries.TryGetValue(Locale, out var table) || table.Count == 0)
            return;
        // The old table is needed for the merge below. It can be the very same object when there
        // is no game data manager and the stored table is found again; then there is nothing to
        // merge.
        var before = _lookupTable;
        _lookupTable = table;
        // Keep installed texts that the new table lacks, but only in the same language.
        if (sameLanguage && before != table)
            foreach (var (id, text) in before)
                AddEntry(id, text);
        // Numbers and dates follow the language too.
        ServiceLocator.Get<ICultureProvider>()?.GetCultureInfo();
        Translation.Refresh();
    }

    private Dictionary<string, string> MakeTable(LocalizationWrapper? source)
    {
        // The capacity leaves room for the texts that LoadDictionary may merge in. A null source
        // gives an empty table.
        var table = new Dictionary<string, string>((source?.Items.Count ?? 0) + _lookupTable.Count);
        foreach (var row in source?.Items ?? [])
            if (row != null && !table.TryAdd(row.ID, row.Text))
                LogManager.LogError($"Multiple instances of {row.ID} found in localization data!");
        return table;
    }

    private void AddOfflineTexts(TextFile file)
    {
        try
        {
            // The whole file is parsed before the first text is added, so malformed JSON adds
            // nothing. A single bad item is logged and skipped, and a file without "items" counts
            // as empty.
            foreach (var item in JObject.Parse(file.Text)["items"] ?? new JArray())
                if (item is JObject { } row && row["id"] is JValue { Value: string id } && row["desc"] is JValue { Value: string text })
                    AddEntry(id, text);
                else
                    LogManager.LogError($"{file.Id}: this is no text with its identifier: {item.ToString(Formatting.None)}");
        }
        catch (JsonException failure)
        {
            LogManager.LogError($"{file.Id} can't be read: {failure.Message}");
        }
    }
}
