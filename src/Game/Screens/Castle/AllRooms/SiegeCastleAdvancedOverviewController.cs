/*
 * Lists all rooms of the player's castle for editing, with the affinity chart and the guards'
 * level and stars above the shared save and undo logic of the base class. OnOpen turns edit mode
 * on and hands the rooms to the scroll view, which asks for its cells through the delegate
 * methods. Back and menu buttons both pass through CheckBeforeLeave, so unsaved changes are asked
 * about first. Close and OnDestroy turn edit mode off again.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>All rooms of the castle in one list, whose changes are saved together.</summary>
public sealed class SiegeCastleAdvancedOverviewController : CastleEditingWindow, IScrollViewDelegate
{
    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private MercenaryAffinityWidget _AffinityWidget = null!;
    [Stored] private Label _LevelText = null!;
    [Stored] private Label _EvoText = null!;

    private List<CastleSectionData> rooms = [];

    [SampleScreen(Player = "Veteran")]
    public static void AllCastleRooms() => WindowsManager.Open(Const.CASTLE_MANAGEMENT_ADVANCED_OVERVIEW_PREFAB, UILayer.POPUP);

    public override void OnOpen()
    {
        Edits.SetEditMode(true);
        base.OnOpen();
        int level = ServiceLocator.Require<IUserStatProvider>().UserStat?.Level ?? 0;
        var guards = Gamedata.SimCastleLevels.FindByPK(level);
        // The table holds additions to level 1: an AddLevel of 4 shows 5, and a player level
        // without a row shows 1. The stars below work the same way.
        _LevelText.Text = LocalizeText("ID_TALISMAN_LEVEL_PREFIX", (guards?.AddLevel ?? 0) + 1);
        _EvoText.Text = EvolutionStars.GetText(RarityHelper.ItemRarity.Uncommon, (guards?.AddEvo ?? 0) + 1);
        rooms = ServiceLocator.Require<ICastleManager>().GetOrderedSectionList();
        // Set after rooms, because CellCount and SetCell read that list.
        _ScrollView.Delegate = this;
        _AffinityWidget.Init();
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        UseTopBarButton(WidgetType.SaveCastleButton, OnClickSave);
        UseTopBarButton(WidgetType.UndoCastleButton, OnClickUndo);
        UseTopBarButton(WidgetType.UnequipAllCastleButton, OnClickUnequipAll);
        // The menu button would leave this screen without OnBackButton, so it gets the same
        // question, and opens the menu only once that is settled.
        if (FindMenuButton() is { } menu)
            menu.SetBeforeMenuAction(() => CheckBeforeLeave(menu.OpenMenuScreen));
        // The buttons get their first state here; after that, the castle events keep it current.
        CheckChanges();
    }

    public override void OnLeave()
    {
        // The action refers to this screen, so it must not stay on the menu button after leaving.
        FindMenuButton()?.ClearBeforeMenuAction();
        base.OnLeave();
    }

    public override void OnBackButton() => CheckBeforeLeave(DoBack);

    /// <summary>From now on nobody can undo a change here that the server refuses.</summary>
    public override void Close(Action<WindowController>? onComplete)
    {
        Edits.SetEditMode(false);
        base.Close(onComplete);
    }

    public int CellCount() => rooms.Count;

    public string GetCellPath(int index) => Const.CASTLE_MANAGEMENT_ADVANCED_ROOM_WIDGET_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<CastleOverviewAdvancedRoomWidget>()?.Init(rooms[index], isLocal: true);

    protected override IEnumerable<ButtonBaseController?> GetEditButtons() =>
        [FindTopBarButton(WidgetType.SaveCastleButton), FindTopBarButton(WidgetType.UndoCastleButton)];

    protected override void OnDestroy()
    {
        // Also covers a screen destroyed without Close. It comes before the base call, which may
        // still save remaining changes, and allows for the service being gone already.
        ServiceLocator.Get<ICastleEditManager>()?.SetEditMode(false);
        FindMenuButton()?.ClearBeforeMenuAction();
        base.OnDestroy();
    }

    /// <summary>
    /// Calls the base version on purpose: going through this class's OnBackButton would lead back
    /// here without end.
    /// </summary>
    private void DoBack() => base.OnBackButton();

    private void OnClickUnequipAll() => Alert.Show(new()
    {
        Title = LocalizeText("ID_CASTLE_ADVANCEDVIEW_UNEQUIP_ALL_TITLE"),
        Message = LocalizeText("ID_CASTLE_ADVANCEDVIEW_UNEQUIP_ALL_BODY"),
        UILayer = UILayer.POPUP,
        ShowClose = false,
        ButtonConfigs =
        [
            Alert.GetGenericCloseButton("ID_CASTLE_ADVANCEDVIEW_UNEQUIP_ALL_CANCEL", 0),
            Alert.GetGenericButton("ID_CASTLE_ADVANCEDVIEW_UNEQUIP_ALL_ACCEPT", 1, () =>
            {
                // Empties the slots locally first, then saves at once, which sends any other
                // pending edits along.
                Edits.LocalUnequipAll();
                Save("ID_CASTLE_DEFENSES_UNEQUIPPED");
            }),
        ],
    });

    /// <summary>
    /// Null without a live top bar; CheckChanges skips such buttons.
    /// </summary>
    private ButtonBaseController? FindTopBarButton(WidgetType type) => _topBar.Live()?.GetWidgetInstance<ButtonBaseController>(type);

    private TopBarMainMenuButton? FindMenuButton() => _topBar.Live()?.GetWidgetInstance<TopBarMainMenuButton>(WidgetType.MenuButton);
}
