/*
 * Builds the paths of fallback icons, along with the coloured button bases and a neutral card
 * background, from icon folders and asset names. These are plain strings, so falling back to one
 * is up to the code that looks an icon up.
 */
namespace Brask.Sarvik;

// Templates of the icons that stand in for missing ones.
public static partial class Const
{
    public const string BUTTON_BASE_DEFAULT_ICON = BUTTON_BASE_ICONS_DIR + "button_base_default";
    public const string BUTTON_BASE_BLUE_ICON = BUTTON_BASE_ICONS_DIR + "button_base_blue";
    public const string BUTTON_BASE_GREEN_ICON = BUTTON_BASE_ICONS_DIR + "button_base_green";
    public const string BUTTON_BASE_GREY_ICON = BUTTON_BASE_ICONS_DIR + "button_base_grey";
    public const string BUTTON_BASE_RED_ICON = BUTTON_BASE_ICONS_DIR + "button_base_red";

    public const string CHARACTER_CARD_DEFAULT_ICON = CHARACTER_ICONS_DIR + "icon_mercenary_default";

    public const string CHARACTER_CARD_DEFAULT_BACKGROUND_ICON = CARD_BACKGROUND_ICONS_DIR + "card_background_default";
    public const string GENERIC_CHARACTER_BACKGROUND = CARD_BACKGROUND_ICONS_DIR + "card_background_neutral";

    public const string CASTLE_SECTION_DEFAULT_ICON = CASTLE_SECTION_ICONS_DIR + "icon_section_default";

    /// <summary>
    /// Unlike the other icons here, this one sits under a folder constant named for prefabs.
    /// </summary>
    public const string CASTLE_MANAGEMENT_TALENT_SLOT_DEFAULT_ICON = CASTLE_MANAGEMENT_TALENT_PREFABS_DIR + "icon_siege_default";

    /// <summary>
    /// Both sides fall back to the icon of a particular talent, so a slot showing a ballista may
    /// simply lack its own icon.
    /// </summary>
    public const string CASTLE_MANAGEMENT_DEFENSE_TALENT_SLOT_DEFAULT_ICON = SIEGE_TALENTS_ICONS_DIR + "pf_talent_defense_ballista";
    public const string CASTLE_MANAGEMENT_ATTACK_TALENT_SLOT_DEFAULT_ICON = SIEGE_TALENTS_ICONS_DIR + "icon_attack_improvedarmor";

    public const string DAILY_DUNGEON_CELL_DEFAULT_ICON = CAMPAIGN_ICONS_DIR + "icon_daily_dungeon_default";
    public const string POD_FLOOR_CELL_DEFAULT_ICON = CAMPAIGN_ICONS_DIR + "icon_pit_of_despair_default";
}
