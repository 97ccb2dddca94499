/*
 * Plays through the tower on a running hub, mostly by taps and keys, sometimes by asking a manager
 * directly. The tests enter by OpenTower, which returns once the window, its floor and pending
 * work are there. After each act they poll with Until or UntilFront, as the screens follow some
 * frames later; asserting at once would read the old state. Where something must not happen, a
 * test lets frames pass first, so that a late change can still show itself.
 */
using Brask.Client.Model;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Tower;

public sealed class TowerScreenTests : HubTest
{
    /// <summary>
    /// Looked up anew at each read, so that a poll sees the button of the floor shown now. It
    /// throws when no floor is shown, hence OpenTower comes first.
    /// </summary>
    private static ButtonBaseController FightButton =>
        Find<PitOfDespairFloorInfoController>()!.Object.FindDescendant("ButtonController")!.Get<ButtonBaseController>()!;

    [Fact]
    public void Keys_that_come_while_a_floor_is_shown_open_it()
    {
        OpenTower();
        int keys = Get<InventoryManager>().GetQuantity("pod_keys");
        // Exactly what the player holds is taken and later given back, so the test depends on no
        // starting amount.
        AddKeys(-keys);
        Until(() => FightButton.LooksDisabled);
        AddKeys(keys);
        Until(() => !FightButton.LooksDisabled);
        Tap("ButtonController");
        UntilFront<PartyManagementWindowController>();
    }

    [Fact]
    public void A_refused_fight_can_be_started_again()
    {
        OpenTower();
        Tap("ButtonController");
        UntilFront<PartyManagementWindowController>();
        using (Refusing("/battle/start"))
        {
            Tap("_StartButton");
            UntilFront<AlertController>();
            // Read for the effect of reading alone; the value is dropped.
            _ = Errors;
        }
        PressKey(Key.Escape);
        UntilFront<PartyManagementWindowController>();
        Assert.Equal(ButtonState.ACTIVE, Scenes.Find("_StartButton")!.Get<ButtonBaseController>()!.state);
    }

    [Fact]
    public void Heroes_are_shown_as_usual_after_a_visit()
    {
        OpenTower();
        PressKey(Key.Escape);
        UntilFront<HubUIController>().OnMercenaryCollectionClicked();
        UntilFront<CardCollectionController>();
        Assert.Null(Get<CharacterCardContextProvider>().MercenaryStatusProvider);
    }

    [Fact]
    public void Who_is_put_in_takes_the_place_of_who_rests()
    {
        OpenTower();
        var tower = Get<PODManager>();
        // Empty places are included so that the index is also the slot: the hero at index 2 is
        // sent to rest, and the window must then open with slot 2 selected.
        string tired = tower.GetCurrentParty(includeEmpty: true)[2]!.ID;
        Call(done => tower.ForceRest(tired, done));
        Tap("ButtonController");
        var window = UntilFront<PartyManagementWindowController>();
        Assert.Equal(2, window.GetSelectedSlot());
    }

    [Fact]
    public void New_data_leaves_the_page_that_is_shown()
    {
        var window = OpenTower();
        Tap("Ranking");
        // Without rows in the list first, finding the page afterwards would say little.
        Until(() => Find<PitOfDespairLeaderboardListController>()?.CellCount() > 0);
        Call(Get<PODManager>().GetActivePOD);
        UntilIdle();
        // Gives a page change caused by the new data time to show before the tab is checked.
        Frame(30);
        Assert.Equal(SarvikTabController.TabName.Leaderboard, ((PitOfDespairWindowController.Config)window.WinConfig).DefaultTab);
        Assert.NotNull(Find<PitOfDespairLeaderboardListController>());
    }

    [Fact]
    public void The_floors_are_those_of_the_next_run_when_a_run_ends_before_the_players_eyes()
    {
        OpenTower();
        Assert.Equal("Floor 4", Text("NameText"));
        Assert.Equal(2, CountRewards());
        // The window stays open while the clock jumps past the end of the run, so the next run's
        // floor must appear without a new visit.
        Pass(TimeSpan.FromHours(25));
        Until(() => Text("NameText") == "Floor 3");
        Assert.Equal(1, CountRewards());

        // Its first win is paid already.
        static int CountRewards() => Find<PitOfDespairFloorInfoController>()!.GetInChildren<UIItemRewardListView>()!.CellCount();
    }

    [Fact]
    public void A_cleared_tower_shows_its_top_and_has_no_run_that_ends()
    {
        OpenTower();
        Assert.True(HasCountdown());
        Arrange(player =>
        {
            foreach (var floor in player.Call.Tables.ChapterLevels.Items.Where(level => level.GameMode == "towerdungeon"))
                player.State<UserPitOfDespair>().ActiveLevelMap[floor.ID] = new() { Lid = floor.ID, HasBeenPlayed = true };
        });
        EnterHub();
        OpenTower();
        Assert.False(HasCountdown());
        Assert.Equal("Floor 13", Find<PitOfDespairFloorInfoController>()!.Object.FindDescendant("NameText")!.Get<Label>()!.Text);

        static bool HasCountdown() => Find<PitOfDespairFloorInfoController>()!.GetInChildren<TimerWidgetController>() != null;
    }

    [Fact]
    public void A_landing_that_an_automatic_party_has_passed_is_told_once_the_player_is_back()
    {
        OpenTower();
        PressKey(Key.Escape);
        UntilFront<HubUIController>();
        Stored(player =>
        {
            // The pattern takes floors 4 to 8, of which 4 to 7 are played and 8 is entered but not
            // won. The party thus stands at 8 and has passed the landing at 6 that the popup
            // names.
            foreach (var floor in player.Call.Tables.ChapterLevels.Items.Where(level => level is { GameMode: "towerdungeon", Level: > 3 and < 9 }))
                player.State<UserPitOfDespair>().ActiveLevelMap[floor.ID] = new() { Lid = floor.ID, HasBeenPlayed = floor.Level < 8 };
            return true;
        });
        // The first round must show the popup. The second expects the tower at once, and a popup
        // that came late would stand in front of it at the last wait.
        for (int lostBattle = 0; lostBattle < 2; lostBattle++)
        {
            HubMode.ShowHubMode(new() { CombatModeType = CombatModeTypes.TOWERDUNGEON, LevelID = Get<PODManager>().GetCurrentLevel()!.ID });
            if (lostBattle == 0)
            {
                UntilFront<PitOfDespairPopupController>();
                Assert.True(Shows("You have reached floor 6. If you fall, you fall only this far."));
                Tap("On we go");
            }
            UntilFront<PitOfDespairWindowController>();
            UntilIdle();
            Frame(30);
        }
        UntilFront<PitOfDespairWindowController>();
    }

    /// <summary>
    /// A negative count takes keys away.
    /// </summary>
    private static void AddKeys(int count) => Get<InventoryManager>().UpdateInventoryRecipes(new() { ["pod_keys"] = count }, addNew: true);

    private PitOfDespairWindowController OpenTower()
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.PitOfDespair);
        var window = UntilFront<PitOfDespairWindowController>();
        Until(() => Find<PitOfDespairFloorInfoController>() != null);
        UntilIdle();
        return window;
    }
}
