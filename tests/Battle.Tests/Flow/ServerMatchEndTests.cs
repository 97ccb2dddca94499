/*
 * Checks how battles end when the server's answers are late, lost or refusals, and what follows a
 * loss on a level that restarts. Lose forfeits a running battle, after which the tests watch
 * Result, the alerts, the loading view, the collected Errors and the current mode. Faults act on
 * the way between client and server, while a replaced route changes what the server itself does
 * with a request. Either has to be in place before the request that it is meant to hit, and
 * ForgetStars has to run before the level is started.
 */
using Brask.Client;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Battle;

/// <summary>How a battle ends when the server is slow or refuses, and on levels that restart after a loss.</summary>
public sealed class ServerMatchEndTests : ServerBattleTest
{
    private const string RESTARTING_LEVEL = "campaign_normal_ch0_1";

    /// <summary>
    /// Single demands exactly one loading layer; its Find gives null while the server view is not
    /// up.
    /// </summary>
    private static bool ShowsServerLoadingView => Scenes.All<LoadingLayerController>().Single().Find(LoadingViewType.SERVER) != null;

    private static ClientManager Connection => ClientManager.Instance!;

    /// <summary>
    /// The hub counts as reached when the change of mode is over, not as soon as its data is set.
    /// </summary>
    private static bool HasLeft => GameModeManager.Instance is { CurrentModeData: HubMode.HubModeConfig, IsSwitching: false };

    [Fact]
    public void A_server_that_is_slower_than_the_ending_is_waited_for_behind_the_loading_view()
    {
        var release = new TaskCompletionSource();
        // The fault sits at the answer, so the server has already handled the request while the
        // client waits for release to be completed.
        Server.Faults.Next("/battle/complete", FaultStage.Answer, Fault.DelayUntil(release.Task));
        Lose(FIRST_LEVEL);
        // Straight after the battle's end the view is still absent; it comes up later, while the
        // answer is still held back.
        Assert.False(ShowsServerLoadingView);

        Until(() => ShowsServerLoadingView);
        Assert.Null(Result);
        release.SetResult();
        Until(() => Result != null && !ShowsServerLoadingView);
    }

    [Fact]
    public void A_refused_result_returns_to_the_hub()
    {
        using var refusal = Server.Routes.Replace("/battle/complete", Refuse);
        Lose(FIRST_LEVEL);

        Until(() => HasLeft);
        Assert.Contains(Errors, error => error.StartsWith("Error completing battle! e="));
        // Besides the missing result, the back button has to work again, or the player would be
        // stuck in the hub.
        Assert.Equal((null, true), (Result, WindowsManager.Instance!.BackButtonEnabled));
    }

    [Fact]
    public void A_result_that_a_full_disk_could_not_take_is_sent_again_when_the_player_has_made_room()
    {
        // The refusal lasts for this block alone, so the Continue tapped after it meets the
        // ordinary route again.
        using (Server.Routes.Replace("/battle/complete", void (PlayerCall _) => throw new Refusal("ID_ERROR_DISK_FULL", 500)))
        {
            Lose(FIRST_LEVEL);
            Until(() => Scenes.All<AlertController>().Count == 1);
            Frame(120);
            Tap("Continue");
            // One error comes from the attempt at the battle's end and the second from the tap,
            // which proves that the tap sent the result again.
            Until(() => Errors.Count(error => error.Contains("DISK_FULL")) == 2);
        }
        Frame(120);
        Tap("Continue");

        Until(() => Result != null);
    }

    [Fact]
    public void A_battle_goes_on_without_its_server_and_its_result_is_counted_once_when_the_line_is_back()
    {
        Enter(() => CombatGameManager.LoadBattleLevel(Gamedata.ChapterLevels.FindByPK(FIRST_LEVEL)));
        // The server hears all requests, but its answers get lost.
        int completed = 0;
        // The condition counts as it tests: the first completion raises completed to 1, which is
        // above 0, so its answer is cut. Other paths and stages fail before the increment and get
        // no fault.
        Server.Faults.Rule = (path, stage) => path == "/battle/complete" && stage == FaultStage.Answer && ++completed > 0 ? Fault.Cut : null;
        // New sockets are refused before the open ones are cut, so that no reconnection can slip
        // in between.
        Server.Faults.RefuseSockets = true;
        Server.Faults.CutSockets();
        for (int failures = 0; failures < 8; failures++)
        {
            // Each round waits for a socket that is neither open nor connecting, then sends a
            // heartbeat and plays until a new attempt begins. The battle thus runs on through
            // eight failed connections.
            Until(() => Connection.Client!.Socket is { IsOpen: false, IsConnecting: false });
            Connection.HeartbeatCall(null);
            Play(() => Connection.Client!.Socket!.IsConnecting);
        }
        PlayToTheEnd();
        Until(() => Scenes.All<AlertController>().Count == 1);
        // The completion was sent three times before the alert came up, and none of the answers
        // arrived.
        Assert.Equal((3, null), (completed, Result));
        Assert.True(Shows("Quit game"));

        Server.Faults.Rule = null;
        Server.Faults.RefuseSockets = false;
        Tap("Try again");
        UntilAfterStory(() => Result != null && ServiceLocator.Require<MessagingManager>().IsReady);
        Assert.Equal(Sim.MatchResult, Result!.MatchResult);
        Assert.NotEmpty(Errors);
    }

