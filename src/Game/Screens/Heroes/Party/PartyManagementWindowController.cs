/*
 * Lets the player put a party together and start a battle with it. Init takes the opener's config
 * and sets up the counters, the party, the opener's widgets and the hero list. The context's
 * PartyProvider gives the party, and its handlers may take over the taps; without them, taps
 * select slots and change PartyManager's party. Changes come back as ON_PARTY_UPDATED, on which
 * OnPartyUpdated renews the cards, the start button and the list. _currentSlot is the slot that
 * the next tapped hero goes to.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>Forms a party before a battle. Whose party it is, and who handles the taps, is set in the <see cref="CharacterCardContextProvider"/>.</summary>
public sealed partial class PartyManagementWindowController : SarvikWindowController, IWindowConfigurable
{
    private const int DEFAULT_PARTY_SIZE = 3;
    private const int CELLS_IN_WHOLE_WIDTH = 10;

    [Stored] private UICharacterPartyView? _CharacterPartyView = null;

    /// <summary>Holds the party beside the buttons of the saved parties.</summary>
    [Stored] private SceneObject _PartyContainer = null!;

    /// <summary>Holds the party where there is only one.</summary>
    [Stored] private SceneObject _PODCOLPartyContainer = null!;
    [Stored] private PartySelection _PartySelectionContainer = null!;
    [Stored] private Label _PartyNameText = null!;
    [Stored] private SceneObject _WidgetContainer = null!;

    /// <summary>Holds the party and the list, beside the opener's widgets.</summary>
    [Stored] private SceneObject _Editor = null!;

    /// <summary>Takes the start button when there are no widgets above it.</summary>
    [Stored] private SceneObject _StartButtonPlace = null!;
    [Stored] private ButtonBaseController? _StartButton = null;

    private readonly List<SceneObject> _widgets = [];
    private Config _config = new();
    private int _currentSlot;
    private string _currentMercenaryId = "";

    public WindowConfig WinConfig
    {
        get
        {
            // Reading the property also stores the list's position, so a window opened again with
            // this config shows the same part of the list.
            _config.NormalizedPosition = _ScrollView.GetPosition();
            return _config;
        }
    }

    private static CharacterCardContextProvider Context => ServiceLocator.Require<CharacterCardContextProvider>();

    /// <summary>
    /// The game constants can set another size; 3 is the default.
    /// </summary>
    private static int MaxPartySize => GameConstants.GetInt(Const.MAX_PARTY_SIZE, DEFAULT_PARTY_SIZE);

    private static PartyManager Parties => ServiceLocator.Require<PartyManager>();

    public void Configure(WindowConfig? config)
    {
        if (config is Config party)
            Init(party);
    }

    public void Init(Config config)
    {
        _config = config;
        // Slot and hero id start afresh, because Init can run again on the same window.
        _currentSlot = 0;
        _currentMercenaryId = "";
        // Set on the opener's own config object, so the filter lasts as long as that object is
        // used. The hero list relies on its being there.
        config.FilterConfig ??= HeroListFilter.Create();
        Context.PartyManagementProvider?.SetPartyManagementWindow(this);

        _StartButton.SafeSetActive(config.StartButtonClicked != null);
        _StartButton?.SetText(config.StartButtonText ?? "");
        ShowCounters();
        _PartyContainer.Active = config.MultipleParties;
        _PODCOLPartyContainer.Active = !config.MultipleParties;
        _PartySelectionContainer.SafeSetActive(config.MultipleParties);
        if (config.MultipleParties)
            _PartySelectionContainer.Init(() =>
            {
                ShowPartyName();
                SelectFreeSlot();
            });
        ShowPartyName();
        ShowParty();
        // Comes before the heroes, because without widgets the list gets another LineCount, which
        // should stand before it is filled.
        LoadWidgets();
        ShowHeroes();
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        UseTopBarButton(WidgetType.SortButton, OpenFilter);
        // Follows the base call, so that this window's config has the last word on which counters
        // are shown.
        ShowCounters();
    }

    public override void OnReturn()
    {
        base.OnReturn();
        // Registers the window again, since OnLeave has taken it out.
        Context.PartyManagementProvider?.SetPartyManagementWindow(this);
        // What covered it may have been the reason why the battle didn't start.
        CheckValidParty();
    }

    public override void OnLeave()
    {
        Context.PartyManagementProvider?.SetPartyManagementWindow(null);
        base.OnLeave();
    }

    public override void Close(Action<WindowController>? onComplete)
    {
        // Done here as well as in OnLeave, so that the provider doesn't keep a window that is
        // closing.
        Context.PartyManagementProvider?.SetPartyManagementWindow(null);
        Parties.UpdateServerParties();
        base.Close(onComplete);
    }

    /// <summary>Enables the start button if the party may start. Call it after a failed start.</summary>
    public void CheckValidParty()
    {
        // Without a check from the opener, the button is left in the state it has.
        if (_config.CheckValidParty is not { } isValid)
            return;
        // GetParty leaves out free slots. If the opener asks for a count of 3, a party of hero,
        // null, hero counts 2, so the button is disabled and its reason switched on.
        bool canStart = isValid(GetParty());
        _StartButton?.SetState(canStart ? ButtonState.ACTIVE : ButtonState.DISABLED);
        // While a battle starts, the button is disabled for another reason.
        _StartButton?.Get<DisabledButtonReason>()?.Enabled = !canStart;
    }

    public void SetSelectedSlot(int slot)
    {
        // The old card is unmarked before the new one is marked; the other way round, choosing the
        // same slot again would leave it unmarked.
        _CharacterPartyView?.SetSelectedCard(_currentSlot, false);
        _CharacterPartyView?.SetSelectedCard(slot, true);
        _currentSlot = slot;
    }

    public int GetSelectedSlot() => _currentSlot;

    public void SetSelectedMercenaryId(string id) => _currentMercenaryId = id;

    public string GetSelectedMercenaryId() => _currentMercenaryId;

    public void RefreshWidgets()
    {
        foreach (var widget in _widgets)
            widget.Get<IPartySelectionWidgetObject>()?.RefreshWidget();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Listens from OnCreate and not from Init, which may run more than once and would then add
        // a handler each time.
        Listen(GameEventsConstants.ON_PARTY_UPDATED, OnPartyUpdated);
        _StartButton?.onClick.Add(StartBattle);
    }

    /// <summary>
    /// Without a provider or a party this gives an empty list, so the opener's check never gets
    /// null.
    /// </summary>
    private static List<UserMercenary> GetParty() => [.. (Context.PartyProvider?.GetCurrentParty(includeEmpty: false) ?? []).OfType<UserMercenary>()];

    private void StartBattle()
    {
        // Disabled before the opener is called: a second tap can't start another battle, and if
        // the opener calls CheckValidParty at once, its result isn't overwritten.
        _StartButton!.SetState(ButtonState.DISABLED);
        _config.StartButtonClicked?.Invoke(this);
        // Tower and arena keep parties of their own.
        if (Context.CharacterManagementSelection == null)
            Parties.UpdateServerParties();
    }

    private void ShowCounters()
    {
        // At most one of the two is shown. With Energy null, neither type is equal to it and both
        // are hidden.
        foreach (var type in (ReadOnlySpan<WidgetType>)[WidgetType.Keys, WidgetType.PvpEnergy])
            Show(type, _config.Energy == type);
        Show(WidgetType.PODKeys, _config.IsPitOfDespair);
        Show(WidgetType.PremiumCurrency, _config.IsPitOfDespair);

        void Show(WidgetType type, bool isShown) => _topBar.Live()?.GetWidgetInstance<Component>(type).SafeSetActive(isShown);
    }

    private void ShowPartyName() => _PartyNameText.Text = _config.MultipleParties
        ? LocalizeText("ID_PARTY_NAME_FORMAT", Parties.GetSelectedParty() + 1)
        : LocalizeText("ID_FEATURE_PARTYMANAGEMENT");

    private void ShowParty()
    {
        if (_CharacterPartyView is not { } view || Context.PartyProvider is not { } provider)
            return;
        var party = provider.GetCurrentParty(includeEmpty: true);
        view.Init(new UICharacterPartyView.Config
        {
            mercenaries = party,
            cardsInteractable = true,
            maxMercenaries = MaxPartySize,
            maxSlots = MaxPartySize,
            emptyCardPrefab = Context.GetEmptyCharacterCardTemplate(),
            OnCardClickOverride = OnPartyCardClick,
            OverrideRestrictionType = _config.OverrideRestrictionType,
            RestrictionType = _config.RestrictionType,
            OverrrideContainer = _config.MultipleParties ? _PartyContainer : _PODCOLPartyContainer,
        });
        // Marked here because SelectFreeSlot doesn't touch the selection when the party is full.
        // Otherwise it moves the mark on to the free slot.
        view.SetSelectedCard(_currentSlot, true);
        SelectFreeSlot();
        // The list includes free slots, so an empty first slot gives an empty id even if others
        // are filled.
        _currentMercenaryId = party.FirstOrDefault()?.ID ?? "";
        CheckValidParty();
    }

    private bool OnPartyCardClick(UICharacterCardView card)
    {
        // A handler gets the whole tap, and the selected slot then changes only if the handler
        // sets it. A card without a config counts as slot 0.
        if (Context.PartyViewFlow is { } handler)
            handler.OnPartyViewCardClick(card);
        else
            SetSelectedSlot(card.CardConfig?.Slot ?? 0);
        return true;
    }

    private void OnPartyUpdated(object? payload)
    {
        if (Context.PartyProvider is { } provider)
        {
            _CharacterPartyView?.UpdateMercenariesState(provider.GetCurrentParty(includeEmpty: true));
            _CharacterPartyView?.SetSelectedCard(_currentSlot, true);
            CheckValidParty();
        }
        // The payload tells who came and who left, so a few cards are enough. Without it, as after
        // SelectParty, the whole list is loaded again at its present position.
        if (payload is PartyUpdatedPayload change)
            MarkParty(change);
        else
            ReloadHeroes(_ScrollView.GetPosition());
    }

    private void LoadWidgets()
    {
        foreach (var widget in _widgets)
            widget.Destroy();
        _widgets.Clear();
        foreach (var config in _config.WidgetsConfigs ?? [])
        {
            // An entry whose prefab can't be loaded is skipped, and the others keep their order.
            if (UIPrefabsManager.Load(config.PrefabPath) is not { } widget)
                continue;
            widget.SetParent(_WidgetContainer);
            // The window doesn't wait for a widget to finish loading, so the callback is empty.
            widget.Get<IPartySelectionWidgetObject>()?.InitPartyManagementWidgetObject(config.PrefabConfig, () => { });
            _widgets.Add(widget);
        }
        // Counts the widgets that were loaded, not those asked for: if every prefab fails, the
        // editor takes the whole width too.
        if (_widgets.Count == 0)
            UseWholeWidth();
    }

    private void UseWholeWidth()
    {
        _Editor.Rect!.StretchOverParent();
        _ScrollView.LineCount = CELLS_IN_WHOLE_WIDTH;
        UIUtility.ExpandToParent(_StartButtonPlace.Transform, _StartButton?.Rect);
    }
}
