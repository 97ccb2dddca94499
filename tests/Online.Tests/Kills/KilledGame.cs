/*
 * Plays the game in a process of its own, started with a folder, a player preset and a time. Main
 * builds the game and its server, then Play signs in, tells the state it found, finishes the
 * tutorial and runs random steps without end. The journal is the only outcome: Step names a step
 * before it runs, the server's rule names each request that is not chatter, and Tell writes the
 * held state once requests are answered. The last lines before a kill thus show what was under way
 * and what had been held before.
 */
using System.Globalization;
using Brask.Client;
using Brask.Pellam.Managers;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Server;
using Brask.Tests.Month;
using Engine;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Tests.Kills;

/// <summary>
/// The whole game with its own server, which plays by itself until <see cref="KillTests"/> kills its process. It tells its
/// progress on the standard output, one <see cref="KillJournal"/> line each.
/// </summary>
internal sealed class KilledGame : MonthTest
{
    /// <summary>The name of their part in a told state.</summary>
    public const string Settings = "Settings";

    private static readonly HashSet<string> chatter = ["/user/heartbeat", "/analytics/track"];

    /// <summary>
    /// Not seeded, so each start takes its own order of steps, and only the journal tells which one
    /// it was.
    /// </summary>
    private readonly Random random = new();
    /// <summary>
    /// Set while Tell gathers its state. OnAnswered leads back to Tell, so an answer that arrives
    /// meanwhile must not start a second snapshot inside the first.
    /// </summary>
    private bool isTakingSnapshot;

    /// <param name="folder">Holds what the game keeps between its starts.</param>
    /// <param name="now">Later than the last start's end: time must not go back.</param>
    private KilledGame(string folder, PlayerPreset player, DateTimeOffset now)
        : base(folder)
    {
        _ = Errors;
        FrameClock.Install(now);
        Server = GameServer.Start(new()
        {
            DataFolder = Path.Combine(folder, "server"),
            NewPlayers = player,
            Clock = EasyTimer.Time,
            OnError = error => KillJournal.Write(KillJournal.Error, error),
        });
        // The rule is asked at several stages of a request. Writing only at the Request stage
        // gives one line for each request, before its outcome is known.
        Server.Faults.Rule = (path, stage) =>
        {
            if (stage == FaultStage.Request && !chatter.Contains(path))
                KillJournal.Write(KillJournal.Asked, path);
            return null;
        };
        ClientManager.ContentNetworkURI = Server.Address;
    }

    protected override GameServer Server { get; }

    public static void Main(string[] words)
    {
        // Without the test that would kill it, the game would play for ever.
        Task.Run(() =>
        {
            // Blocks until the other end of the standard input is closed, which also happens when
            // the parent process dies. Exit then stops the game even in the middle of a step.
            Console.In.ReadToEnd();
            Environment.Exit(1);
        });
        using var game = new KilledGame(words[0], Enum.Parse<PlayerPreset>(words[1]), DateTimeOffset.Parse(words[2], CultureInfo.InvariantCulture));
        try
        {
            game.Play();
        }
        catch (Exception failure)
        {
            KillJournal.Write(KillJournal.Error, failure.ToString());
        }
    }

    protected override void Step(string name, Action play)
    {
        // Written before the step is played, so that a kill halfway through still leaves its name
        // behind.
        KillJournal.Write(KillJournal.Doing, name);
        play();
        CheckErrors();
    }

    protected override void OnAnswered() => Tell(KillJournal.Holds);

    private void Play()
    {
        bool isSignedIn = false;
        // Subscribed before the scene is loaded, so that no step is missed. The |= keeps the flag
        // set when later steps end.
        VimoBoot.StepEnded += step => isSignedIn |= step == typeof(IOnlineServices);
        Scenes.Load(VimoBoot.SCENE);
        Until(() =>
        {
            _ = Press("ContinueButton") || Press("ConsentCheckbox") || Press("Guest");
            return isSignedIn;
        }, "the sign-in");
        UntilIdle();
        // Told before anything is played, so this is what the start itself has brought back; every
        // later state is told as Holds.
        Tell(KillJournal.Found);
        Until(() => Follow() || (GameModeManager.Instance?.CurrentModeType == GameModeType.HubMode && !GameModeManager.Instance.IsSwitching), "the hub or the tutorial");
        KillJournal.Write(KillJournal.Playing, FtueManager.InTutorial ? FtueManager.GetCurrentStepId() : "hub");
        CheckErrors();
        // The state after the previous tutorial step is settled and told first, and only then is
        // the next step named.
        FollowTutorial(step =>
        {
            UntilIdle();
            Tell(KillJournal.Holds);
            CheckErrors();
            KillJournal.Write(KillJournal.Doing, step);
        });
        Action[] steps =
        [
            ClaimDailyRewards, ClaimAchievements, ClaimMilestones, ClaimMail, Summon, BuyAtTheStall, () => Buy("coin_sack"), () => Buy("scholars_box"), RaiseParty,
            RefineParty, EquipParty, SellOddments, FormStrongestParty, () => AdvanceCampaign(), () => Train(1), Raid, FightDailyDungeon, ClimbTower, BuildCastle, LaySiege,
            FightInColiseum, ChangeSettings, PayWithMoney, MeetOthers,
        ];
        // Steps may repeat and come in any order, so each must cope with having nothing to do.
        // Only an exception or the end of the process leaves this loop.
        while (true)
            steps[random.Next(steps.Length)]();
    }

    private void ChangeSettings() => Step("change the settings", () =>
    {
        // Gives 0 to 0.99, for example 37 becomes 0.37, so that the saved settings usually differ
        // from the last ones.
        SettingsManager.Instance!.Settings.Options.musicVol = random.Next(100) / 100f;
        Call(done => SettingsManager.Instance!.SaveOptions(() => done(null)));
    });

    private void PayWithMoney() => Step("pay with money", () =>
    {
        bool isAnswered = false;
        Store.Buy("rose_pouch", ProductCategories.CURRENCY, (_, _) => isAnswered = true);
        // The question about the payment may appear some time after Buy, so each round tries to
        // press its button until the callback has come.
        Until(() =>
        {
            Press("ID_PRETENDED_PAYMENT_AGREE");
            return isAnswered;
        });
        UntilIdle();
        OnAnswered();
    });

    private void MeetOthers()
    {
        if (Clans.CurrentGuild != null)
            HelpClanMates();
        else if (Stat.Level >= 5 && Stat.SoftCurrency >= 2000)
            FoundClan();
    }

    /// <summary>Writes what the managers hold when all requests have been answered.</summary>
    private void Tell(string kind)
    {
        if (isTakingSnapshot)
            return;
        isTakingSnapshot = true;
        UntilPushed();
        var held = TakeSnapshots();
        // The settings are not among the snapshots, so they are added under a key of their own.
        held[Settings] = ServerJson.Write(SettingsManager.Instance!.Settings);
        KillJournal.Write(kind, ServerJson.Write(held));
        isTakingSnapshot = false;
    }

    private void CheckErrors()
    {
        // The pictures of earlier starts are tidied away, which is logged as an error, too.
        foreach (string error in Errors.Where(error => !error.StartsWith("CacheManager: Purging: ", StringComparison.Ordinal)))
            KillJournal.Write(KillJournal.Error, error);
        // Emptied after writing, so that an error is told once and under the step that caused it.
        Errors.Clear();
    }
}
