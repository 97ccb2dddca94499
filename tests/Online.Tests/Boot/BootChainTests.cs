/*
 * Boots the client against a running game server and acts as the player would, by taps and keys,
 * until the hub or the first battle is reached. The constructor prepares a guest who has finished
 * the tutorial and given consent, so a test that just loads the boot scene arrives in the hub.
 * Tests about beginners start a server of their own and point ContentNetworkURI at it before
 * loading the scene. A fatal error followed by Continue restarts the game within the same test.
 * Entries into the hub are counted from the start of the test, and UntilHubEntered expects the
 * total so far.
 */
using System.IO.Compression;
using System.Text;
using Brask.Client;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Pellam.ExecutorSystem;
using Brask.Pellam.Services;
using Brask.Pellam.UI;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Tests.Boot;

/// <summary>The whole boot, from its first scene, on the real server.</summary>
public sealed class BootChainTests : UITest
{
    private const string Continue = "Continue";
    private const string Content = "/content/zorv_dlc_prod/100000/android/";

    private readonly GameServer server;
    /// <summary>
    /// Counts over the whole test and is not reset by a restart, so the second arrival is awaited
    /// as 2.
    /// </summary>
    private int hubEntries;

    public BootChainTests()
        : base(ScreenBoot.CreateBootObject)
    {
        FrameClock.Install();
        // Server and client read the same clock, so that their times agree.
        server = GameServer.Start(new() { NewPlayers = PlayerPreset.AfterTutorial, Clock = EasyTimer.Time });
        ClientManager.ContentNetworkURI = server.Address;
        // Consent and method are set beforehand, which keeps both windows from stopping the boot.
        Prefs.SetInt(LoginConsentController.CONSENT_COMPLETE, 1);
        Prefs.SetText(LoginMethodController.METHOD_KEY, LoginMethodController.GUEST);
        GameEventsManager.Instance.RegisterListener(GameEventsConstants.ON_GAME_MODE_READY, mode => hubEntries += mode is GameModeType.HubMode ? 1 : 0);
    }

    public override void Dispose()
    {
        // Disposes the base first and the server after it, even if the base throws, so the client
        // does not lose its server while it is being taken down.
        using (server)
            base.Dispose();
    }

    [Fact]
    public void A_new_installation_asks_for_consent_and_method_and_a_restart_asks_nothing()
    {
        // Removes the consent and method that the constructor has set, as on a new installation.
        Prefs.DeleteAll();
        Scenes.Load(VimoBoot.SCENE);
        LeaveAndReturn<LoginConsentController>();
        TapIn<LoginConsentController>("ConsentCheckbox");
        Tap("ContinueButton");
        LeaveAndReturn<LoginMethodController>();
        TapIn<LoginMethodController>("Guest");
        Until(() => Find<DLCLoadingScreenController>() != null);
        UntilHubEntered(1);
        Assert.Empty(Errors);

        // Requests that the restart cancels are logged too.
        Until(() => !IsWaiting);
        // Held to show below that the restart builds new managers instead of reusing the old ones.
        var heroes = ServiceLocator.Require<MercenaryManager>();
        ClientErrorManager.HandleFatalError("ID_ERROR_CONNECTION_FAILED");
        TapIn<AlertController>(Continue);
        // Goes straight on to the hub: had the restart asked for consent or method again, nobody
        // would answer and this would time out.
        UntilHubEntered(2);
        Assert.NotSame(heroes, ServiceLocator.Require<MercenaryManager>());
        // The fatal error itself is the only entry.
        Assert.Single(Errors);
    }

