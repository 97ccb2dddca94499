/*
 * Draws a talisman as a card with slot piece, frame, rarity colour, level, stars, main stat and
 * name. Init takes a new talisman and passes its values to the setters, which callers can also use
 * to change one part. Cards are filled repeatedly, so Init also resets the selection and replaces
 * the tap callback. LoadSlotPiece is static because the upgrade animation uses it without a card.
 */
using System.Globalization;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The card of a talisman, in lists, the inventory and the store. A tap calls the owner back or opens the talisman's tooltip.</summary>
public sealed partial class UITalismanCardView : ScrollViewCell
{
    /// <summary>
    /// The parts are nullable, and the code that uses them copes with a prefab that lacks some.
    /// </summary>
    [Stored] private Transform? _SlotPieceContainer = null;
    [Stored] private Image? _CardFrame = null;

    /// <summary>Takes the rarity's colour.</summary>
    [Stored] private Image? _RarityRim = null;

    [Stored] private Label? _LevelText = null;
    [Stored] private SceneObject? _LevelBadge = null;
    [Stored] private Label? _EvolutionText = null;
    [Stored] private EvoWidgetController? _EvolutionWidget = null;
    [Stored] private SceneObject? _SelectedOverlay = null;
    [Stored] private SceneObject? _IsEquippedIcon = null;
    [Stored] private Label? _StatsText = null;
    [Stored] private Label? _NameText = null;
    [Stored] private SceneObject? _Disabled = null;

    /// <summary>
    /// Null makes a tap open the tooltip. Init overwrites it each time, so a reused card doesn't
    /// call its former owner.
    /// </summary>
    private Func<UITalismanCardView, bool>? onClick;
    private bool isSelected;

    public Talisman? UserTalisman { get; set; }

    /// <param name="useDisabled">Covers a worn talisman with the disabled overlay.</param>
    public void Init(Config config, bool useDisabled)
    {
        var talisman = config.UserTalisman;
        (UserTalisman, onClick) = (talisman, config.OnClick);
        SetSelected(false);
        SetButtonInteractible(config.IsInteractible);
        SetLevel(talisman.Level);
        // A null or empty EquippedOn means that nobody wears the talisman.
        ShowIsEquipped(!string.IsNullOrEmpty(talisman.EquippedOn), useDisabled);
        var rarity = RarityHelper.GetItemRarity(talisman.Rarity);
        // The talisman's own stars are passed as the minimum too.
        SetEvolution(talisman.Evo, talisman.Evo, Const.CHARACTER_EVO_WIDGET_PREFAB, config.ShowMaxEvoSlots, isAwake: false, rarity);
        // Without game data there is no slot or set to draw. The error is logged, and the rest of
        // the card is still filled.
        if (talisman.GetGameData() is { } kind)
            LoadSlotPiece(_SlotPieceContainer, kind.SlotNumber, rarity, kind.SetId);
        else
            LogManager.LogError($"There is no talisman '{talisman.Gid}'", LogChannel.GENERAL);
        // The card has room for one stat, so only the first primary effect is used.
        if (Talisman.GetTalismanPrimaryEffects(talisman) is [var stat, ..])
            SetStatsText(stat);
        SetFrame(RarityHelper.RarityCardFramePaths[rarity]);
        _NameText.SafeSetText(talisman.GetLocalizedName());
        _RarityRim?.Color = UIColorsHelper.GetRarityColor((int)rarity).MainColor;
    }

    /// <summary>Fills the container with the piece of that slot, rarity and set.</summary>
    public static void LoadSlotPiece(Transform? container, int slotNumber, RarityHelper.ItemRarity rarity, string set)
    {
        if (container.Live() is not { } parent)
            return;
        // Cards in a list are filled again and again. The pieces differ only in their slot, so the one that is there stays.
        if (parent.Object.Children is [var child] && child.Get<TalismanIconWidget>() is { } piece)
        {
            // The kept piece gets its slot here; rarity and set follow in the Init below, as for a
            // new piece.
            piece.Slot = slotNumber;
        }
        else
        {
            // Anything but a single TalismanIconWidget is removed first, so that the container
            // ends up with one piece. The slot number completes the prefab's name: slot 3 loads
            // the prefix followed by 3.
            UIUtility.ClearChildren(parent);
            piece = UIPrefabsManager.LoadInto<TalismanIconWidget>(parent, $"{Const.TALISMAN_SLOT_CARD_PIECE_PREFIX}{slotNumber}");
        }
        piece?.Init(new() { Rarity = rarity, Set = set });
    }

    public void SetSelected(bool isSelected)
    {
        this.isSelected = isSelected;
        _SelectedOverlay.SafeSetActive(isSelected);
    }

    public bool GetIsSelected() => isSelected;

    public void SetButtonInteractible(bool interactable) => Get<ButtonBaseController>()?.Interactable = interactable;

    /// <summary>A covered card can't be tapped.</summary>
    public void SetDisabledOverlay(bool disabled)
    {
        // Unlike ShowIsEquipped, which only changes the overlay, this also switches the button,
        // and uncovering the card makes it tappable again.
        SetButtonInteractible(!disabled);
        _Disabled.SafeSetActive(disabled);
    }

    public void SetLevel(int level)
    {
        if (_LevelText == null)
            return;
        // Level 0 hides the badge, though the text is still written. Without a level label the
        // badge isn't touched.
        _LevelBadge.SafeSetActive(level > 0);
        _LevelText.Text = level.ToString(CultureInfo.InvariantCulture);
    }

    public void ShowIsEquipped(bool isActive, bool useDisabled)
    {
        _IsEquippedIcon.SafeSetActive(isActive);
        _Disabled.SafeSetActive(isActive && useDisabled);
    }

    public void SetEvolution(int stars, int minEvo, string evoWidgetPrefab, bool showMaxEvoSlots, bool isAwake, RarityHelper.ItemRarity rarity)
    {
        // The short text needs both a caller that doesn't want the empty stars and a card with the
        // label. If the label is missing, the widget below takes over and is told to leave out the
        // empty stars.
        if (!showMaxEvoSlots && _EvolutionText != null)
        {
            _EvolutionWidget.SafeSetActive(false);
            _EvolutionText.Text = EvolutionStars.GetText(rarity, stars);
            return;
        }
        // Clears the text form, which an earlier filling of the same card may have left.
        _EvolutionText.SafeSetText("");
        _EvolutionWidget.SafeSetActive(true);
        _EvolutionWidget?.Init(new()
        {
            Evo = stars,
            MinEvo = minEvo,
            MaxEvo = Gamedata.Evolution.GetMaxEvo(),
            EvoPrefab = evoWidgetPrefab,
            ShowMaxEvoSlots = showMaxEvoSlots,
            IsAwake = isAwake,
            Rarity = rarity,
        });
    }

    /// <summary>A stat without a format hides the text.</summary>
    public void SetStatsText(SimTalismanUtility.TalismanPropertyEffectValue stat)
    {
        // A null text both hides the label and empties it, so no stat of a former talisman remains
        // in it.
        string? text = TalismanSecondaryData.FormatStat(stat.ProperyEffectName, stat.Value);
        _StatsText.SafeSetActive(text != null);
        _StatsText.SafeSetText(text ?? "");
    }

    /// <summary>
    /// The sprite is loaded only if there is a frame, since the right side isn't evaluated when
    /// _CardFrame is null.
    /// </summary>
    public void SetFrame(string framePath) => _CardFrame?.Sprite = UIPrefabsManager.LoadSprite(framePath);
}
