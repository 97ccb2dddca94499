/*
 * Draws the piece of a talisman from three images: rim, set icon and slot shape. Init takes rarity
 * and set directly, while Set, used for store icons, first turns an icon id into a talisman drop
 * and hands its data to Init. Sprites are requested together with a fallback path. Slot has to be
 * set before Init, which reads it to choose the shape.
 */
using System.Numerics;
using Brask.Client.Model;
using Brask.Pellam.UI.Store;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The piece of a talisman slot: its shape tells the slot, its colours the set, its rim the rarity.</summary>
public sealed class TalismanIconWidget : UIComponentBase, IStoreIcon
{
    public sealed class Config
    {
        public RarityHelper.ItemRarity Rarity;

        /// <summary>The id of the talisman set.</summary>
        public string Set = "";
    }

    private const string SPRITE_PREFIX = "icon_card_talisman_";

    /// <summary>The slot whose shape it shows; 0 for none.</summary>
    public int Slot;

    [Stored] private Image? _RarityIcon = null;
    [Stored] private Image? _SetIcon = null;
    [Stored] private Image? _Shape = null;

    public bool IsReady { get; private set; }

    public string TemplatePath { get; set; } = "";

    public void Init(Config config)
    {
        SetRarityIcon(config.Rarity.ToString().ToLowerInvariant());
        // Without a known set only the rim changes; set icon and shape stay as they are.
        if (Gamedata.TalismanSets.GetTalismanSetDataByID(config.Set) is not { } set)
            return;
        SetSetIcon(set.Icon);
        // Slot 3 asks for the set's icon name followed by "_3" and falls back to the plain
        // "slot_3".
        if (Slot > 0)
            _Shape?.Sprite = UIPrefabsManager.LoadSpriteOrDefault($"{Const.TALISMAN_ICONS_SLOT_DIR}{set.Icon}_{Slot}", GetSlotShape(Slot));
    }

    /// <returns>The path of the slot's shape in no set's colours.</returns>
    public static string GetSlotShape(int slot) => $"{Const.TALISMAN_ICONS_SLOT_DIR}slot_{slot}";

    public void SetRarityIcon(string rarity) => Show(_RarityIcon, Const.TALISMAN_RARITY_SET_DIR, SPRITE_PREFIX + rarity, rarity, "common");

    public void SetSetIcon(string iconPath) => Show(_SetIcon, Const.TALISMAN_ICONS_SET_DIR, iconPath, iconPath, "default");

    public void Set(IconConfig icon, bool isInteractable, Vector2 tooltipOffset)
    {
        var drop = Talisman.GetTalismanDrop(icon.Id);
        if (drop.GetGameData() is { } kind)
            Init(new() { Rarity = (RarityHelper.ItemRarity)drop.Rarity, Set = kind.SetId });
        // Set even if the id has no game data and nothing was drawn.
        IsReady = true;
    }

    public Transform GetTransform() => Transform;

    public void OnReuse() { }

    public void OnRelease() { }

    private static void Show(Image? image, string folder, string name, string id, string fallback)
    {
        // An empty id leaves the image alone. The name can't be tested instead, as a rarity's name
        // already has the prefix in it.
        if (id.Length > 0)
            image?.Sprite = UIPrefabsManager.LoadSpriteOrDefault(folder + name, folder + SPRITE_PREFIX + fallback);
    }
}