    [Fact]
    public void A_new_player_sees_the_book_and_the_prologue_and_is_led_into_the_first_battle()
    {
        using var newcomers = GameServer.Start(new() { NewPlayers = PlayerPreset.New, Clock = EasyTimer.Time });
        // Replaces the constructor's address, and has to do so before the scene is loaded.
        ClientManager.ContentNetworkURI = newcomers.Address;
        Scenes.Load(VimoBoot.SCENE);
        Until(() => Find<ExecutorPlayableDirector>() != null);
        Until(() => Find<FtuePlayAnimationController>() != null);
        Frame(60);
        // The way out can be pressed only after a tap has shown it.
        for (int taps = 0; taps < 2; taps++)
        {
            // Checked before both taps, since the first may only show the way out and must not end
            // the animation.
            Assert.NotNull(Find<FtuePlayAnimationController>());
            InputFeed.Click(ScreenState.CenterOf(Scenes.Find("Skip")!));
            Frame(5);
        }
        Until(() => Shows("Somebody is at the door!"));
        while (Find<CombatGameManager>() == null)
        {
            // There may be no talk in a given frame, so the skip is tried again in each one until
            // the battle exists.
            Find<DialogController>()?.OnClickSkip();
            Frame();
        }
        // No entry into the hub is counted: the way leads directly from the prologue into the
        // battle.
        Assert.Equal(("fte_start, step 3", 0), (FtueManager.GetCurrentStepId(), hubEntries));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_begins_a_new_game_by_mistake_can_sign_in_as_somebody_else(bool isInBattle)
    {
        using var newcomers = GameServer.Start(new() { NewPlayers = PlayerPreset.New, Clock = EasyTimer.Time });
        ClientManager.ContentNetworkURI = newcomers.Address;
        Scenes.Load(VimoBoot.SCENE);
        UntilThere();
        string? player = ServiceLocator.Require<IUserProvider>().User!.Id;
        // The condition acts as well as asks. Escape is pressed only while no alert is open,
        // because the same key would close the one being waited for.
        Until(() =>
        {
            // A talk that is just closing still takes the key.
            if (Find<AlertController>() == null)
                PressKey(Key.Escape);
            return Shows("Switch player");
        });
        Frame(60);
        Tap("Switch player");

        TapIn<LoginMethodController>("Guest");
        UntilThere();
        // A guest who signs in again is the same player. The scale of 1 shows that the new game
        // does not inherit a halted or slowed clock.
        Assert.Equal((player, 1), (ServiceLocator.Require<IUserProvider>().User!.Id, Clock.Scale));
        Assert.Empty(Errors);

        // Used before and after the switch, so the game has to begin anew with its animation. In
        // the battle case it then skips whatever plays or talks until the fight is running.
        void UntilThere()
        {
            Until(() => Find<FtuePlayAnimationController>() != null);
            Frame(60);
            if (!isInBattle)
                return;
            Until(() =>
            {
                Find<FtuePlayAnimationController>()?.SkipAnimation();
                Find<DialogController>()?.OnClickSkip();
                return CombatGameManager.Instance is { GameState: CombatGameManager.GameStates.RUNNING };
            });
        }
    }

    [Fact]
    public void On_a_slow_connection_the_first_battle_waits_for_its_screens()
    {
        using var newcomers = GameServer.Start(new() { NewPlayers = PlayerPreset.New, Clock = EasyTimer.Time });
        var arrival = new TaskCompletionSource();
        // Holds back just the bundle with the screens; other downloads go through.
        newcomers.Faults.Rule = (path, _) => path == Content + "Bundles/ui_bundle.zip" ? Fault.DelayUntil(arrival.Task) : null;
        ClientManager.ContentNetworkURI = newcomers.Address;
        Scenes.Load(VimoBoot.SCENE);
        Until(() =>
        {
            Find<FtuePlayAnimationController>()?.SkipAnimation();
            return Find<DLCLoadingScreenController>() != null;
        });
        Frame(60);
        // The animation has been skipped and a second's worth of frames has gone by, but the
        // battle must not exist before its screens do.
        Assert.Null(CombatGameManager.Instance);

        arrival.SetResult();
        Until(() =>
        {
            Find<DialogController>()?.OnClickSkip();
            return Find<CombatHudController>() != null;
        });
        Assert.Empty(Errors);
    }

    [Fact]
    public void After_an_update_a_player_in_the_tutorial_gets_the_new_screens()
    {
        string old = Path.Combine(Device.Current.DataFolder, "DLC/Bundles/ui_bundle.zip");
        Directory.CreateDirectory(Path.GetDirectoryName(old)!);
        // The archive is completed only when it is disposed, so this has to end before the boot
        // reads the file.
        using (var archive = new ZipArchive(File.Create(old), ZipArchiveMode.Create))
            archive.CreateEntry("old.txt");
        // A version file without any content makes the prepared bundle count as present but
        // outdated.
        File.WriteAllText(old.Replace(".zip", "_version.json"), "{}");
        VimoBoot.StepEnded += PutBackIntoTutorial;
        try
        {
            Scenes.Load(VimoBoot.SCENE);
            // The prepared bundle holds nothing but old.txt, so the hub's screens can only come
            // from a newly fetched one.
            Until(() => Find<HubUIController>() != null);
        }
        finally
        {
            // The event is static, so a handler left behind would also run in later boots.
            VimoBoot.StepEnded -= PutBackIntoTutorial;
        }
        Assert.Empty(Errors);

        static void PutBackIntoTutorial(Type step)
        {
            // Waits for this step of the boot, then leaves fte_start as the only completed part of
            // the tutorial.
            if (step != typeof(IOnlineServices))
                return;
            SettingsManager.Instance!.Clear();
            SettingsManager.Instance.AddToCompletedIds("fte_start");
        }
    }

    [Fact]
    public void A_fatal_error_during_a_story_does_not_start_the_battle_that_follows_it()
    {
        int refusals = 0;
        VimoBoot.StepEnded += KeepName;
        try
        {
            Scenes.Load(VimoBoot.SCENE);
            UntilHubEntered(1);
        }
        finally
        {
            VimoBoot.StepEnded -= KeepName;
        }
        // Only a level with an opening talk has the gap between story and battle in which the
        // error is to strike.
        var level = ServiceLocator.Require<IGamedataProvider>().Gamedata!.ChapterLevels.Items.First(level => level.IntroDialogue != "");
        CombatGameManager.LoadBattleLevel(level, OnErrorLoadingLevel: () => refusals++);
        Until(() => Find<DialogController>() != null);

        ClientErrorManager.HandleFatalError("ID_ERROR_CONNECTION_FAILED");
        TapIn<AlertController>(Continue);
        UntilHubEntered(2);

        // The abandoned battle reports its failure exactly once, and the restarted game stays in
        // the hub. Instance is that of GameModeManager, through the static using.
        Assert.Equal((1, GameModeType.HubMode), (refusals, Instance!.CurrentModeType));
        Assert.Null(Find<DialogController>());
        Assert.Single(Errors);

        // Nobody asks for it in the hub, with a talk of its own.
        static void KeepName(Type step)
        {
            if (step == typeof(IOnlineServices))
                SettingsManager.Instance!.CompleteFteId("fte_hub_03");
        }
    }

    [Fact]
    public void The_developer_launcher_starts_the_game_on_the_chosen_server()
    {
        // Nothing is expected to answer here, so the hub can only be reached through the server
        // chosen in the menu.
        ClientManager.ContentNetworkURI = "http://127.0.0.1:1";
        Prefs.SetText("local_host_pref", server.Address);
        SelectorMenu.Open();
        Frame();
        var menu = Find<SelectorMenu>()!;
        // The entry is pressed only after the menu has heard from the local server.
        Until(() => menu.HasAnswered(SelectorMenu.SelectedServer.LOCAL));
        PressInMenu("<size=30>DEV_1</size>");
        PressInMenu(Scenes.All<Label>().Single(label => label.Text.Contains("LOCAL")).Text, "SARVIK");
        ClientManager.ResetLocalAddress();
        UntilHubEntered(1);
        Assert.Equal(server.Address, ClientManager.GetURI());
        Assert.Equal((int)SelectorMenu.SelectedServer.LOCAL, Prefs.GetInt("server_pref"));
    }

    [Fact]
    public void The_address_is_looked_up_again_before_each_retry()
    {
        _ = Errors;
        // The added path makes the first lookup fail. The address is corrected while the alert is
        // open, so Continue succeeds only if it is read afresh.
        ClientManager.ContentNetworkURI = server.Address + "/content";
        Scenes.Load(VimoBoot.SCENE);
        Until(() => Find<AlertController>() != null);
        ClientManager.ContentNetworkURI = server.Address;
        Tap(Continue);
        UntilHubEntered(1);
    }

    [Fact]
    public void Whatever_addresses_a_server_announces_the_game_asks_only_the_one_that_was_typed()
    {
        // The server announces a public address other than the one it can be reached at here.
        // Using it would leave an error or keep the messaging from getting ready.
        using var behindProxy = GameServer.Start(new() { NewPlayers = PlayerPreset.AfterTutorial, Clock = EasyTimer.Time, PublicAddress = "https://sarvik.example" });
        ClientManager.ContentNetworkURI = behindProxy.Address;
        Scenes.Load(VimoBoot.SCENE);
        UntilHubEntered(1);
        Until(() => ServiceLocator.Require<MessagingManager>().IsReady);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_start_that_waits_for_the_server_says_so_until_it_answers()
    {
        Scenes.Load(VimoBoot.SCENE);
        UntilHubEntered(1);
        server.Faults.RefuseSockets = true;
        ClientErrorManager.HandleFatalError("ID_ERROR_CONNECTION_FAILED");
        TapIn<AlertController>(Continue);
        Until(() => ClientManager.Instance!.State == ConnectionState.CONNECTING);
        // The way out is not offered at once but only when the wait drags on.
        Assert.False(Shows("Quit game"));
        Until(() => Shows("Quit game"));

        server.Faults.RefuseSockets = false;
        UntilHubEntered(2);
        Assert.False(Shows("Quit game"));
        Assert.NotEmpty(Errors);
    }

    [Fact]
    public void A_failed_set_up_keeps_the_empty_player_out_of_the_hub()
    {
        _ = Errors;
        // The refusal lasts until the fatal error is active. The real route is back before
        // Continue is tapped, so the second try can succeed.
        using (server.Routes.Replace("/user/set-up-client", void (ServerCall _) => throw Refusal.NotAllowed()))
        {
            Scenes.Load(VimoBoot.SCENE);
            Until(() => ClientErrorManager.FatalErrorActive);
        }
        Frame(60);
        // After 60 more frames there is still one alert, so the failed boot neither went on nor
        // piled up a second message.
        Assert.Single(Scenes.All<AlertController>());
        Tap(Continue);
        UntilHubEntered(1);
    }

    [Fact]
    public void A_restart_during_the_download_leaves_one_run_and_no_download_screen()
    {
        _ = Errors;
        bool asked = false;
        // The assignment runs only when the path matches and yields true, so asked is set by the
        // very request that gets no answer.
        server.Faults.Rule = (path, _) => path == Content + "Bundles/ui_bundle.zip" && (asked = true) ? Fault.Swallow : null;
        Scenes.Load(VimoBoot.SCENE);
        Until(() => asked);
        // Without this the restarted game would wait for the same bundle in vain.
        server.Faults.Rule = null;
        ClientErrorManager.HandleFatalError("ID_ERROR_CONNECTION_FAILED");
        TapIn<AlertController>(Continue);
        // The count must also stay at 1, which fails if the abandoned run arrives in the hub as
        // well.
        UntilHubEntered(1);
        Assert.Null(Find<DLCLoadingScreenController>());
    }

    [Fact]
    public void Later_requests_fetch_what_is_missing_behind_the_download_screen_or_a_video()
    {
        Scenes.Load(VimoBoot.SCENE);
        UntilHubEntered(1);
        var service = ServiceLocator.Require<IGameDLCService>();
        string sidecar = Path.Combine(Device.Current.DataFolder, "DLC/Bundles/ui_bundle_version.json");
        int completions = 0;

        // Without its version file the bundle counts as missing and is fetched again; the file's
        // return proves the download.
        File.Delete(sidecar);
        App.Run(service.RequestDLC(null, null, downloadCheck: false, inBackground: true));
        service.BlockAndShowDLCProgress(() => completions++);
        Until(() => Find<DLCLoadingScreenController>() != null);
        Until(() => completions == 1);
        Assert.True(File.Exists(sidecar));

        File.Delete(sidecar);
        // Only a success is counted, so a failed request would leave completions at 1 and the wait
        // below would not end.
        service.RequestDLCWithVideo(Path.Combine(Assets.FindContentFolder()!, "video/Brask.mp4"), null, null, succeeded => completions += succeeded ? 1 : 0);
        Until(() => completions == 2);
        Frame(60);
        Assert.Equal((true, null, null), (File.Exists(sidecar), Find<DLCLoadingScreenController>(), Find<DLCProgress>()));
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_servers_splash_covers_the_sign_in_and_is_fetched_only_once()
    {
        int fetches = 0;
        string image = server.Address + "/content/scenes/hub-soft.png";
        server.Faults.Rule = (path, stage) =>
        {
            // A request passes through several stages, and counting one of them keeps a single
            // fetch from counting more than once. The path is the tail of the full image address,
            // hence EndsWith.
            if (image.EndsWith(path) && stage == FaultStage.Request)
                fetches++;
            return null;
        };
        using var splash = server.Routes.Replace("/user/splash", (ServerCall _) => image);
        Scenes.Load(VimoBoot.SCENE);
        Until(() => Find<LoadingScreenController>() != null);
        UntilHubEntered(1);
        // The second sign-in has to show the splash too, but from what was kept, so fetches stays
        // at 1.
        ClientManager.Instance!.SwitchAccount();
        Until(() => Find<LoadingScreenController>() != null);
        UntilHubEntered(2);
        Assert.Equal((1, null), (fetches, Find<LoadingScreenController>()));
    }

    [Fact]
    public void A_phone_asks_for_the_permission_and_waits_for_its_expansion_file()
    {
        var phone = new Phone();
        PretendedAppStore.Current = phone;
        Scenes.Load(VimoBoot.SCENE);
        Tap(Continue);
        Tap(Continue);
        Assert.True(BootScript.DeniedGoogleTwice());
        // Stands for a player who allows it in the settings after two refusals.
        phone.Grants = true;
        Tap("ID_BOOT_OPEN_SETTINGS");
        Tap(Continue);
        Tap(Continue);
        Frame(60);
        // The permission alone is not enough: the file is being fetched and the boot has not
        // begun.
        Assert.Equal((true, null), (phone.IsFetching, Find<VimoBoot>()));
        phone.MainFile = "main.obb";
        UntilHubEntered(1);
    }

    /// <summary>
    /// Checks that Escape asks before leaving and that a second Escape returns to the window. The
    /// window must have finished its intro before the key is pressed, and no raw text id may be
    /// visible in the question.
    /// </summary>
    private void LeaveAndReturn<TWindow>() where TWindow : WindowController
    {
        Until(() => Find<TWindow>()?.IsIntroComplete == true);
        PressKey(Key.Escape);
        Until(() => Shows("Leave the valley?"));
        Assert.False(Shows("ID_"));
        Frame(60);
        PressKey(Key.Escape);
        Until(() => Find<AlertController>() == null);
    }

    /// <summary>
    /// Waits for the window and then 60 frames more before tapping, and names the window's type if
    /// it does not come.
    /// </summary>
    private void TapIn<TWindow>(string name) where TWindow : WindowController
    {
        Until(() => Find<TWindow>() != null, typeof(TWindow).Name);
        Frame(60);
        Tap(name);
    }

    /// <summary>
    /// Takes the total number of entries, not the number since the last call. The count is compared
    /// again after 90 more frames, so that a surplus entry shortly after the first is noticed.
    /// </summary>
    private void UntilHubEntered(int times)
    {
        Until(() => hubEntries == times);
        UntilLoaded();
        Frame(90);
        Assert.Equal((times, false), (hubEntries, WindowsManager.Instance!.IsFading));
    }

    private sealed class Phone : PretendedAppStore
    {
        public bool Grants { get; set; }

        public string? MainFile { get; set; }

        public bool IsFetching { get; private set; }

        public override bool NeedsPermission => true;

        /// <summary>
        /// Null, meaning not there yet, until a test sets MainFile; the folder plays no part.
        /// </summary>
        public override string? FindMainExpansionFile(string folder) => MainFile;

        public override void FetchExpansionFiles() => IsFetching = true;

        /// <summary>
        /// Answers within the call itself, with whatever Grants holds at that moment.
        /// </summary>
        public override void RequestStoragePermission() => PermissionResult.Raise(Grants);
    }
}
