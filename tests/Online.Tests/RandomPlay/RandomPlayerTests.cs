using System.Globalization;
using Brask.Client;
using Brask.Pellam.UI;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Tests.RandomPlay;

/// <summary>
/// Plays the whole game at random, from its first start on, while the connection fails now and then and the clock jumps.
/// For a longer run set SARVIK_RANDOM_GAMES to the first and last seed, such as 100-199, and SARVIK_RANDOM_INPUTS.
/// </summary>
public sealed partial class RandomPlayerTests : UITest
{
    private const float FRAME_SECONDS = 0.04f;

    /// <summary>In game time. It covers all attempts of a request that is never answered.</summary>
    private const double MAX_LOADING_SECONDS = 400;
    private const int MAX_STEPS_TO_HUB = 150;
    private const int MAX_INPUTS_PER_LESSON = 1000;
    private const int INPUTS_AFTER_JUMP = 200;

    private static readonly int inputs = int.Parse(Environment.GetEnvironmentVariable("SARVIK_RANDOM_INPUTS") ?? "200", CultureInfo.InvariantCulture);

    private static readonly string[] alwaysExpected =
    [
        "QUITTING APP", "You already clicked", "ID_ERROR_ABORTED",
        // The screen itself tells the player.
        "\"silent\":true",
        // They follow an error that is checked itself.
        "Error getting ", "Error claiming ", "Error updating ", "Error saving ", "Error completing ", "Error level up ", "Error raiding ", "Error buying ", "Something went wrong updating the user parties",
    ];

    /// <summary>What was under way when the clock jumped has timed out, or was for the day before.</summary>
    private static readonly string[] expectedAfterJump =
    [
        "Timed Out!", "ERROR GETTING SERVER VERSION", "Error parsing server", "ID_ERROR_CANNOT_CONNECT", "ID_ERROR_INVALID_SESSION", "ID_ERROR_ACHIEVEMENT_NOT_COMPLETED", "ID_ERROR_EVENT_OVER", "ID_ERROR_LEVEL_NOT_OPEN", "ID_ERROR_SEASON_NOT_RUNNING", "ID_ERROR_DAY_NOT_MISSED",
        // The ranking of a season that ended weeks ago.
        "ID_ERROR_NOT_FOUND",
        // Keys and torches that were being bought have come by themselves.
        "_ENERGY_IS_FULL",
    ];

    private static readonly string[] expectedInTrouble =
    [
        "Middleware: Response received (ERROR)", "FATAL ERROR: ", "Timed Out!", "Request Finished with Error!", "An error occurred while sending the request", "ERROR GETTING SERVER VERSION", "Zorv Error: ", "ID_ERROR_NOT_ALLOWED",
        "Getting Bundles from InAppPurchaseManager returned a null list", "Errors while Restoring Products",
        // The answer to joining a room got lost, and the room's messages come all the same.
        "Got message of unknown chatType",
        // The chat was told twice who is there, and only the second answer arrived.
        "ID_CHAT_NOT_CONNECTED",
    ];

    private Random random = null!;
    private RandomHand hand = null!;
    private GameServer server = null!;
    private Trouble trouble = null!;
    private string game = "";
    private string happened = "";
    private int? lastJump;
    private string lesson = "";
    private int lessonStart;

    public RandomPlayerTests()
        : base(ScreenBoot.CreateBootObject) => FrameClock.Install();

    public static IEnumerable<object[]> Games
    {
        get
        {
            string[] seeds = (Environment.GetEnvironmentVariable("SARVIK_RANDOM_GAMES") ?? "1-3").Split('-');
            for (int seed = int.Parse(seeds[0], CultureInfo.InvariantCulture); seed <= int.Parse(seeds[^1], CultureInfo.InvariantCulture); seed++)
                yield return [seed, (PlayerPreset)(seed % 3)];
        }
    }

    public override void Dispose()
    {
        using (server)
            base.Dispose();
    }

    [Theory]
    [MemberData(nameof(Games))]
    public void Whatever_the_player_presses_the_game_goes_on_without_errors_and_leads_back_to_the_hub(int seed, PlayerPreset player)
    {
        Start(seed, player);
        while (hand.Inputs < inputs)
        {
            PlayForAWhile();
            // Some battles are fought to their end.
            if (GameModeManager.Instance?.CurrentModeType != GameModeType.CombatMode || random.Next(3) == 0)
                ReturnToHub();
            if (IsInHub())
                hand.SetOut();
        }
    }

    private static bool IsInHub() => GameModeManager.Instance is { CurrentModeType: GameModeType.HubMode, IsSwitching: false }
        && !FtueManager.InTutorial
        && WindowsManager.Instance!.GetTopWindowConfig()?.winController is HubUIController { IsClosing: false }
        && Scenes.All<AlertController>().Count == 0;

    private static string DescribeTop() => $"{GameModeManager.Instance?.CurrentModeType} {ScreenState.Windows.LastOrDefault(window => window.winController != null)?.LayerObject.Name}";

    private static int CountWindows() => ScreenState.Windows.Count(window => window.winController != null);

