using Brask;
using Brask.Pellam;
using Engine;
using Newtonsoft.Json;

// The names of all effects, and the cache of parsed events.
public sealed partial class FXManager
{
    private const string BUNDLE = "FX_bundle";
    private const string MESSAGE_DATABASE = "DB/fxEventDB";

    // The file in which a folder keeps its short templates.
    private const string SHEET = "sheet";

    // Asset path by effect name.
    private readonly Dictionary<string, string> fxDB = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>By effect id and track index: the events of the first track that was loaded under that key.</summary>
    public Dictionary<string, List<FXEvent>> cachedEventList { get; } = [];

    public static List<FXEvent> CloneEventList(List<FXEvent> events, FXTrack track)
    {
        var clones = new List<FXEvent>(events.Count);
        foreach (var original in events)
            clones.Add(original.Clone(track));
        return clones;
    }

    public List<FXEvent> CloneCachedEventList(string key, FXTrack track) => CloneEventList(cachedEventList[key], track);

    /// <summary>Empties the event cache and the pools.</summary>
    public void ClearCachedEvents()
    {
        FXPoolManager.Instance?.Purge();
        cachedEventList.Clear();
    }

    public bool DoesFXExist(string id)
    {
        // The manager may be older than the bundle.
        if (fxDB.Count == 0)
            RefreshDatabase();
        return fxDB.ContainsKey(id);
    }

    public void RefreshDatabase()
    {
        if (!BraskBootParams.HasAppLaunched || AssetManager.Instance is not { } assets)
            return;
        fxDB.Clear();
        foreach (string path in assets.GetBundle(BUNDLE, out _) ? assets.GetAssetNamesFromBundle(BUNDLE, AssetId.TemplateExtension) : [])
        {
            string name = Path.GetFileNameWithoutExtension(path);
            if (name != SHEET && !fxDB.TryAdd(name, path))
                LogManager.LogError("Investigate - fx duplicate name? : " + name);
        }
        if (Engine.Assets.Installed.Contains(MESSAGE_DATABASE) && Engine.Assets.Load<TextFile>(MESSAGE_DATABASE) is { } file)
            JsonConvert.PopulateObject(file.Text, messageIdDB);
    }
}
