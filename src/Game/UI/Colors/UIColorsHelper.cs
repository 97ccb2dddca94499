/*
 * Looks up colours for players, enchantments, rarities and clan banners. The first three come from
 * the UIColors component of a template, which is loaded on first use and kept in static fields;
 * one load fills all four. Banner colours are read from the game data at each call instead. The
 * getters hand out the table's own objects, so a caller that changes one changes it for everybody.
 */
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Answers with the colours of the table and of the game data.</summary>
public static class UIColorsHelper
{
    private const string UICOLORS_PREFAB_PATH = Const.GLOBAL_DIR + "UIColors";

    private static Color[]? enchantmentColors;
    private static UIColors.RarityColor[]? rarityColors;
    private static UIColors.PlayerColors? playerColors;
    private static UIColors.PlayerColors? opponentColors;

    public static UIColors.PlayerColors? PlayerColors => Get(ref playerColors);

    public static UIColors.PlayerColors? OpponentColors => Get(ref opponentColors);

    /// <returns>Transparent for a level without a colour.</returns>
    public static Color GetEnchantmentColor(int index) =>
        Get(ref enchantmentColors) is { } colors && index >= 0 && index < colors.Length ? colors[index] : Color.Clear;

    /// <returns>The first one's for an unknown rarity.</returns>
    public static UIColors.RarityColor GetRarityColor(int index) =>
        Get(ref rarityColors) is not { Length: > 0 } colors ? new()
        : index >= 0 && index < colors.Length ? colors[index]
        : colors[0];

    /// <returns>The colours that a clan may choose from; null for an area without a choice.</returns>
    public static List<string>? GetBannerColorsForArea(GuildBannerEditController.ColorArea area) => area switch
    {
        GuildBannerEditController.ColorArea.Shape => GetColorList(Const.DATA_GUILD_BANNER_BG_COLORS),
        GuildBannerEditController.ColorArea.Detail => GetColorList(Const.DATA_GUILD_BANNER_DETAIL_COLORS),
        GuildBannerEditController.ColorArea.Icon => GetColorList(Const.DATA_GUILD_BANNER_ICON_COLORS),
        _ => null,
    };

    /// <summary>
    /// Can be called ahead of time to avoid loading at the first lookup; calling it again replaces
    /// the kept values.
    /// </summary>
    public static void LoadColorsFromPrefab()
    {
        // Reads the component from the template itself, without making an instance. If either is
        // missing, the fields stay as they were.
        if (UIPrefabsManager.Load(UICOLORS_PREFAB_PATH, instantiate: false)?.Get<UIColors>() is not { } colors)
            return;
        (enchantmentColors, rarityColors) = (colors.EnchantmentColors, colors.RarityColors);
        (playerColors, opponentColors) = (colors.PlayerColor, colors.OpponentColor);
    }

    /// <summary>
    /// Needs the field by reference: the load assigns the static field, and part then shows the new
    /// value. A field that is still null afterwards is returned as null, and the next lookup tries
    /// the load again.
    /// </summary>
    private static T? Get<T>(ref T? part) where T : class
    {
        if (part == null)
            LoadColorsFromPrefab();
        return part;
    }

    private static List<string>? GetColorList(string constant) =>
        ServiceLocator.Require<IGamedataProvider>().Gamedata?.Constants.GetStringListConstant(constant);
}
