using System.Runtime.CompilerServices;
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Brask.Simulation;
using static Brask.Sarvik.CombatMode;
using static Brask.Sarvik.GameModeManager;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Battle;

/// <summary>A real battle on the real game data and templates, without a window.</summary>
public abstract class BattleTest : UITest
{
    protected const string FIRST_LEVEL = "campaign_normal_ch1_1";

    /// <param name="player">A prepared player to sign in on the local server; null starts no server.</param>
    protected BattleTest(string? player = null) : base(player) => BattleBench.AddBattleServices(Boot);

    protected static GamedataWrapper Gamedata => ServiceLocator.Require<IGamedataProvider>().Gamedata!;

    /// <summary>The battle that was entered last. It can still be read after it was left.</summary>
    protected CombatGameManager Battle { get; set; } = null!;

    protected SimSystem Sim => Battle.Sim;

    /// <summary>By default the simulation's own rate. A window usually shows each tick for two frames.</summary>
    protected int FrameRate { get; init; } = 30;

    /// <param name="name">A campaign level, a dungeon, "siege" or "coliseum".</param>
    /// <param name="strong">The heroes are at their highest level, and win quickly.</param>
    /// <param name="heroes">Three party heroes and a support hero at most; none gives the bench's four.</param>
    protected static CombatModeConfig Config(string name = FIRST_LEVEL, bool strong = false, params string[] heroes)
    {
        var roster = TestRoster.Create(Gamedata, heroes);
        var config = BattleBench.CreateNamedBattle(name, roster);
        if (strong)
        {
            roster.Maximize();
            config.Player = roster.GetConfig().Player;
        }
        return config;
    }

    /// <summary>Enters the battle mode and waits until the player has control. Leaving leads to an empty mode.</summary>
    protected CombatGameManager Enter(CombatModeConfig? config = null, AutoControlStates control = AutoControlStates.FULL)
    {
        bool hasControl = false;
        StartLoading(config, control).Listen(GameEventsConstants.ON_COMBAT_INTRO_FINISH, () => hasControl = true);
        Play(() => hasControl);
        return Battle;
    }

    /// <summary>Enters the battle mode and returns before the first tick.</summary>
    protected CombatGameManager StartLoading(CombatModeConfig? config = null, AutoControlStates control = AutoControlStates.FULL)
    {
        config ??= Config();
        config.ReturnMode = GameModeType.TransitionMode;
        return Enter(() => GameModeManager.Instance!.SetMode(GameModeType.CombatMode, config, forceLoad: true), control);
    }

    /// <param name="start">Leads into the battle mode, now or after the server's answer.</param>
    protected CombatGameManager Enter(Action start, AutoControlStates control = AutoControlStates.FULL)
    {
        start();
        UntilAfterStory(() => CombatGameManager.Instance is { HasSim: true } entered && entered != Battle, "the battle");
        Battle = CombatGameManager.Instance!;
        Battle.GameConfig.ReturnMode = GameModeType.TransitionMode;
        Battle.SetAutoControls(control);
        return Battle;
    }

    /// <summary>Runs frames as fast as possible until the condition holds, for at most so many seconds of game time.</summary>
    protected void Play(Func<bool> until, int? framesPerSecond = null, int maxSeconds = 360)
    {
        int rate = framesPerSecond ?? FrameRate;
        for (int frame = 0; !until(); frame++)
        {
            if (frame > maxSeconds * rate)
                throw Failure($"Still waiting after {maxSeconds} s, at tick {Sim.TotalTicks}, paused by {Battle.PauseReasons}.");
            // Between the rooms of a siege the player always goes on.
            if (Battle.GameState != CombatGameManager.GameStates.LOADING && Battle.DungeonManager.InTransition)
                Find<SiegeResultsScreenController>()?.OnClickContinue();
            SkipStory();
            // Loads finish on other threads, in real time.
            if (Battle.GameState == CombatGameManager.GameStates.LOADING || Battle.DungeonManager.InTransition)
                Thread.Sleep(1);
            // So does the server's answer to the result.
            if (Battle.HasMatchEnded && IsWaiting)
                Until(() => !IsWaiting || until(), "the server");
            else
                Frame(1, 1.0 / rate);
        }
    }

    /// <summary>Waits for the dialogue with which a level begins, and skips it.</summary>
    protected void HearStory()
    {
        Until(() => Find<DialogController>() != null);
        SkipStory();
    }

    /// <summary>Skips the stories that are told meanwhile.</summary>
    protected void UntilAfterStory(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string expression = "") => Until(() =>
    {
        SkipStory();
        return condition();
    }, expression);

    private static void SkipStory() => Find<DialogController>()?.OnClickSkip();

    protected void PlayToTheEnd() => Play(() => Battle.GameState == CombatGameManager.GameStates.ENDING);

    /// <summary>Hands an event to the presentation as if the simulation had posted it.</summary>
    protected void Post(SimEventTypes type, object? arg = null, SimAgent? agent = null) =>
        Battle.EventReceiver.BroadcastEvent(new SimEvent(agent, type, arg));
}
