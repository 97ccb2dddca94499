/*
 * Shows the player's heroes in a list and returns the chosen ids to a listener. Init sets the
 * overlays for single or multiple selection and then fills the list, with this window as its
 * callback. A reported change, or the batch button in multiple mode, leads to ReturnSelection,
 * which calls the listener and closes the window. Heroes that the parties need are listed but
 * cannot be clicked.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Picks one or several heroes.</summary>
public sealed class CharacterSelectionController : SarvikWindowController, IWindowConfigurable, IGlobalListListener
{
    public interface ICharacterSelectedListener
    {
        void OnCharacterSelected(List<string> heroIds);
    }

    public sealed class Config : WindowConfig
    {
        public List<UserMercenary> Equipped = [];
        public ICharacterSelectedListener? Callback;
        public bool IsMultipleSelect;
        public int MaxSlots;

        /// <summary>
        /// The cast gives null if the window found is not a listener; ReturnSelection then just
        /// closes without reporting.
        /// </summary>
        public override void AssignCallback() => Callback = FindWindow() as ICharacterSelectedListener;

        public override void ClearCallback() => Callback = null;
    }

    [Stored] private GlobalListController? _CardSelectionController = null;
    [Stored] private UIRect? _EquippedCardContainer = null;
    [Stored] private SceneObject? _SingleSelectOverlay = null;
    [Stored] private SceneObject? _EmptyGroup = null;
    [Stored] private SceneObject? _MultipleSelectOverlay = null;
    [Stored] private SceneObject? _NoCardMessage = null;
    [Stored] private System.Numerics.Vector2 _ScrollViewOffset = default;

    private List<string> _selectedIds = [];
    private UICharacterCardView? _uiCard;
    private Config _config = new();

    public WindowConfig WinConfig => _config;

    public void Configure(WindowConfig? config)
    {
        // Other kinds of config, and null, are ignored, and the window keeps its current one.
        if (config is Config selection)
            Init(selection);
    }

    public void Init(Config config)
    {
        _config = config;
        bool hasEquipped = config.Equipped.Count > 0;
        // Multiple selection starts with the equipped heroes chosen, in a new list of ids. Single
        // selection starts empty even if a hero is equipped, as that hero is only shown beside the
        // list.
        _selectedIds = config.IsMultipleSelect ? config.Equipped.ConvertAll(hero => hero.ID) : [];
        _MultipleSelectOverlay.SafeSetActive(config.IsMultipleSelect);
        // In single mode exactly one of this overlay and the empty group shows, depending on
        // whether a hero is equipped. In multiple mode both are off.
        _SingleSelectOverlay.SafeSetActive(!config.IsMultipleSelect && hasEquipped);
        _EmptyGroup.SafeSetActive(!config.IsMultipleSelect && !hasEquipped);
        // Single mode has room for one card, so only the first equipped hero is shown.
        if (!config.IsMultipleSelect && hasEquipped)
            HeroCardSlot.Show(ref _uiCard, _EquippedCardContainer, new() { UserMercenary = config.Equipped[0] });
        else if (!config.IsMultipleSelect)
            WidenList();
        // Comes last because the list reports back to this window, and OnSelectionChange leads to
        // code that reads the stored config. A missing list of heroes is treated as empty.
        _CardSelectionController?.Init(new()
        {
            ObjConfigs = (ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries ?? []).ConvertAll(CreateEntry),
            EquippedIds = _selectedIds,
            Callback = this,
            IsMultipleSelect = config.IsMultipleSelect,
            MaxSlots = config.MaxSlots,
        });
    }

    public void OnSelectionChange(List<string> selectedIds)
    {
        // The list's own selection replaces the ids held here, and the window returns them at once
        // without waiting for the batch button.
        _selectedIds = selectedIds;
        ReturnSelection();
    }

    public void NocardTrigger() => SetNoCardActive(true);

    public void SetNoCardActive(bool isShown) => _NoCardMessage.SafeSetActive(isShown);

    [Handler]
    public void OnSelectBatchClicked()
    {
        if (_config.IsMultipleSelect)
            ReturnSelection();
    }

    [Handler]
    public void OnGachaButtonClicked() => SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Gacha);

    private static GlobalListController.ObjectConfig CreateEntry(UserMercenary hero)
    {
        // Used twice below: a hero needed by a party is both dimmed and not clickable.
        bool isInParty = ServiceLocator.Require<PartyManager>().IsMercenaryNeeded(hero.ID);
        return new()
        {
            ObjPrefab = hero.GetGameData() is { IsIdol: true } ? Const.CARDS_DIR + "IdolCard" : Const.CHARACTER_CARD_PREFAB,
            ObjConfig = new UICharacterCardView.Config { UserMercenary = hero, IsInteractible = !isInParty, IsDisabled = isInParty },
        };
    }

    /// <summary>Without a hero to show, the list takes the room.</summary>
    private void WidenList()
    {
        // Raises the present number of lines by one, so 3 becomes 4, and moves the list by the
        // stored offset.
        _CardSelectionController?.SetScrollViewLineCount(_CardSelectionController.GetScrollViewLineCount() + 1);
        _CardSelectionController?.SetScrollViewOffset(_ScrollViewOffset);
    }

    private void ReturnSelection()
    {
        // Both a selection change and the batch button lead here. Once the window is closing, a
        // second one is dropped, so the listener is not called again.
        if (IsClosing)
            return;
        _config.Callback?.OnCharacterSelected(_selectedIds);
        Close();
    }
}
