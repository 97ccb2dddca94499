/*
 * Checks the record of past sieges: the cells of the history, the replays and the report about
 * visits while the player was away. The battles come from the server through GetDefenses, and some
 * tests then change a result or place a single cell on its own. Watch starts a replay from the
 * history window, and Spoil must be called before it when the server is to hand out an altered
 * replay. The report tests check how often visits are reported and whether a late answer still
 * gets through.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Gameplay.Combat;
using Brask.Pellam.UI.News;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Brask.Simulation;
using Engine;
using Newtonsoft.Json.Linq;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Siege;

public sealed class SiegeHistoryTests : HubTest
{
    private static SiegeManager Sieges => Get<SiegeManager>();

    /// <summary>
    /// The stored result is the attacker's, so a defence shows the opposite: WIN reads as "Defeat",
    /// and all else as "Victory". A battle without a result has no replay to offer, so its button
    /// is disabled.
    /// </summary>
    [Theory]
    [InlineData(ResultTypes.WIN, "Defeat", true)]
    [InlineData(ResultTypes.LOSS, "Victory", true)]
    [InlineData(ResultTypes.RETREAT, "Victory", true)]
    [InlineData(ResultTypes.NONE, "Victory", false)]
    public void A_defence_is_lost_only_if_the_attacker_won(ResultTypes attackersResult, string shown, bool hasReplay)
    {
        var battle = GetDefenses()[0];
        battle.Result = (int)attackersResult;
        var cell = Place<SiegeHistoryCellController>(Const.SIEGE_MATCH_HISTORY_CELL_CONTAINER_PREFAB);
        cell.Init(SiegeHistoryListController.GetConfigsFromHistory(SiegeHistoryListController.HistoryType.Defense, [battle])[0]);
        Frame(2);
        Assert.True(Shows(shown));
        Assert.True(Shows(User.GetDisplayName(battle.BattlePayload!.OpponentInfo!.Nickname)!));
        Assert.Equal(hasReplay ? ButtonState.ACTIVE : ButtonState.DISABLED, cell.GetInChildren<ButtonBaseController>()!.state);
    }

    [Theory]
    [InlineData(SiegeHistoryListController.HistoryType.Attack, "Success")]
    [InlineData(SiegeHistoryListController.HistoryType.Defense, "Failure")]
    public void Rooms_that_the_attacker_won_are_ticked_for_the_attacker_only(SiegeHistoryListController.HistoryType type, string mark)
    {
        var battle = GetDefenses()[0];
        battle.Result = (int)ResultTypes.WIN;
        // The same won battle is shown once as an attack and once as a defence; only the type
        // decides which mark appears.
        Place<SiegeHistoryCellController>(Const.SIEGE_MATCH_HISTORY_CELL_CONTAINER_PREFAB).Init(SiegeHistoryListController.GetConfigsFromHistory(type, [battle])[0]);
        Frame(2);
        var rooms = Scenes.All<SiegeHistoryPathWidget>().ToList();
        Assert.NotEmpty(rooms);
        // Exactly one of the two marks may be active in each room, so the list of active names
        // must have a single entry.
        Assert.All(rooms, room => Assert.Equal([mark], room.Object.Children.Where(child => child is { Active: true, Name: "Success" or "Failure" }).Select(child => child.Name)));
    }

    [Fact]
    public void Watching_a_past_siege_plays_the_battle_that_was_fought()
    {
        Watch();
        Until(() => CombatGameManager.Instance is { HasSim: true });
        Assert.True(CombatGameManager.Instance!.Sim.IsReplayPlayback);
        // The history has the latest siege at its end while the cells start with it, so this is
        // the siege that Watch picks.
        string owner = User.GetDisplayName(Sieges.SiegeAttackHistory![^1].BattlePayload!.OpponentInfo!.Nickname)!;
        Until(() => Find<SiegeIntroScreenController>() != null && Shows(owner));

        // Leaving the replay must lead back to the history and not to the bare hub.
        CombatGameManager.Instance.Cleanup(changeMode: true);
        UntilFront<SiegeMainTabsController>();
        Until(() => Find<SiegeHistoryCellController>() != null);
    }

    /// <summary>
    /// Each case spoils one member: a missing part, an unknown hero, far too many heroes, an
    /// unknown room, a type that is no command and a text in place of a number.
    /// </summary>
    [Theory]
    [InlineData("$.input.config", "null")]
    [InlineData("$.input.playerInput.mercenaries[0].g_id", "\"nobody\"")]
    [InlineData("$.input.playerInput.mercenaries", "[1000 HEROES]")]
    [InlineData("$.input.siege.rooms[1].roomId", "\"moon\"")]
    [InlineData("$.serializedCommands", "[{\"type_name\":\"System.Diagnostics.Process\"}]")]
    [InlineData("$.simResult.totalTicks", "\"NaN\"")]
    public void A_replay_that_somebody_has_spoilt_ends_with_a_message(string member, string value)
    {
        using var route = Spoil(member, value);
        Watch();
        Until(() => Shows("This replay is damaged"));
        Tap(Find<AlertController>()!.GetInChildren<ButtonBaseController>()!);
        Until(() => Find<AlertController>() == null && Find<SiegeHistoryCellController>() != null);
        // The damage must be logged once and not again by each step that follows.
        Assert.Single(Errors);
    }

    [Fact]
    public void A_replay_that_somebody_has_paused_for_ever_goes_on()
    {
        // The doubled braces mark the inserted values, so the single ones stay plain JSON. The
        // pause starts at tick 9 and would last for the largest int; passing tick 30 proves that
        // the playback does not wait it out.
        using var route = Spoil("$.serializedCommands", $$"""[{"type_name":"{{typeof(SimCommand_PauseSim)}}","tick":9,"duration":{{int.MaxValue}}}]""");
        Watch();
        Until(() => CombatGameManager.Instance is { HasSim: true, Sim.TotalTicks: > 30 });
    }

    [Fact]
    public void New_defences_are_reported_once()
    {
        var reports = new List<int>();
        Report();
        var defenses = GetDefenses();
        Open<SiegeLoginReportController>(Const.SIEGE_REPORT_SCREEN_PREFAB, UILayer.POPUP, report => report.Init(defenses, null));
        Assert.Equal($"Your castle had {defenses.Count} visits", Text("AttackText"));
        Tap("ID_SIEGE_REPORT_SEE");
        Until(() => Scenes.All<SiegeHistoryCellController>().Count() == defenses.Count);

        Report();
        Pass(TimeSpan.FromHours(21));
        Report();
        // Three visits at first, none when asked again at once, and one new one after 21 hours.
        // The callback also comes with an empty list, which is where the 0 is from.
        Assert.Equal([3, 0, 1], reports);

        // Waits for the answer each time, so that the counts are added in the order of the calls.
        void Report()
        {
            SiegeLoginReportController.CheckDefensesWhileAway(battles => reports.Add(battles.Count));
            UntilIdle();
        }
    }

    /// <summary>The server plays their sieges when it is asked, and the player may have closed all else before it answers.</summary>
    [Fact]
    public void The_login_reports_who_came_meanwhile()
    {
        var arrival = new TaskCompletionSource();
        // Holds back the answer about the defences until all login windows are closed.
        Server.Faults.Next("/siege/get-defense-history", FaultStage.Answer, Fault.DelayUntil(arrival.Task));
        HubMode.ShowHubMode(new() { IsLogin = true }, Find<HubMode>());
        // The news come last.
        for (bool isLast = false; !isLast;)
        {
            // A window that is already closing is passed over, or it would be sent back twice and
            // the count of windows would go wrong.
            Until(() => Front is { IsClosing: false } and not HubUIController);
            isLast = Front is NewsPopupController;
            Front!.OnBackButton();
        }
        // Gives the hub time with nothing open, so the report has to appear on its own when the
        // answer arrives.
        Frame(60);
        arrival.SetResult();
        UntilFront<SiegeLoginReportController>();
        Assert.Equal("Your castle had 3 visits", Text("AttackText"));
    }

    /// <summary>Asks for the replay of the latest siege.</summary>
    private void Watch()
    {
        Open<SiegeMainTabsController>(Const.SIEGE_SCREEN_PREFAB, UILayer.POPUP, home => home.GoTo("History"));
        Until(() => Find<SiegeHistoryCellController>() != null);
        Scenes.All<SiegeHistoryCellController>().First().OnClickReplay();
    }

    /// <summary>From now on the server hands out a replay in which one member was changed.</summary>
    private IDisposable Spoil(string member, string value)
    {
        // Starts from a real replay, so that only the chosen member is wrong.
        var replay = Await(Get<SiegeService>().GetSiegeReplay(GetDefenses()[0].BattleId))!;
        // The hero is copied as text before anything is replaced, since the member to be changed
        // may be the list that holds it. Only the value with "1000 HEROES" uses it, as a thousand
        // joined copies.
        string hero = replay.SelectToken("$.input.playerInput.mercenaries[0]")!.ToString();
        replay.SelectToken(member)!.Replace(JToken.Parse(value.Replace("1000 HEROES", string.Join(',', Enumerable.Repeat(hero, 1000)))));
        // The route gives out this replay whichever battle is asked for, and does so until the
        // caller disposes the result.
        return Server.Routes.Replace("/siege/getSiegeReplay", (PlayerCall _) => replay);
    }

    private List<Battle<SiegeBattlePayload>> GetDefenses() => Call<List<Battle<SiegeBattlePayload>>>(Sieges.GetSiegeDefenseHistory);
}
