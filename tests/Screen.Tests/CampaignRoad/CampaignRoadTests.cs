/*
 * Follows the way from the hub over the map, the chapter and the level to the party and back, for
 * a player who has only the first level open. Some tests tap through the windows; others jump to a
 * chapter with HubMode.ShowHubMode or load a battle directly. Delayed and refused requests show
 * what the player can see and press meanwhile, so these faults are set up before the step that
 * sends the request.
 */
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.CampaignRoad;

/// <summary>The screens between the hub and a campaign battle.</summary>
public sealed class CampaignRoadTests() : HubTest(PlayerPreset.AfterTutorial)
{
    [Fact]
    public void The_map_leads_to_the_next_level_and_its_party_and_back_again()
    {
        Tap("Campaign");
        Assert.False(Shows("Coming soon"), "A place is seen before the map reveals it");
        UntilFront<CampaignWindowController>();
        Until(() => Shows("Coming soon"), "the whole map");
        // A place that still grows can slip away under the pointer.
        Frame(30);
        // The second chapter is still locked: the tap explains why, and the map stays in front.
        Tap("Chapter2");
        Until(() => Shows("First the lamps before this one"));
        Assert.IsType<CampaignWindowController>(Front);

        Tap("Chapter1");
        UntilFront<CampaignLevelsWindowController>();
        var levels = Scenes.All<LevelCellController>();
        // A new player has one level to play, and it is both the only highlighted and the only
        // unlocked cell.
        Assert.Equal(["campaign_normal_ch1_1"], levels.Where(cell => cell.LevelConfig!.IsHighlighted).Select(cell => cell.LevelConfig!.LevelModel.ID));
        Assert.Single(levels, cell => cell.LevelConfig!.Unlocked);

        Tap("The First Lamp");
        UntilFront<LevelInfoController>();
        Tap("StartButton");
        UntilFront<PartyManagementWindowController>();
        PressKey(Key.Escape);
        UntilFront<LevelInfoController>();
        PressKey(Key.Escape);
        UntilFront<CampaignLevelsWindowController>();
        PressKey(Key.Escape);
        UntilFront<CampaignWindowController>();
        // Opening the chapter once more shows that the map still takes input after the way back.
        Tap("Chapter1");
        UntilFront<CampaignLevelsWindowController>();
    }

    [Fact]
    public void A_chapter_offers_the_difficulties_that_it_has_and_says_what_opens_them()
    {
        HubMode.ShowHubMode(new() { WindowsInfo = TransitionWindowsHelper.TransitToCampaignLevel("campaign_normal_ch1_1", "normal", showPrebattleScreen: false) });
        UntilFront<CampaignLevelsWindowController>();
        Tap("Normal");
        // Hard is offered although it is locked. Choosing it names the level that has to be won
        // first.
        Assert.Equal(["Normal", "Hard"], Find<DropdownController>()!.Options);
        TapOver("Hard");
        Until(() => Shows("First win \"Mossback's Bridge\""));
    }

