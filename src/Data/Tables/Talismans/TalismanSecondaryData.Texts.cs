using System.Globalization;
using Brask.Pellam;

namespace Brask.Client.Gamedata;

public sealed partial record TalismanSecondaryData
{
    /// <summary>How a stat reads, by its id. The text takes the value and the stat's name.</summary>
    public static readonly IReadOnlyDictionary<string, string> StatIcons;

    /// <summary>The text ids of the stats' names, by stat id.</summary>
    public static readonly IReadOnlyDictionary<string, string> StatLocIDs;

    /// <summary>The stats' inline icons, by stat id.</summary>
    public static readonly IReadOnlyDictionary<string, string> StatInlineIcons;

    // A stat that is a percentage reads as one, also where a talisman adds a fixed amount to it.
    private static readonly (string Name, int Icon, string LocId, bool IsPercentage)[] stats =
    [
        ("health", 3, "ID_HEALTH", false),
        ("attack", 1, "ID_ATTACK", false),
        ("defense", 2, "ID_DEFENCE", false),
        ("critchance", 8, "ID_CRITICALCHANCE", true),
        ("critdamage", 7, "ID_CRITICALBONUS", true),
        ("resist", 4, "ID_RESISTANCE", true),
        ("luck", 9, "ID_LUCK", true),
        ("mana", 54, "ID_HELP_MANA_TITLE", false),
    ];

    static TalismanSecondaryData()
    {
        var formats = new Dictionary<string, string>
        {
            ["talisman_stun_perc"] = "Stun",
            ["talisman_hot_perc"] = "Hot",
            ["talisman_elemental_perc"] = "Elem",
        };
        var names = new Dictionary<string, string>();
        var icons = new Dictionary<string, string>();
        foreach (var (name, index, locId, isPercentage) in stats)
        {
            string icon = $"<sprite=\"icons_stats\" index={index}>";
            formats[$"talisman_{name}_flat"] = icon + (isPercentage ? "+{0}% {1}" : "+{0} {1}");
            formats[$"talisman_{name}_perc"] = icon + "+{0}% {1}";
            names[$"talisman_{name}_flat"] = names[$"talisman_{name}_perc"] = locId;
            icons[$"talisman_{name}_flat"] = icons[$"talisman_{name}_perc"] = icon;
        }

        StatIcons = formats;
        StatLocIDs = names;
        StatInlineIcons = icons;
    }

    /// <param name="statName">Leave it out where the icon is enough.</param>
    /// <returns>The stat with its icon and value; null if it has no format.</returns>
    public static string? FormatStat(string id, int value, string statName = "") =>
        StatIcons.TryGetValue(id, out string? format)
            ? string.Format(CultureInfo.InvariantCulture, format, value, statName).TrimEnd().WithPercentSpace()
            : null;
}
