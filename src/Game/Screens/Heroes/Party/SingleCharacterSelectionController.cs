/*
 * Runs the window around the candidate list: it takes the config, shows the hero now in the slot
 * and handles taking him out. Configure or Init stores the config first, since the equipped card,
 * the card template, the status provider and the list are all derived from it. A choice or an
 * unequip goes to the callbacks in that config. Reading WinConfig saves the scroll position, so
 * that a later Init with the same object restores it.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Picks one hero for a place in a party, an evolution or the castle.</summary>
public sealed partial class SingleCharacterSelectionController : SarvikWindowController, IWindowConfigurable
{
    [Stored] private SceneObject _EquippedCardContainer = null!;
    [Stored] private SceneObject _EmptyCardSlot = null!;
    [Stored] private ButtonBaseController? _UnequipButton = null;

    private Config _config = new();
    private UICharacterCardBaseView? _uiCard;

    public WindowConfig WinConfig
    {
        get
        {
            _config.NormalizedPosition = _ScrollView.GetPosition();
            return _config;
        }
    }

    private static CharacterCardContextProvider Context => ServiceLocator.Require<CharacterCardContextProvider>();

    /// <summary>How the heroes are in the tower or the coliseum. It doesn't matter for one who will be consumed.</summary>
    private IMercenaryStatusProvider? StatusProvider => _config.NeedConsumeWarnings ? null : Context.MercenaryStatusProvider;

    /// <summary>
    /// Also used for the equipped card, so both look alike.
    /// </summary>
    private string CardTemplate => _config.NeedConsumeWarnings ? Const.CHARACTER_CARD_NAME_PREFAB : Context.GetCharacterCardNameTemplate();

    private static MercenaryManager Heroes => ServiceLocator.Require<MercenaryManager>();

    public void Configure(WindowConfig? config)
    {
        // A config of another type is ignored and the window stays as it is.
        if (config is Config selection)
            Init(selection);
    }

    public void Init(Config config)
    {
        _config = config;
        // Has to come before ShowCandidates, which sorts the list with this filter.
        if (config.NeedConsumeWarnings)
            _filterConfig = HeroListFilter.Create(UserMercenarySort.SortOrder.DESCENDING);
        _UnequipButton.SafeSetActive(config is { Equipped: not null, UnequipButtonAction: not null });
        ShowEquipped();
        ShowCandidates();
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        UseTopBarButton(OverlayWidgetConfig.WidgetType.SortButton, OpenFilter);
    }

    [Handler]
    public void OnUnequip()
    {
        // Both are needed, the same condition under which Init shows the button.
        if (_config is not { Equipped: { } hero, UnequipButtonAction: { } unequip })
            return;
        unequip(hero);
        Close();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The event carries the hero's id, which RefreshCard looks up in the list.
        Listen<string>(GameEventsConstants.ON_COLISEUM_CHARACTER_COOLDOWN_UPDATED, RefreshCard);
    }

    private void ShowEquipped()
    {
        // It may have been consumed since the window was open for the last time.
        var hero = Heroes.GetUserMercenaryById(_config.Equipped?.ID);
        // The hero is looked up afresh by id, and if he is gone the empty slot takes the place of
        // his card.
        _EquippedCardContainer.Active = hero != null;
        _EmptyCardSlot.Active = hero == null;
        if (hero == null)
            return;
        // The card is loaded once and kept; later calls only fill it with the new hero.
        if (_uiCard == null)
        {
            _uiCard = UIPrefabsManager.Load<UICharacterCardBaseView>(CardTemplate);
            UIUtility.ExpandToParent(_EquippedCardContainer.Transform, _uiCard?.UIRect);
        }
        _uiCard?.Init(new UICharacterCardView.Config
        {
            UserMercenary = hero,
            MercenaryStatusProvider = StatusProvider,
            IsInteractible = _config.IsEquippedInteractible,
        });
    }
}
