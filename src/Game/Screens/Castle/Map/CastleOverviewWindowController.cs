/*
 * Shows the map of the player's own castle in management mode and leads from a room to its window.
 * OnOpen builds the map with the player's level. A click on a room and a call of GoToRoom with a
 * known id both end in OpenRoomWindow. When the castle is updated, the rooms are drawn again, and
 * so are the title and the might in the top bar if this window is topmost.
 */
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>The map of the player's castle, which leads to its rooms and its defence.</summary>
public sealed class CastleOverviewWindowController : SarvikWindowController
{
    [Stored] private CastleOverviewWidget OverviewWidget = null!;

    /// <summary>
    /// Set through Init and read only by the back button: true leads to the castle menu, false to
    /// the hub.
    /// </summary>
    private bool backToCastleMainMenu;

    [SampleScreen(Player = "Veteran")]
    public static void CastleOverview() => SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.CastleManagement);

    [SampleScreen(Player = "AfterTutorial")]
    public static void CastleOfNewPlayer() => CastleOverview();

    public void Init(bool backToCastleMainMenu) => this.backToCastleMainMenu = backToCastleMainMenu;

    /// <param name="config">The id of a room; anything else stays on the map.</param>
    public void GoToRoom(object? config)
    {
        // The pattern turns away null, other types and an empty id before the lookup, and an id
        // that the table does not have opens nothing.
        if (config is string { Length: > 0 } id && Gamedata.CastleSections.FindByPK(id) is { } room)
            OpenRoomWindow(room);
    }

    public override void OnOpen()
    {
        base.OnOpen();
        // Without a user stat the level counts as 0. No RoomDelegate is given, so the map reports
        // clicks on its rooms here, but no pointer movements.
        OverviewWidget.Init(new()
        {
            OwnerLevel = ServiceLocator.Require<IUserStatProvider>().UserStat?.Level ?? 0,
            IsLocal = true,
            RoomType = CastleOverviewWidget.RoomType.CastleManagement,
            OnRoomClick = OnRoomClicked,
        });
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        ShowCastle();
    }

    public override void OnBackButton()
    {
        base.OnBackButton();
        SarvikFeatureNavigation.GoToFeature(backToCastleMainMenu ? SarvikFeatureNavigation.Feature.CastleMenu : SarvikFeatureNavigation.Feature.Hub);
    }

    [Handler]
    public void ClickedAdvancedView() => WindowsManager.Open(Const.CASTLE_MANAGEMENT_ADVANCED_OVERVIEW_PREFAB, UILayer.POPUP);

    [Handler]
    public void ClickedViewTalents() => TalentOverviewWindowController.Open(new() { OpeningTab = TalentOverviewTabController.TabName.Defense });

    [Handler]
    public void ClickedTestDefenses() => WindowsManager.Open(Const.CASTLE_MANAGEMENT_TEST_CASTLE_WINDOW_PREFAB, UILayer.POPUP);

    protected override void OnStart()
    {
        base.OnStart();
        Listen(GameEventsConstants.ON_CASTLE_UPDATED, RefreshAll);
    }

    private void RefreshAll()
    {
        // Only the top bar depends on this window being topmost; the rooms are refreshed in either
        // case, so they are up to date when the player comes back to them.
        if (TopMostWindow)
            ShowCastle();
        OverviewWidget.RefreshAll();
    }

    private void ShowCastle()
    {
        _topBar.Live()?.SetWidgetText(WidgetType.Title, ServiceLocator.Require<ICastleManager>().CastleName);
        _topBar.Live()?.SetWidgetText(WidgetType.Might, GameCurrency.FormatCurrencyValue(CastleRooms.GetOwnMight()));
    }

    private void OnRoomClicked(CastleOverviewRoomWidget room) => OpenRoomWindow(room.RoomConfig.RoomData);

    private static void OpenRoomWindow(CastleSectionData room)
    {
        // Both layers are cleared before the room window opens. It goes on the SCREEN layer
        // itself, so clearing afterwards would close it too.
        WindowsManager.CloseAllOnLayer(UILayer.SCREEN);
        WindowsManager.CloseAllOnLayer(UILayer.POPUP);
        WindowsManager.Open<CastleOverviewRoomWindowController>(Const.CASTLE_MANAGEMENT_ROOM_SCREEN_PREFAB, UILayer.SCREEN)
            ?.Init(new() { RoomData = room, IsLocal = true });
    }
}
