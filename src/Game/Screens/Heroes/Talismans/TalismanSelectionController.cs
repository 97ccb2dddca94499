/*
 * Runs the talisman screen for one hero and one chosen slot. Init stores the config and draws the
 * slot at once, while the wheel is filled when its layout reports that it has loaded. From then on
 * each change ends in ReloadTab, which rebuilds the slot dictionary from the hero, then the
 * equipped card, the stats, the list and the wheel. The scroll view reads its cards from
 * _cardConfigs through the delegate methods. The chosen slot, the hero in _config and the equipped
 * talismans are shared with the other parts of the class.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Equips a hero with talismans, slot by slot: the wheel, what lies in the chosen slot, and all that would fit there.</summary>
public sealed partial class TalismanSelectionController : SarvikWindowController, IWindowConfigurable, IScrollViewDelegate
{
    private const string EQUIP_TAG = "FTE_TALISMAN_EQUIP";
    private const string UPGRADE_TAG = "FTE_TALISMAN_UPGRADE";
    private const string CELL_PATH = Const.CARDS_DIR + "TalismanCard_BigFrame";

    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private CharacterStatSummaryWidget? _CharacterStatWidget = null;
    [Stored] private SceneObject? _NoCardMessage = null;
    [Stored] private SceneObject _TalismanLayoutContainer = null!;
    [Stored] private TalismanLayoutWidget _activeLayout = null!;
    [Stored] private SceneObject _noEquippedTalismanObject = null!;
    [Stored] private Label? _WearerText = null;

    private readonly List<TalismanCellController.Config> _cardConfigs = [];
    private Config _config = new();
    /// <summary>
    /// What the hero wears, by slot number. ShowSlot replaces it, so it is only as fresh as the
    /// last redraw.
    /// </summary>
    private Dictionary<int, Talisman> _equippedTalismans = [];
    /// <summary>
    /// The card of the chosen slot, loaded when first needed, then hidden and reused.
    /// </summary>
    private TalismanCellController? _equippedTalismanCell;
    /// <summary>
    /// The talisman that CreateList keeps out of the list.
    /// </summary>
    private Talisman? _activeTalisman;
    private int _selectedSlot;

    public WindowConfig WinConfig => _config;

    private static TalismanManager Talismans => ServiceLocator.Require<TalismanManager>();

    /// <summary>
    /// Non-null once Init has accepted a config; before that the default config holds no hero.
    /// </summary>
    private UserMercenary Hero => _config.ActiveMercenary!;

    public void Configure(WindowConfig? config) => Init(config as Config);

    public void Init(Config? config)
    {
        // Without a hero nothing is changed, so the members that read Hero must not be used yet.
        if (config?.ActiveMercenary == null)
            return;
        (_config, _selectedSlot) = (config, config.SelectedSlot);
        _ScrollView.Delegate = this;
        OnCloseCallback = _ => config.OnWindowClosed?.Invoke();
        _activeLayout.ShowHero(Hero);
        _WearerText.SafeSetText(LocalizeText("ID_TALISMAN_WORN_BY", Hero.LocalizedCustomName));
        ShowSlot();
        // The wheel gets its talismans only in OnCompleteLoad, by which time ShowSlot has filled
        // the dictionary that it reads.
        _activeLayout.Init(new() { OnSelect = SwitchTab, OnCompleteLoad = _ => SetEquippedTalismans() });
    }

    public int CellCount() => _cardConfigs.Count;

    public string GetCellPath(int index) => CELL_PATH;

    public void SetCell(int index, ScrollViewCell cell)
    {
        var talisman = (TalismanCellController)cell;
        talisman.Initialize(_cardConfigs[index]);
        // Only the first card carries the tag. The others get an empty one, which also removes it
        // from a card that served index 0 before.
        talisman.SetEquipButtonTag(index == 0 ? EQUIP_TAG : "");
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        UseTopBarButton(OverlayWidgetConfig.WidgetType.UnequipAllTalismansButton, UnequipAll);
        UseTopBarButton(OverlayWidgetConfig.WidgetType.SwapAllTalismansButton, SwapAll);
    }

    [Handler]
    public void OnSelectBatchClicked()
    {
        if (_config.IsMultipleSelect)
            Close();
    }

    [Handler]
    public void ReturnSelectedCards() => Close();

    [Handler]
    public void OnGachaButtonClicked() => GachaMode.ShowGachaMode(new());

    protected override void OnEnable()
    {
        base.OnEnable();
        // The event belongs to the type and not to a window, so a handler left on it would keep
        // this screen alive and reloading. OnDisable therefore takes off what is added here.
        TalismanUpgradeController.OnTalismanUpgraded += OnUpgraded;
    }

    protected override void OnDisable()
    {
        TalismanUpgradeController.OnTalismanUpgraded -= OnUpgraded;
        base.OnDisable();
    }

    private void OnUpgraded(Talisman talisman) => ReloadTab();

    /// <summary>A press on another slot of the wheel stays on this screen.</summary>
    private void SwitchTab(string talismanId, int slot)
    {
        if (slot == _selectedSlot)
            return;
        // The old slot loses its highlight before the field is overwritten, as its number is lost
        // afterwards.
        _activeLayout.SetHighlightedTalisman(_selectedSlot, false);
        // The config follows the choice, so an Init with the same config starts at this slot
        // again.
        _selectedSlot = _config.SelectedSlot = slot;
        _activeLayout.SetHighlightedTalisman(slot, true);
        ReloadTab();
        // Has to come after ReloadTab, which puts back the position of the previous slot's list.
        _ScrollView.SetPosition(1);
    }

    private void ReloadTab()
    {
        // Read before the list is rebuilt and set again at the end, so that a change to one
        // talisman doesn't move the list under the player.
        float position = _ScrollView.GetPosition();
        ShowSlot();
        SetEquippedTalismans();
        _ScrollView.SetPosition(position);
    }

    private void ShowSlot()
    {
        // Comes first, because the equipped card and the list below are both taken from this
        // dictionary.
        _equippedTalismans = WornTalismans.BySlot(Hero);
        ShowEquippedTalisman();
        _CharacterStatWidget?.Init(new() { UserMercenary = Hero, MercenaryData = Hero.GetGameData(), ShowTalismanValue = true });
        CreateList();
    }

    private void SetEquippedTalismans()
    {
        _activeLayout.SetEquippedTalismans(_equippedTalismans);
        // Repeated after the wheel is filled, so that the chosen slot is highlighted on the first
        // load as well.
        _activeLayout.SetHighlightedTalisman(_selectedSlot, true);
    }

    private void ShowEquippedTalisman()
    {
        // Null if the slot is empty; then the placeholder shows and a card loaded earlier is
        // hidden.
        var talisman = _equippedTalismans.GetValueOrDefault(_selectedSlot);
        _noEquippedTalismanObject.Active = talisman == null;
        if (talisman == null)
        {
            _equippedTalismanCell.SafeSetActive(false);
            return;
        }
        if (_equippedTalismanCell == null)
        {
            _equippedTalismanCell = UIPrefabsManager.Load<TalismanCellController>(CELL_PATH);
            if (_equippedTalismanCell == null)
                return;
            _equippedTalismanCell.Object.SetParent(_TalismanLayoutContainer);
            _equippedTalismanCell.Rect.Position = default;
        }
        _equippedTalismanCell.Object.Active = true;
        _equippedTalismanCell.Initialize(CreateCellConfig(talisman));
        _equippedTalismanCell.SetUpgradeButtonTag(UPGRADE_TAG);
        // Sent only once the card is filled and tagged, and not for an empty slot.
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.EQUIPPED_TALISMAN_INITIALIZED);
    }

    /// <summary>Free talismans come first, then the best.</summary>
    private void CreateList()
    {
        // Has to precede the filter below, which compares ids with this talisman.
        if (_config.ExcludedTalismans != null)
            _activeTalisman = _equippedTalismans.GetValueOrDefault(_selectedSlot);
        _cardConfigs.Clear();
        // False sorts before true, so free talismans lead whatever their worth: a free one of
        // evolution 2 stands above a worn one of evolution 5. Within each group evolution
        // outweighs rarity, which only breaks ties.
        _cardConfigs.AddRange(Talismans.GetAllTalismansForSlot(_selectedSlot)
            .Where(talisman => talisman.Id != _activeTalisman?.Id)
            .OrderBy(talisman => !string.IsNullOrEmpty(talisman.EquippedOn))
            .ThenByDescending(talisman => talisman.Evo)
            .ThenByDescending(talisman => talisman.Rarity)
            .Select(CreateCellConfig));
        _NoCardMessage.SafeSetActive(_cardConfigs.Count == 0);
        _ScrollView.SetDirty();
    }

    /// <summary>
    /// Serves the equipped card and the list alike, so a press on either ends in the same handlers.
    /// </summary>
    private TalismanCellController.Config CreateCellConfig(Talisman talisman) => new()
    {
        UserTalisman = talisman,
        ShowMaxEvoSlots = false,
        UserMercenary = Hero,
        OnEquipTalisman = OnEquipTalisman,
        OnReplaceTalisman = OnReplaceTalisman,
        OnUnEquipTalisman = OnUnequipTalisman,
        OnUpgradeTalisman = OnUpgradeTalisman,
    };
}