    [Fact]
    public void A_battle_outlives_a_long_look_at_another_window_and_pays_once_for_a_revive_whose_answer_was_lost()
    {
        Enter(() => CombatGameManager.LoadBattleLevel(Gamedata.ChapterLevels.FindByPK(FIRST_LEVEL)));
        Host.Minimized = true;
        Frame(seconds: 600);
        Host.Minimized = false;
        Frame(10);
        Assert.NotNull(Connection.UserManager.User);

        Task Revive() => ServiceLocator.Require<BattleManager>().Revive(CombatModeTypes.CAMPAIGN, Battle.GameConfig.BattleId!, "");
        int gems = Connection.UserManager.UserStat!.PremiumCurrency;
        // Queues one cut answer for each attempt that the client may make, so the call runs out of
        // attempts and its task faults.
        for (int attempt = 0; attempt < Client.Client.MAX_ATTEMPTS; attempt++)
            Server.Faults.Next("/battle/Revive", FaultStage.Answer, Fault.Cut);
        var lost = Revive();
        Until(() => lost.IsFaulted);
        var repeated = Revive();
        Until(() => repeated.IsCompletedSuccessfully);
        // Read from the server's own record. Two calls for the same battle may cost one revive:
        // from 50 gems, 40 have to be left and not 30.
        Assert.Equal(gems - 10, Server.Run(call => call.GetPlayer(Connection.UserManager.User!.Id!).Stat.PremiumCurrency));
        Assert.NotEmpty(Errors);
    }

    [Fact]
    public void A_lost_level_without_a_star_starts_again_in_place_of_its_results()
    {
        ForgetStars();
        Lose(RESTARTING_LEVEL);
        HearStory();

        Until(() => CombatGameManager.Instance is { GameState: CombatGameManager.GameStates.RUNNING });
        var restarted = CombatGameManager.Instance!.GameConfig;
        Assert.Equal(RESTARTING_LEVEL, restarted.LevelDataID);
        // Battle still refers to the lost fight, so a different id shows that a new one has been
        // started.
        Assert.NotEqual(Battle.GameConfig.BattleId, restarted.BattleId);
        Assert.Null(Result);
    }

    [Fact]
    public void A_refused_restart_returns_to_the_hub()
    {
        ForgetStars();
        Lose(RESTARTING_LEVEL);
        // Replaced after Lose, which has to start a battle of its own first; the refusal then
        // meets the restart.
        using var refusal = Server.Routes.Replace("/battle/start", Refuse);
        // The story has left the battle for the mode to which tests return otherwise.
        Battle.GameConfig.ReturnMode = GameModeManager.GameModeType.ProtoMode;
        HearStory();

        Until(() => HasLeft);
        Assert.Null(Result);
        Assert.NotEmpty(Errors);
        Assert.All(Errors, error => Assert.Contains("ID_ERROR_NOT_ALLOWED", error));
    }

    [Fact]
    public void A_lost_level_with_a_star_shows_its_results()
    {
        // ForgetStars is not called here, so the record keeps its star and the loss leads to the
        // results.
        Lose(RESTARTING_LEVEL);

        Until(() => Result != null);
        Assert.Equal(Simulation.SimSystem.ResultTypes.LOSS, Result!.MatchResult);
    }

    private static void Refuse(PlayerCall call) => throw Refusal.NotAllowed();

    // On the server: the client gets the level's record with the answer to the start.
    private void ForgetStars() => Server.Run(call =>
    {
        // Run hands over the server's call, through which the stored player is reached instead of
        // the client's copy.
        var player = call.GetPlayer(Connection.UserManager.User!.Id!);
        var record = new CampaignProgress(player).Find(call.Tables.ChapterLevels.FindByPK(RESTARTING_LEVEL)!)!;
        // Keeps the keys and sets their values to false, so the record still lists its stars but
        // none is earned.
        return record.Stars = record.Stars.ToDictionary(star => star.Key, _ => false);
    });

    private void Lose(string levelId)
    {
        Enter(() => CombatGameManager.LoadBattleLevel(Gamedata.ChapterLevels.FindByPK(levelId)));
        // Forfeits from tick 31 on, when the battle is surely under way and not still loading.
        Play(() => Battle.GameState == CombatGameManager.GameStates.RUNNING && Sim.TotalTicks > 30);
        Battle.ForfeitMatch();
        PlayToTheEnd();
    }
}
