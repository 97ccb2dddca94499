/*
 * Holds a castle talent as read from JSON and turns its modifier text into modifiers for a given
 * level.
 */
using System.Globalization;

namespace Brask.Simulation;

/// <summary>A talent of a castle's defenders or attackers.</summary>
public sealed record SimCastleTalentData
{
    public const string TALENT_TEMPLATE = "template";
    public const string TALENT_PROPERTYEFFECT = "propertyeffect";
    public const string TALENT_SKILL = "skill";

    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("tt")] public string TalentParseType { get; init; } = "";
    [JsonProperty("dids")] public List<string> DataIDs { get; init; } = [];
    [JsonProperty("aff")] public bool ParseAffinity { get; init; }
    [JsonProperty("tis")] public List<int> Templates { get; init; } = [];
    [JsonProperty("tct")] public int TemplateCount { get; init; }
    [JsonProperty("lvl")] public bool UseTalentLevel { get; init; }

    /// <summary>Modifiers and what a level adds to them, such as "atk:10,hp:5".</summary>
    [JsonProperty("modlv")] public string ModsByLevelString { get; init; } = "";

    /// <summary>
    /// Each modifier is worth offset + level * perLevel: "atk:10,hp:5" at level 3 with offset 2
    /// gives atk 32 and hp 17. The offset is added once per entry, and an id listed twice gives two
    /// modifiers.
    /// </summary>
    public List<SimMercenaryMod> ModsByLevel(int level, int offset)
    {
        var mods = new List<SimMercenaryMod>();
        if (string.IsNullOrEmpty(ModsByLevelString))
            return mods;
        foreach (string entry in ModsByLevelString.Split(','))
        {
            // Entries without a colon or with an unreadable number are skipped silently, and parts
            // after a second colon are ignored. The id isn't trimmed, so a space after a comma
            // becomes part of it.
            if (entry.Split(':') is [var id, var text, ..]
                && int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int perLevel))
            {
                mods.Add(new(id, offset + level * perLevel));
            }
        }
        return mods;
    }
}
