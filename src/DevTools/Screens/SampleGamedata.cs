/*
 * Provides the game data and texts from the build's compressed JSON files. The component registers
 * itself as the IGamedataProvider for as long as it lives, while the data sits in static caches,
 * so a later boot in the same process reads no file twice. Texts in the default language are part
 * of the game data; other languages have a document each.
 */
using System.Collections.Concurrent;
using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;
using Newtonsoft.Json;

namespace Brask.Sarvik.DevTools;

/// <summary>The game data and texts as the build packs them, for screens that open without a server.</summary>
public sealed class SampleGamedata : Component, IGamedataProvider
{
    // They never change, so all tests of a process share them.
    private static readonly Lazy<GamedataWrapper> tables = new(() => Read<GamedataWrapper>("gamedata"));
    /// <summary>
    /// The key is the document's name, such as loc_ plus the language, so GetOrAdd can pass it
    /// straight to Read.
    /// </summary>
    private static readonly ConcurrentDictionary<string, LocalizationWrapper> translations = [];

    public GamedataWrapper? Gamedata => tables.Value;

    public bool Initialized => true;

    /// <summary>
    /// Ask this before GetTexts, which throws for a language without a file.
    /// </summary>
    public static bool HasTexts(string language) =>
        language == LocalizationManager.DEFAULT_LOCALE || File.Exists(PathOf("loc_" + language));

    public static LocalizationWrapper GetTexts(string language) => language == LocalizationManager.DEFAULT_LOCALE
        ? tables.Value.Localization
        : translations.GetOrAdd("loc_" + language, Read<LocalizationWrapper>);

    /// <summary>
    /// Reports completion at once, since the tables are read when Gamedata or the default texts are
    /// first used.
    /// </summary>
    public void DownloadGamedata(Action? onComplete) => onComplete?.Invoke();

    protected override void OnCreate() => ServiceLocator.Register<IGamedataProvider>(this);

    protected override void OnDestroy() => ServiceLocator.Unregister<IGamedataProvider>(this);

    /// <summary>
    /// Without a content folder Path.Combine throws.
    /// </summary>
    private static string PathOf(string document) =>
        Path.Combine(Engine.Assets.FindContentFolder()!, "../out/gamedata", document + ".json.gzip");

    private static T Read<T>(string document)
    {
        byte[] json = CompressionHelper.Decompress(File.ReadAllBytes(PathOf(document)));
        using var reader = new JsonTextReader(new StreamReader(new MemoryStream(json)));
        return JsonSerializer.CreateDefault().Deserialize<T>(reader)!;
    }
}