    [Fact]
    public void The_store_leads_into_the_valley()
    {
        HubMode.ShowHubMode(new() { WindowsInfo = TransitionWindowsHelper.TransitToCampaignLevel("campaign_normal_ch1_1", "normal", showPrebattleScreen: false) });
        UntilFront<CampaignLevelsWindowController>();
        // Jumps out of the chapter instead of going back. Escape in the store must then lead to
        // the hub, not to the level list left behind.
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Store, "CONSUMABLE");
        UntilFront<StoreWindowController>();
        PressKey(Key.Escape);
        UntilFront<HubUIController>();
    }

    [Fact]
    public void A_place_takes_no_press_before_the_map_has_revealed_it()
    {
        var answer = new TaskCompletionSource();
        // While this answer is held back the map cannot reveal its places. The place already
        // exists, so the test can tell hidden from missing.
        Server.Faults.Next("/timed-dungeon/GetTimedDungeons", FaultStage.Answer, Fault.DelayUntil(answer.Task));
        Tap("Campaign");
        UntilFront<CampaignWindowController>();
        var place = Scenes.Find("Chapter1")!.Get<Control>()!;
        Assert.False(ScreenState.CanReach(place));

        answer.SetResult();
        Until(() => ScreenState.CanReach(place));
    }

    [Fact]
    public void The_map_asks_for_all_that_it_needs_at_once()
    {
        // Each of the three requests is held until all three have arrived. A map that asked for
        // one after another would wait for its first answer forever, and the wait for "Coming
        // soon" would fail.
        HashSet<string> awaited = ["/timed-dungeon/GetTimedDungeons", "/timed-dungeon/GetUpcomingTimedDungeons", "/campaign/getCampaigns"];
        var allAsked = new TaskCompletionSource();
        Server.Faults.Rule = (path, stage) =>
        {
            // Requests may arrive on several threads at once, and a HashSet does not bear that.
            lock (awaited)
            {
                // Remove is true only the first time for each path. Other paths and repeated
                // requests pass, so the count reaches zero once and SetResult, which throws on a
                // second call, is called once.
                if (stage != FaultStage.Request || !awaited.Remove(path))
                    return null;
                if (awaited.Count == 0)
                    allAsked.SetResult();
                return Fault.DelayUntil(allAsked.Task);
            }
        };
        Tap("Campaign");
        Until(() => Shows("Coming soon"), "the map");
    }

    [Fact]
    public void A_map_that_the_server_does_not_answer_still_lets_the_player_back()
    {
        _ = Errors;
        using var refusing = Server.Routes.Replace("/campaign/getCampaigns", object (PlayerCall _) => throw Refusal.NotAllowed());
        Tap("Campaign");
        UntilFront<AlertController>().Close();
        // After the alert the map must still build its places without the campaigns, and Escape
        // must still work.
        UntilFront<CampaignWindowController>();
        Until(() => Shows("Coming soon"), "the map");
        PressKey(Key.Escape);
        UntilFront<HubUIController>();
    }

    [Fact]
    public void A_battle_that_the_server_refuses_after_its_intro_leads_back_to_the_campaign()
    {
        _ = Errors;
        using var refusing = Refusing("/battle/start");
        CombatGameManager.LoadBattleLevel(Tables.ChapterLevels.FindByPK("campaign_normal_ch1_1"));
        Until(() => Find<DialogController>() != null);
        // The refusal takes effect only after the story, so the dialog has to be skipped first.
        // The player then lands in the level list, although the battle was not started from there.
        Find<DialogController>()!.OnClickSkip();
        UntilFront<CampaignLevelsWindowController>();
    }

    [Fact]
    public void After_a_victory_the_chapter_opens_at_the_next_level()
    {
        var levels = Get<IGamedataProvider>().Gamedata!.ChapterLevels;
        // Writes the victory directly into the stored player: the first level is won and the next
        // one opened, without playing a battle.
        Stored(player =>
        {
            var progress = new CampaignProgress(player);
            progress.MarkWon(levels.FindByPK("campaign_normal_ch1_1")!);
            return progress.OpenNext(levels.FindByPK("campaign_normal_ch1_1")!);
        });

        // Asks for the level just won. The highlight must nevertheless move on to the second.
        HubMode.ShowHubMode(new() { WindowsInfo = TransitionWindowsHelper.TransitToCampaignLevel("campaign_normal_ch1_1", "normal", showPrebattleScreen: false) });

        Until(() =>
        {
            // Stands inside the condition so that it is checked each time the wait looks, which
            // catches a map seen only for a moment on the way.
            Assert.False(Shows("Coming soon"), "The whole map flashes up");
            return Front is CampaignLevelsWindowController { IsIntroComplete: true };
        });
        Assert.Equal("campaign_normal_ch1_2", Scenes.All<LevelCellController>().Find(cell => cell.LevelConfig!.IsHighlighted)!.LevelConfig!.LevelModel.ID);
    }
}
