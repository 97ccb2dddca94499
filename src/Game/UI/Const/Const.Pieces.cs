namespace Brask.Sarvik;

// Parts of paths, to which an id, a type or a number is added, and names of clips.
public static partial class Const
{
    public const string TOP_BAR_WIDGET = "Sarvik/0.0_Global/TopBar/TopBarWidget_";
    public const string OVERLAY_LAYOUT_PREFIX = "Sarvik/0.0_Global/TopBar/OverlayAreaLayout_";
    public const string ANIMATION_PREFAB_PATH = "Sarvik/12.0_Dialogues/{0}_animation";
    public const string ANIMATION_EMBEDDED_PREFAB_PATH = "UI/{0}_animation";
    public const string CHARACTER_CARD_PREFAB_FILE = "CharacterCard";
    public const string CHARACTER_CODEX_CARD_PREFAB_FILE = "CollectionCard";
    public const string CHARACTER_CARD_EMPTY_PREFAB_FILE = "AddMercenarySlot";
    public const string CHARACTER_COLPOD_CARD_EMPTY_PREFAB_FILE = "AddMercenarySlotPODColiseum";
    public const string CASTLE_MANAGEMENT_TALENT_SLOT_PREFABS_PREFIX = "pf_talent_slot_";
    public const string TALISMAN_SLOT_CARD_PIECE_PREFIX = CHARACTER_INFO_TALISMAN_SLOT_PIECES_DIR + "TalismanSlotIcon_Card_";
    public const string TALISMAN_SLOT_SIZED_PIECE_PREFIX = CHARACTER_INFO_TALISMAN_SLOT_PIECES_DIR + "WithSize/TalismanSlotIcon_";
    public const string UI_FX_MANAGER_PREFAB = "UIFXManager";
    public const string UI_BUNDLE = "ui_bundle/";

    /// <summary>The installed screens that the boot shows before anything is downloaded. Their ids are remapped to it.</summary>
    public const string UI_CORE_BUNDLE = "ui_core_bundle/";
    public const string PREFAB_STRING = ".prefab";

    public const string ANIM_CANVAS_FADE_IN = "CanvasFadeIn";
    public const string COMBAT_MISSION_HUD_ANIM_IDLE = "HUDFleeCalloutIdle";
    public const string COMBAT_MISSION_HUD_ANIM_INTRO = "HUDFleeCalloutIntro";
    public const string COMBAT_MISSION_HUD_ANIM_OUTRO = "HUDFleeCalloutOutro";
}
