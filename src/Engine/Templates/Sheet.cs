namespace Engine;

/// <summary>
/// Declares sprites: images or regions of them, with their nine-slice insets. A folder's <c>sheet.xml</c> declares that
/// folder's sprites and may hold small inline templates; the sheets in <c>sheets</c> supply inline sprites for texts by
/// index.
/// </summary>
public sealed class Sheet
{
    private const string FOLDER = "sheets/";

    private static readonly Dictionary<string, Sheet?> inTexts = [];

    private readonly Dictionary<string, SheetSprite> byName = [];
    private readonly Dictionary<int, SheetSprite> byIndex = [];
    private readonly Dictionary<string, AssetEntry> templates = [];

    /// <summary>The sprite for <c>&lt;sprite="…" index=n&gt;</c>; null when there is none.</summary>
    public Sprite? this[int index] => byIndex.GetValueOrDefault(index)?.Load();

    /// <summary>The ids of all that it names.</summary>
    internal IEnumerable<string> Ids => byName.Values.Select(sprite => sprite.Id).Concat(Templates.Select(template => template.Key.Id));

    internal IReadOnlyCollection<AssetEntry> Templates => templates.Values;

    /// <summary>Finds the sheet that rich text refers to by that name. Logs once and returns null if there is none.</summary>
    public static Sheet? Get(string name)
    {
        if (!inTexts.TryGetValue(name, out var sheet))
            inTexts[name] = sheet = Assets.Load<Sheet>(FOLDER + name);
        return sheet;
    }

    /// <summary>Clears the cache after the installed resources have changed.</summary>
    internal static void Reset() => inTexts.Clear();

    internal SheetSprite? FindEntry(string name) => byName.GetValueOrDefault(name);

    internal AssetEntry? FindTemplate(string name) => templates.GetValueOrDefault(name);

    internal bool Add(string name, AssetEntry template) => templates.TryAdd(name, template);

    internal bool Add(SheetSprite sprite, int index) =>
        byName.TryAdd(sprite.Name, sprite) && byIndex.TryAdd(index, sprite);
}
