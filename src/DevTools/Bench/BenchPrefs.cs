using Brask.Pellam;
using Engine;
using Newtonsoft.Json;

namespace Brask.Sarvik.DevTools;

/// <summary>The preferences in which the set-up menu keeps its choices.</summary>
public static class BenchPrefs
{
    public const string MODE = "playerpref_mode";
    public const string COMBAT_SCENE = "playerpref_combatlvl";
    public const string DUNGEON = "playerpref_dungeonlvl";
    public const string CAMPAIGN_LEVEL = "playerpref_campaignlvl";
    public const string SIEGE_OVERRIDE = "playerpref_siegeovlvl";
    public const string SANDBOX = "playerpref_sandbox";
    public const string OVERRIDE_SCENE = "playerpref_dungeonoverridelvl";
    public const string REPLAY_FILE = "playerpref_replayfilename";
    public const string ALLY_INTRO = "playerpref_allyloadintro";
    public const string CASTLE_LEVEL = "playerpref_castlelevel";
    public const string DESYNC_CHECK = "playerpref_desync_check";
    public const string FAVOURITES = "playerpref_favourite_lvl";
    public const string ROSTER = "playerpref_mercs";
    public const string ROSTER_ENABLED = "playerpref_mercs_enabled";
    public const string SIEGE = "playerpref_siegev3";
    public const string COLISEUM_ENEMIES = "playerpref_coliseummercs";

    /// <summary>Followed by a hero id.</summary>
    public const string TALISMANS = "playerpref_merctalismans";

    /// <summary>Followed by a hero id.</summary>
    public const string ENCHANTMENT = "playerpref_mercenchants";

    // Not the game's default settings: they drop the nulls that stand for empty talisman slots.
    private static readonly JsonSerializer serializer = JsonSerializer.Create(new() { NullValueHandling = NullValueHandling.Ignore });

    /// <returns>Null when the key is absent, or malformed, which is logged.</returns>
    public static T? FindJson<T>(string key) where T : class
    {
        try
        {
            return serializer.Deserialize<T>(new JsonTextReader(new StringReader(Prefs.GetText(key))));
        }
        catch (JsonException failure)
        {
            LogManager.LogError($"The preference '{key}' is malformed: {failure.Message}");
            return null;
        }
    }

    public static void SetJson(string key, object value)
    {
        using var text = new StringWriter();
        serializer.Serialize(text, value);
        Prefs.SetText(key, text.ToString());
    }
}