    private void Start(int seed, PlayerPreset player, bool isImpatient = false)
    {
        game = $"seed {seed}, {player}";
        random = new(seed);
        Rand.Seed(seed);
        hand = new(random, Run) { IsImpatient = isImpatient, CanGoAnywhere = player == PlayerPreset.Veteran, BeforePress = payments.NotePress };
        server = GameServer.Start(new() { NewPlayers = player, Clock = EasyTimer.Time, Seed = seed, OnError = NoteServerError });
        trouble = new(server, random);
        ClientManager.ContentNetworkURI = server.Address;
        if (player != PlayerPreset.New)
        {
            Prefs.SetInt(LoginConsentController.CONSENT_COMPLETE, 1);
            Prefs.SetText(LoginMethodController.METHOD_KEY, LoginMethodController.GUEST);
        }
        Scenes.Load(VimoBoot.SCENE);
    }

    private void NoteServerError(string error)
    {
        lock (Errors)
            Errors.Add(error);
    }

    private void PlayForAWhile(Action? afterInput = null)
    {
        happened = "";
        int steps = random.Next(10, 100);
        int troubleAt = random.Next(8) == 0 ? random.Next(steps) : -1;
        int jumpAt = random.Next(6) == 0 ? random.Next(steps) : -1;
        for (int i = 0; i < steps; i++)
        {
            if (i == troubleAt)
                happened += $"; from input {hand.Inputs} on {trouble.Begin()}";
            if (i == jumpAt)
                LetTimePass();
            hand.Act();
            afterInput?.Invoke();
            if (random.Next(10) == 0)
                Run(random.Next(60));
            CheckErrors();
        }
        trouble.End();
    }

    /// <summary>From an hour to a month.</summary>
    private void LetTimePass()
    {
        var time = TimeSpan.FromHours(Math.Pow(2, random.NextDouble() * 9.5));
        bool isMinimized = random.Next(4) == 0;
        happened += $"; at input {hand.Inputs} {time:d\\.hh\\:mm} pass{(isMinimized ? " minimized" : "")}";
        lastJump = hand.Inputs;
        Host.Minimized = isMinimized;
        Frame(seconds: time.TotalSeconds);
        Host.Minimized = false;
    }

    /// <summary>Goes back as long as that closes something, and else presses what reads like a way out, or anything.</summary>
    private void ReturnToHub()
    {
        int tries = 0;
        for (int step = 0; !IsInHub(); step++)
        {
            if (step > MAX_STEPS_TO_HUB)
                throw Fault("There is no way back to the hub");
            // The tutorial goes its own way.
            if (step > 20 && FtueManager.InTutorial)
                return;
            var (top, windows) = (DescribeTop(), CountWindows());
            bool goesBack = tries % 3 == 0;
            // A tooltip takes the first press.
            if (goesBack && Scenes.All<GlobalTooltipController>().Exists(tooltip => tooltip.IsOpen))
                hand.PressKey(Key.Escape);
            if (goesBack)
                hand.PressKey(Key.Escape);
            else if (random.Next(3) == 0 || !hand.PressWayOut())
                hand.PressSomething();
            Run(30);
            WaitWhileBlocked();
            CheckErrors();
            bool hasLeft = CountWindows() < windows || (CountWindows() == windows && DescribeTop() != top);
            tries = goesBack && hasLeft ? 0 : tries + 1;
        }
    }

    private void WaitWhileBlocked()
    {
        double start = Clock.RealNow;
        while ((ScreenState.IsLoading && !hand.CanPress()) || Scenes.All<WindowsManager>() is not [{ IsFading: false }] || GameModeManager.Instance?.IsSwitching != false)
        {
            if (Clock.RealNow - start > MAX_LOADING_SECONDS)
                throw Fault("The loading view stays");
            Run(1);
        }
    }

    private void CheckErrors()
    {
        lock (Errors)
        {
            if (Errors.Exists(error => !IsExpected(error)))
                throw Fault("An error was logged");
            Errors.Clear();
        }
        if (FtueManager.GetCurrentStepId() != lesson)
            (lesson, lessonStart) = (FtueManager.GetCurrentStepId(), hand.Inputs);
        else if (lesson != "" && hand.Inputs - lessonStart > MAX_INPUTS_PER_LESSON)
            throw Fault($"The tutorial doesn't go on from {lesson}");
    }

    private bool IsExpected(string error) => alwaysExpected.Any(error.Contains)
        || (hand.Inputs - lastJump < INPUTS_AFTER_JUMP && expectedAfterJump.Any(error.Contains))
        // What a refused request has left undone can cause errors much later.
        || (trouble.HasBegun && expectedInTrouble.Any(error.Contains));

    private Exception Fault(string message) => Failure(
        $"{message} ({game}{happened}).\nLast requests: {string.Join(' ', trouble.LastRequests)}\nLast inputs:\n{string.Join('\n', hand.Last)}");

    /// <summary>While the game waits for the server, it must not run ahead of it.</summary>
    private void Run(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            bool isPlaying = GameModeManager.Instance is { CurrentModeType: GameModeType.HubMode or GameModeType.CombatMode };
            if (!isPlaying || ScreenState.IsLoading || ClientManager.Instance?.Client?.GetPendingRequests().Length > trouble.OnTheWay)
                Thread.Sleep(1);
            trouble.Tick();
            Frame(seconds: FRAME_SECONDS);
            eyes.Follow();
            payments.Follow(trouble.HasBegun);
        }
    }
}
