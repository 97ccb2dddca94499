/*
 * Draws a hero from a config. Init takes the config over and sets the parts from it: bonus, frame,
 * face, button, shade, timer and last the selection. The setters change single parts; those that
 * write to the config have their state repeated by the next Init, the others last only until then.
 * Refresh swaps the hero and leads back to Init, by way of the container if there is one.
 */
using Brask.Client.Model;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A hero's card, as every list, party and popup shows it. Every part is optional.</summary>
public partial class UICharacterCardView : UICharacterCardBaseView
{
    private const string BASE_EVOLUTION = "evo_1";
    private const string NO_EVOLUTION = "evo_0";

    [Stored] private CharacterCardInfoWidget? _CharacterCardInfo = null;

    /// <summary>The level and experience on the cards after a battle.</summary>
    [Stored] private CharacterInfoWidget? _CharacterLevelUpInfo = null;
    [Stored] private Image? _CardFrame = null;
    [Stored] private Image? _CardBackground = null;
    [Stored] private SceneObject? _SelectedOverlay = null;
    [Stored] private SceneObject? _SelectedMark = null;
    [Stored] private SceneObject? _DisabledOverlay = null;
    [Stored] private SceneObject? _DisabledLabel = null;
    [Stored] private Label? _DisabledText = null;
    [Stored] private SceneObject? _PerfectEvoOverlay = null;
    [Stored] private SceneObject? _RestingOverlay = null;
    [Stored] private Label? _RestingTextOverlay = null;
    [Stored] private TimerWidgetController? _TimerWidget = null;
    [Stored] private ButtonBaseController? _CardButton = null;

    public Config? CardConfig => _config;

    /// <summary>
    /// The hero whose details a tap opens. Init copies it from the config; SetUserMercenary changes
    /// it alone, without drawing the card again.
    /// </summary>
    public UserMercenary? UserMercenary { get; set; }

    public override void Init(BaseCardConfig config)
    {
        base.Init(config);
        // The base method leaves _config null when it gets a plain BaseCardConfig. Values are then
        // copied into a new Config, and the card writes its state there and not into the caller's
        // object.
        var shown = _config ??= new()
        {
            UserMercenary = config.UserMercenary,
            MercenaryData = config.MercenaryData,
            MercenaryStatusProvider = config.MercenaryStatusProvider,
            OnClick = config.OnClick,
        };

        ShowBonus(shown);
        if (shown.UserMercenary is { } hero)
            ShowSurface(shown, hero);
        ShowFace(shown);
        SetButtonInteractible(shown.IsInteractible);
        SetDisabledOverlay(shown.IsDisabled);
        _DisabledLabel.SafeSetActive(shown.DisabledText.Length > 0);
        _DisabledText.SafeSetText(shown.DisabledText);
        UserMercenary = shown.UserMercenary;
        // A resting hero's countdown was started by the container before this call and must go on.
        // For other heroes, one left over from the card's previous hero ends here, callbacks
        // included.
        if (!shown.IsHealing && !shown.IsCoolDown)
            StopTimer();
        // Must come before the support hero's call, which can only turn the shade on. With
        // IsCoolDown alone, this line hides the shade and the next one shows it again.
        ShowRestingOverlay(shown.IsInvalid || shown.IsHealing);
        ShowRestingOverlayForSupportMercenary(shown.IsCoolDown);
        SetSelected(shown.IsSelected);
    }

    public override void Refresh(UserMercenary? mercenary)
    {
        if (_config is not { } config)
            return;
        // The container has a name and status to renew as well. It calls this card's Init and not
        // its Refresh, so the two don't call each other without end.
        if (config.Parent.Live() is { } container)
        {
            container.Refresh(mercenary);
            return;
        }

        if (mercenary != null)
            (config.UserMercenary, config.MercenaryData) = (mercenary, mercenary.GetGameData());
        Init(config);
    }

    public void SetUserMercenary(UserMercenary? mercenary) => UserMercenary = mercenary;

    public bool GetIsSelected() => _config?.IsSelected == true;

    public override void SetSelected(bool isSelected)
    {
        _SelectedOverlay.SafeSetActive(isSelected);
        _SelectedMark.SafeSetActive(isSelected);
        _CharacterCardInfo?.SetIconsSelected(isSelected);
        // Without this, the next Init would bring the former selection back.
        _config?.IsSelected = isSelected;
    }

    /// <summary>
    /// Writes nothing to the config, unlike SetSelected: the next Init returns to the config's
    /// IsDisabled.
    /// </summary>
    public override void SetDisabledOverlay(bool isDisabled)
    {
        _DisabledOverlay.SafeSetActive(isDisabled);
        _CharacterCardInfo?.SetIconsDisabled(isDisabled);
    }

    /// <summary>
    /// Looks up a Button among the children, whereas SetCardButtonInteractability uses the stored
    /// _CardButton.
    /// </summary>
    public override void SetButtonInteractible(bool interactable) => GetInChildren<Button>()?.Interactable = interactable;

    public void SetCardButtonInteractability(bool interactable) => _CardButton?.Interactable = interactable;

    public void SetPerfectEvoOverlay(bool isPerfect) => _PerfectEvoOverlay.SafeSetActive(isPerfect);

    public void SetFrame(string spritePath) => _CardFrame?.Sprite = UIPrefabsManager.LoadSprite(spritePath);

    public void SetBackground(SimMercenaryData.AffinityTypes affinity) => _CardBackground?.Sprite =
        UIPrefabsManager.LoadSprite(CardBackgrounds.GetPath(affinity)) ?? UIPrefabsManager.LoadSprite(Const.CHARACTER_CARD_DEFAULT_BACKGROUND_ICON);

    public void SetMightTextColor(Color color) => _CharacterCardInfo?.SetMightTextColor(color);

    /// <summary>
    /// Before the first Init this makes an empty config to hold the slot. An Init with another
    /// config replaces it, slot included.
    /// </summary>
    public void SetSlot(int slot) => (_config ??= new()).Slot = slot;

    private void ShowSurface(Config config, UserMercenary hero)
    {
        var data = config.MercenaryData ?? hero.GetGameData();
        SetFrame(RarityHelper.RarityCardFramePaths[RarityHelper.GetMercenaryRarity(hero.Rarity)]);
        SetBackground(data?.Affinity ?? default);
        // Changes the hero object and the config themselves, not just the picture. ShowFace reads
        // both, so it has to run after this method.
        if (hero.EvoId == NO_EVOLUTION)
        {
            hero.EvoId = BASE_EVOLUTION;
            config.ShowEvo = false;
        }
    }

    private void ShowFace(Config config)
    {
        // A support hero's cooldown is passed on as healing, so the widget gets one flag for both
        // kinds of rest. The idol name is asked for only when no container surrounds the card.
        _CharacterCardInfo?.Init(new()
        {
            UserMercenary = config.UserMercenary,
            MercenaryData = config.MercenaryData,
            ShowMaxEvoSlots = false,
            Quantity = config.Quantity,
            ShowIdolName = config.Parent == null,
            ShowEvo = config.ShowEvo,
            IsInvalid = config.IsInvalid,
            IsDisabled = config.IsDisabled,
            IsHealing = config.IsHealing || config.IsCoolDown,
            Talismans = config.Talismans,
            IsUserMercenary = config.IsUserMercenary,
        });
        _CharacterLevelUpInfo?.Init(new() { UserMercenary = config.UserMercenary, MercenaryData = config.MercenaryData, ShowMaxEvoSlots = false });
    }
}
