/*
 * Maps an affinity to a sprite path, a status tag and an inline icon through static tables, which
 * can be asked without any widget. The widget itself serves two layouts in Init: one image whose
 * sprite is exchanged, and a list of images of which one is enabled. Either can be absent, and
 * both are served if both are there.
 */
using Engine;
using static Brask.Simulation.SimMercenaryData;

namespace Brask.Sarvik.UI;

/// <summary>Shows a hero's affinity as an icon.</summary>
public sealed class AffinityInfoWidget : Component
{
    public sealed class Config
    {
        public AffinityTypes Affinity;
    }

    private static readonly Dictionary<AffinityTypes, string> AffinityIconPaths = new()
    {
        [AffinityTypes.FIRE] = Const.AFFINITY_ICONS_DIR + "icon_affinity_fire",
        [AffinityTypes.WATER] = Const.AFFINITY_ICONS_DIR + "icon_affinity_water",
        [AffinityTypes.WIND] = Const.AFFINITY_ICONS_DIR + "icon_affinity_wind",
        [AffinityTypes.HOLY] = Const.AFFINITY_ICONS_DIR + "icon_affinity_holy",
        [AffinityTypes.EVIL] = Const.AFFINITY_ICONS_DIR + "icon_affinity_evil",
    };

    /// <summary>
    /// The indices don't follow the order of the entries: holy has 6 and evil 5. They must match
    /// the status_effects sprites.
    /// </summary>
    private static readonly Dictionary<AffinityTypes, string> StatusStrings = new()
    {
        [AffinityTypes.FIRE] = "<sprite=\"status_effects\" index=2>",
        [AffinityTypes.WATER] = "<sprite=\"status_effects\" index=3>",
        [AffinityTypes.WIND] = "<sprite=\"status_effects\" index=4>",
        [AffinityTypes.HOLY] = "<sprite=\"status_effects\" index=6>",
        [AffinityTypes.EVIL] = "<sprite=\"status_effects\" index=5>",
    };

    /// <summary>
    /// The keys must equal the enum's names in lower case, since GetIconString builds them that
    /// way. The lookup is case-sensitive.
    /// </summary>
    private static readonly Dictionary<string, string> AffinityStrings = new()
    {
        ["fire"] = Const.INLINE_ICON_AFFINITY_FIRE,
        ["water"] = Const.INLINE_ICON_AFFINITY_WATER,
        ["wind"] = Const.INLINE_ICON_AFFINITY_WIND,
        ["holy"] = Const.INLINE_ICON_AFFINITY_HOLY,
        ["evil"] = Const.INLINE_ICON_AFFINITY_EVIL,
    };

    [Stored] private Image? _Image = null;

    /// <summary>One image for each affinity value.</summary>
    [Stored] private List<Image?> _AllImages = [];

    /// <summary>
    /// Null for an affinity without an entry, which SetIcon accepts and ignores.
    /// </summary>
    public static string? GetIconPathForAffinity(AffinityTypes affinity) => AffinityIconPaths.GetValueOrDefault(affinity);

    public static string? GetStatusStringForAffinity(AffinityTypes affinity) => StatusStrings.GetValueOrDefault(affinity);

    /// <param name="affinity">The affinity's name in lower case.</param>
    public static string GetIconStringForAffinity(string affinity) => AffinityStrings.GetValueOrDefault(affinity, "");

    public static string GetIconString(AffinityTypes affinity) => GetIconStringForAffinity(affinity.ToString().ToLowerInvariant());

    public static void PreloadIcons()
    {
        foreach (string path in AffinityIconPaths.Values)
            UIPrefabsManager.LoadSprite(path);
    }

    public void Init(Config config)
    {
        if (_Image != null)
        {
            Object.Active = true;
            SetIcon(GetIconPathForAffinity(config.Affinity));
        }
        // The affinity's number is the position in the list, so the images must be in the enum's
        // order. With the number 2 only the image at index 2 is enabled; a number beyond the list
        // disables them all. Empty places are skipped.
        for (int i = 0; i < _AllImages.Count; i++)
            _AllImages[i]?.Enabled = i == (int)config.Affinity;
    }

    /// <summary>
    /// A null or empty path keeps the sprite that is already shown.
    /// </summary>
    public void SetIcon(string? iconAsset)
    {
        if (!string.IsNullOrEmpty(iconAsset))
            _Image?.Sprite = UIPrefabsManager.LoadSprite(iconAsset);
    }
}
