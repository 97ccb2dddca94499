/*
 * Opens the siege map on the player's own castle and turns the path drawn there into a test
 * battle. OnOpen has RefreshView fill the party and the skills and build the map.
 * CastlePathController gets MapUpdated as its callback, which makes SiegeButton active only while
 * the path is complete. GoToSiege hands that path to BattleManager, and ON_CASTLE_UPDATED
 * refreshes the rooms in the meantime.
 */
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>Lets the player's party attack the player's own castle as it is being edited, to try its defence.</summary>
public sealed class CastleOverviewTestDefenseWindowController : SarvikWindowController
{
    [Stored] private ButtonBaseController SiegeButton = null!;
    [Stored] private SiegeCastlePathController CastlePathController = null!;
    [Stored] private UISiegeAttackSkillsController? SiegeSkillsController = null;
    [Stored] private UICharacterPartyView? CharacterPartyView = null;
    [Stored] private SceneObject ClickBlocker = null!;

    [SampleScreen(Player = "Veteran")]
    public static void TestDefence() => WindowsManager.Open(Const.CASTLE_MANAGEMENT_TEST_CASTLE_WINDOW_PREFAB, UILayer.POPUP);

    public override void OnOpen()
    {
        base.OnOpen();
        ClickBlocker.Active = false;
        RefreshView(reloadMap: true);
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        _topBar.Live()?.SetWidgetText(WidgetType.Title, ServiceLocator.Require<ICastleManager>().CastleName);
        _topBar.Live()?.SetWidgetText(WidgetType.Might, GameCurrency.FormatCurrencyValue(CastleRooms.GetOwnMight()));
        UseTopBarButton(WidgetType.ClearSiegePathButton, ResetPathSelection);
    }

    /// <summary>
    /// Refills the party and the skills on every call. The map is set up by Init only with
    /// reloadMap; otherwise its existing rooms are refreshed, which is enough when the castle is
    /// the same.
    /// </summary>
    public void RefreshView(bool reloadMap)
    {
        var party = ServiceLocator.Require<PartyManager>().GetCurrentParty(includeEmpty: false);
        CharacterPartyView.Live()?.Init(new UICharacterPartyView.Config { mercenaries = party });
        SiegeSkillsController.Live()?.Initialize();
        if (reloadMap)
            SetOpponentCastle();
        else
            RefreshAllRooms();
    }

    /// <summary>
    /// Level 1 is used when the player's stats are missing.
    /// </summary>
    public void SetOpponentCastle() => CastlePathController.Init(new()
    {
        OwnerLevel = ServiceLocator.Require<IUserStatProvider>().UserStat?.Level ?? 1,
        MapUpdateCallback = MapUpdated,
        IsLocal = true,
    });

    public void RefreshAllRooms() => CastlePathController.RefreshAll();

    public void ResetPathSelection() => CastlePathController.ResetPathSelection();

    public void MapUpdated() => SiegeButton.SetState(CastlePathController.HasFullPath() ? ButtonState.ACTIVE : ButtonState.DISABLED);

    [Handler]
    public void GoToSiege()
    {
        // Raised before the battle starts, and nothing in this class lowers it until the next
        // OnOpen, so the window takes no second click on the way.
        ClickBlocker.Active = true;
        BattleManager.StartTestSiegeBattle(CastlePathController.GetSelectedPath());
    }

    [Handler]
    public void ChangeTeam() => PartyManagementMode.ShowPartyMode(new());

    protected override void OnStart()
    {
        base.OnStart();
        Listen(GameEventsConstants.ON_CASTLE_UPDATED, RefreshAllRooms);
    }
}
