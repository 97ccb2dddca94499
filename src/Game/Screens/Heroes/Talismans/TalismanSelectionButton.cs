/*
 * Switches one wheel slot between two faces, the empty base and the talisman's icon, and reports
 * presses with the slot's number. Init must come first, since it sets the slot number and leaves
 * the button empty and without highlight. After that EquipTalisman and UnequipTalisman change the
 * Talisman property and the visible face together, while the highlight is independent of both.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A slot on the talisman wheel: empty, or with the piece of the talisman in it.</summary>
public sealed class TalismanSelectionButton : Component
{
    public sealed class Config
    {
        public bool IsInteractible = true;

        /// <summary>Takes a talisman id, which is always empty, and the button's id.</summary>
        public Action<string, int>? OnSelect;

        /// <summary>The number of the slot.</summary>
        public int ButtonID;
    }

    private const string ANIM_BUTTON_GLOW = "BtnBaseGlow";

    [Stored] private ClipPlayer? _Anim = null;
    [Stored] private TalismanIconWidget? _TalismanIconWidget = null;
    [Stored] private SceneObject? _HighlightOverlayContainer = null;
    [Stored] private SceneObject? _BaseWidget = null;

    /// <summary>The slot's shape on the empty face.</summary>
    [Stored] private Image? _EmptyShape = null;

    [Stored] private SceneObject? _PulseAnimation = null;

    /// <summary>
    /// Starts as a default config without OnSelect, so a press before Init does nothing.
    /// </summary>
    private Config config = new();

    /// <summary>The talisman in the slot.</summary>
    public Talisman? Talisman { get; private set; }

    public void Init(Config config)
    {
        this.config = config;
        _TalismanIconWidget?.Slot = config.ButtonID;
        // The shape follows from the slot number alone. Without an image the right-hand side isn't
        // evaluated, so no sprite is loaded.
        _EmptyShape?.Sprite = UIPrefabsManager.LoadSprite(TalismanIconWidget.GetSlotShape(config.ButtonID));
        SetButtonInteractible(config.IsInteractible);
        // Also clears the talisman of an earlier Init, so the slot has to be filled again
        // afterwards.
        UnequipTalisman();
        SetHighlight(false);
    }

    public void EquipTalisman(Talisman talisman)
    {
        Talisman = talisman;
        // The icon is set up before it is shown. A talisman without game data gets an empty set
        // id.
        SetIconWidget(RarityHelper.GetItemRarity(talisman.Rarity), talisman.GetGameData()?.SetId ?? "");
        SetIsEquipped(true);
    }

    public void UnequipTalisman()
    {
        Talisman = null;
        SetIsEquipped(false);
    }

    /// <summary>
    /// Changes only what is visible, not the Talisman property. True shows the icon and hides both
    /// the base and the pulse; false does the reverse.
    /// </summary>
    public void SetIsEquipped(bool isEquipped)
    {
        SetTalismanState(isEquipped);
        SetBaseWidgetState(!isEquipped);
        _PulseAnimation.SafeSetActive(!isEquipped);
    }

    /// <summary>
    /// The overlay and the glow clip go together: turning the highlight off also stops the clip.
    /// </summary>
    public void SetHighlight(bool isHighlighted)
    {
        _HighlightOverlayContainer.SafeSetActive(isHighlighted);
        if (isHighlighted)
            PlayAnimation();
        else
            StopAnimation();
    }

    public void SetTalismanState(bool isShown) => _TalismanIconWidget.SafeSetActive(isShown);

    public void SetBaseWidgetState(bool isShown) => _BaseWidget.SafeSetActive(isShown);

    public void SetButtonInteractible(bool interactable) => Get<ButtonBaseController>()?.Interactable = interactable;

    public void SetIconWidget(RarityHelper.ItemRarity rarity, string set) => _TalismanIconWidget?.Init(new() { Rarity = rarity, Set = set });

    public void PlayAnimation() => _Anim.Live()?.Play(ANIM_BUTTON_GLOW);

    public void StopAnimation() => _Anim.Live()?.Stop();

    [Handler]
    public void OnClicked() => config.OnSelect?.Invoke("", config.ButtonID);
}
