/*
 * Shows the current party as plates, as figures on the stage and as might in the top bar.
 * ShowParty reads the party from PartyManager and renews all three. A plate's change button leads
 * through OnChange to a picker, whose answer OnReplace writes to PartyManager; the screen catches
 * up when OnReturn calls ShowParty. A tap on a plate's card opens the hero's own view instead.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The hub's party screen: the party that fights on the stage, and a plate for each place. Leaving it saves the party.</summary>
public sealed partial class PartyManagementController : SarvikWindowController, IWindowConfigurable
{
    public sealed class Config : WindowConfig
    {
        public Action? OnComplete;

        /// <summary>The windows that going back reopens.</summary>
        public TransitionWindowsInfo? PreviousWindowsState;

        /// <summary>Going back leaves the hero view.</summary>
        public bool ModeReturn;
    }

    private const int PLACES = 3;

    [Stored] private SceneObject _CharacterWidgetContainer = null!;
    [Stored] private PartySelection _PartySelection = null!;

    /// <summary>
    /// Loaded when first needed and used again by later calls of ShowParty.
    /// </summary>
    private readonly List<PartyManagementWidgetController> _characterWidgets = [];
    private Config _config = new();

    /// <summary>With its free places, so that plate, figure and saved slot stay in step.</summary>
    private List<UserMercenary?> _currentParty = [];
    /// <summary>
    /// Carries the slot from OnChange to OnReplace, because the picker's callback gets only the
    /// card.
    /// </summary>
    private int _replaceIndex;
    /// <summary>
    /// Blocks further taps once the hero view has been asked for, until Init or OnReturn clears it.
    /// </summary>
    private bool _inCharacterView;

    public WindowConfig WinConfig => _config;

    private static PartyManager Parties => ServiceLocator.Require<PartyManager>();

    public void Configure(WindowConfig? config)
    {
        if (config is Config party)
            Init(party);
    }

    public void Init(Config config)
    {
        (_config, _inCharacterView) = (config, false);
        _PartySelection.Init(ShowParty);
        ShowParty();
        // Comes last, so that the opener is told when plates and figures have been set up.
        config.OnComplete?.Invoke();
    }

    public override void OnLeave()
    {
        base.OnLeave();
        CleanUpCharacters();
    }

    public override void OnReturn()
    {
        base.OnReturn();
        _inCharacterView = false;
        ShowParty();
    }

    public override void OnBackButton()
    {
        // Another press during closing would otherwise lead back a second time.
        if (IsClosing)
            return;
        base.OnBackButton();
        // ModeReturn goes first: if both are set, the hub is shown and PreviousWindowsState is not
        // used.
        if (_config.ModeReturn)
            HubMode.ShowHubMode(new());
        else
            _config.PreviousWindowsState?.OpenWindows();
        CleanUpCharacters();
    }

    public override void Close(Action<WindowController>? onComplete)
    {
        base.Close(onComplete);
        // Sent at each close, without asking whether anything has changed.
        Parties.UpdateServerParties();
    }

    [Handler]
    public void OnCardCollectionTab() => OpenCollection(CardCollectionController.TabName.Owned);

    [Handler]
    public void OnCodexTab() => OpenCollection(CardCollectionController.TabName.Codex);

    public void ShowCharacterInfo(UserMercenary hero)
    {
        if (_inCharacterView)
            return;
        _inCharacterView = true;
        PartyManagementMode.ShowPartyMode(new() { UserMercenary = hero, RequiredScreen = PartyManagementMode.ScreenName.CharacterInfo });
    }

    protected override void OnDestroy()
    {
        CleanUpCharacters();
        base.OnDestroy();
    }

    private void ShowParty()
    {
        // With the free places included, an index in the list is a slot: hero, null, hero leaves
        // plate 1 empty. If the list is shorter than PLACES, ElementAtOrDefault gives null for the
        // rest.
        _currentParty = Parties.GetCurrentParty(includeEmpty: true);
        for (int slot = 0; slot < PLACES; slot++)
            GetWidget(slot)?.SetUserMercenary(this, _currentParty.ElementAtOrDefault(slot), slot, OnChange);
        ShowCharacters();
        // OfType drops the free places, so the might is worked out from real heroes only.
        _topBar.Live()?.SetWidgetText(OverlayWidgetConfig.WidgetType.Might, $"{MightUtility.GetMight([.. _currentParty.OfType<UserMercenary>()]):N0}");
    }

    private PartyManagementWidgetController? GetWidget(int slot)
    {
        // ShowParty asks for the slots in rising order, so once slot 0 has its widget, the one
        // appended for slot 1 gets index 1.
        if (slot < _characterWidgets.Count)
            return _characterWidgets[slot];
        if (UIPrefabsManager.Load<PartyManagementWidgetController>(Const.CHARACTER_WIDGET_PREFAB) is not { } widget)
            return null;
        widget.Object.SetParent(_CharacterWidgetContainer);
        _characterWidgets.Add(widget);
        return widget;
    }

    private void OpenCollection(CardCollectionController.TabName tab)
    {
        WindowsManager.Open<CardCollectionController>(Const.CARD_COLLECTION_SCREEN_PREFAB, UILayer.POPUP)?.Init(new CardCollectionController.Config { ModeReturn = true, Tab = tab });
        Close();
    }

    private void OnChange(int slot)
    {
        _replaceIndex = slot;
        var config = new SingleCharacterSelectionController.Config
        {
            Equipped = _currentParty.ElementAtOrDefault(slot),
            Callback = OnReplace,
            LockMainParty = true,
        };
        config.SetSource(this);
        WindowsManager.Open<SingleCharacterSelectionController>(Const.CHARACTER_SELECT_SCREEN_PREFAB, UILayer.POPUP)?.Configure(config);
    }

    /// <summary>The stage follows when the picker has closed.</summary>
    private bool OnReplace(UICharacterCardView card)
    {
        // _currentParty is left alone here; ShowParty reads it again from PartyManager.
        if (card.UserMercenary is { } hero)
            Parties.ReplaceMercenaryPartySlot(_replaceIndex, hero.ID);
        return true;
    }
}
