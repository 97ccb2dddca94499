using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Tests.RandomPlay;

// The connection is only slow now and then, so everything must stay in order, however fast the player presses.
public sealed partial class RandomPlayerTests
{
    /// <summary>A fault often has others in its wake.</summary>
    private const int MAX_FAULTS_PER_GAME = 5;

    /// <summary>The faults then go to this file, and the game goes on after them for a while.</summary>
    private static readonly string? faultsFile = Environment.GetEnvironmentVariable("SARVIK_RANDOM_FAULTS");

    private readonly Eyes eyes = new();
    private readonly Payments payments = new();
    private readonly HashSet<string> told = [];

    public static IEnumerable<object[]> ImpatientGames =>
        Games.Select(game => new[] { game[0], (int)game[0] % 2 == 0 ? PlayerPreset.Veteran : PlayerPreset.AfterTutorial });

    [Theory]
    [MemberData(nameof(ImpatientGames))]
    public void An_impatient_player_finds_everything_in_order(int seed, PlayerPreset player)
    {
        Start(seed, player, isImpatient: true);
        bool isRough = seed % 3 == 0;
        while (hand.Inputs < inputs && told.Count < MAX_FAULTS_PER_GAME)
        {
            if (isRough)
                PlayForAWhile(LookAround);
            for (int i = random.Next(5, 60); i > 0 && told.Count < MAX_FAULTS_PER_GAME; i--)
            {
                hand.Act();
                LookAround();
                CheckErrors();
            }
            // Some battles are fought to their end.
            if (GameModeManager.Instance?.CurrentModeType == GameModeType.CombatMode && random.Next(3) > 0)
                continue;
            ReturnToHub();
            LookAround();
            CheckHub();
            if (!IsInHub())
                continue;
            trouble.IsSlow = random.Next(2) == 0;
            hand.SetOut();
        }
    }

    private static bool IsQuiet() => !ScreenState.IsLoading && GameModeManager.Instance is { IsSwitching: false, CurrentModeType: GameModeType.HubMode }
        && Scenes.All<WindowsManager>() is [{ IsFading: false }] && !FtueManager.InTutorial;

    private static bool IsIdle() => ClientManager.Instance?.Client?.GetPendingRequests().Length == 0;

    private void LookAround()
    {
        hand.Faults.Concat(payments.Faults).ToList().ForEach(Tell);
        hand.Faults.Clear();
        payments.Faults.Clear();
        TellIfItStays(10, Eyes.FindHiddenControls);
        TellIfItStays(50, () => IsQuiet() ? Eyes.LookAtScreen() : []);
    }

    /// <summary>While a window comes or goes, a lot looks wrong.</summary>
    private void TellIfItStays(int frames, Func<IEnumerable<string>> look)
    {
        List<string> faults = [.. look()];
        if (faults.Count == 0)
            return;
        Run(frames);
        foreach (string fault in look().Intersect(faults).ToList())
            Tell(fault);
    }

    /// <summary>When all has settled, the hub is as the player left it, its badges are true, and the server agrees with the client.</summary>
    private void CheckHub()
    {
        Run(75);
        // What the server has refused to save goes out again with the next change, or at the end of the game.
        ServiceLocator.Get<MercenaryManager>()?.SaveUnsent();
        ServiceLocator.Get<PartyManager>()?.UpdateServerParties();
        bool isAnswered = false;
        ClientManager.Instance?.HeartbeatCall((_, _) => isAnswered = true);
        var achievements = ServiceLocator.Get<AchievementService>()?.GetAchievementsAsync();
        for (int i = 0; i < 1000 && !(isAnswered && achievements is { IsCompleted: true } && IsIdle()); i++)
            Run(1);
        if (!IsInHub() || !IsIdle() || achievements is not { IsCompletedSuccessfully: true, Result.Achievements: { } list })
            return;
        var gifts = server.Run(call => call.GetPlayer(ServiceLocator.Require<IUserProvider>().User!.Id!).Gifts.ToList());
        // What the server has refused to tell, such as the new week's tasks, is asked for again the next time.
        var badges = trouble.HasRefused ? [] : Badges.FindWrong(gifts, list);
        trouble.HasRefused = false;
        foreach (string fault in eyes.LookAtHub().Concat(TwoSides.FindDifferences(server)).Concat(badges).ToList())
            Tell("Back in the hub: " + fault);
        eyes.RememberHub();
    }

    private void Tell(string fault)
    {
        if (faultsFile == null)
            throw Fault(fault);
        if (told.Add(fault))
            File.AppendAllText(faultsFile, $"## {fault}\n{game}, input {hand.Inputs}{happened}\nLast requests: {string.Join(' ', trouble.LastRequests)}\n{string.Join('\n', hand.Last)}\n\n");
    }
}
