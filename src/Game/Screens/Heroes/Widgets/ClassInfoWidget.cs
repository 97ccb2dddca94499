/*
 * Maps hero classes to icons in two forms: sprite paths keyed by the enum, and inline text icons
 * keyed by the class name. The widget itself uses only the paths, from Init through
 * GetIconPathForClass to SetIcon. The static lookups also work without a widget.
 */
using Engine;
using static Brask.Simulation.SimMercenaryData;

namespace Brask.Sarvik.UI;

/// <summary>Shows a hero's class as an icon.</summary>
public sealed class ClassInfoWidget : Component
{
    public sealed class Config
    {
        public ClassTypes Class;
    }

    /// <summary>
    /// Built from the enum, so a new class gets a path by itself and needs a sprite of the matching
    /// lower-case name. NONE, BOSS and IDOL have no entry, and their lookup gives null.
    /// </summary>
    private static readonly Dictionary<ClassTypes, string> ClassIconPaths = Enum.GetValues<ClassTypes>()
        .Where(type => type is not (ClassTypes.NONE or ClassTypes.BOSS or ClassTypes.IDOL))
        .ToDictionary(type => type, type => $"{Const.CLASS_ICONS_DIR}icon_class_{type.ToString().ToLowerInvariant()}");

    /// <summary>
    /// Keys are matched by exact case: "archer" finds its icon, "Archer" gives an empty string. A
    /// new class has to be added here by hand.
    /// </summary>
    private static readonly Dictionary<string, string> ClassStrings = new()
    {
        ["enchanter"] = Const.INLINE_ICON_CLASS_ENCHANTER,
        ["healer"] = Const.INLINE_ICON_CLASS_HEALER,
        ["archer"] = Const.INLINE_ICON_CLASS_ARCHER,
        ["wizard"] = Const.INLINE_ICON_CLASS_WIZARD,
        ["warrior"] = Const.INLINE_ICON_CLASS_WARRIOR,
        ["summoner"] = Const.INLINE_ICON_CLASS_SUMMONER,
        ["rogue"] = Const.INLINE_ICON_CLASS_ROGUE,
        ["monster"] = Const.INLINE_ICON_CLASS_MOSTER,
        ["knight"] = Const.INLINE_ICON_CLASS_KNIGHT,
    };

    [Stored] private Image? _Image = null;

    public static string? GetIconPathForClass(ClassTypes type) => ClassIconPaths.GetValueOrDefault(type);

    /// <param name="className">In lower case.</param>
    public static string GetIconStringForClass(string className) => ClassStrings.GetValueOrDefault(className, "");

    public void Init(Config config) => SetIcon(GetIconPathForClass(config.Class));

    public void SetIcon(string? iconPath)
    {
        // A class without a path ends up here with null, and the present sprite stays.
        if (!string.IsNullOrEmpty(iconPath))
            _Image?.Sprite = UIPrefabsManager.LoadSprite(iconPath);
    }
}
