/*
 * Plays two battles through the real window, as a person with mouse and keyboard would. The whole
 * test is one coroutine, Play, which runs inside the engine's frame loop and waits for nested
 * coroutines: clicks through the menus, a battle that is won, and one that is lost, revived and
 * given up. Input goes out as text commands to the window's screen, and each step then waits until
 * the game's state shows that it arrived. Only the enemies' health and the heroes' life span are
 * set directly, to make the outcome certain.
 */
using System.Globalization;
using System.Numerics;
using Brask.Gameplay.Combat;
using Brask.Sarvik;
using Brask.Sarvik.App;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Window;

/// <summary>From the hub into two battles and back, in the real window with the system's mouse and keyboard.</summary>
[Collection(nameof(EngineWindow))]
public sealed class BattleByHandTests : IDisposable
{
    /// <summary>
    /// In real time, not game time. Each wait and each fight starts its own count.
    /// </summary>
    private const double PatienceSeconds = 90;

    /// <summary>In world units: here an attack hits.</summary>
    private const float Reach = 2;

    private const int MuchHealth = 10_000_000;

    /// <summary>
    /// Also gives the conditional expressions in GetKeysToward their type, which bare collection
    /// expressions lack.
    /// </summary>
    private static readonly string[] noKeys = [];

    private readonly EngineWindow window = new();
    /// <summary>
    /// What Hold pressed last. Keys sent through Do are not recorded here.
    /// </summary>
    private string[] heldKeys = noKeys;

    /// <summary>
    /// Looked up on each use, because the second battle has other objects than the first and the
    /// leader changes during a fight.
    /// </summary>
    private static CombatGameManager Battle => CombatGameManager.Instance!;
    private static CombatActor Leader => Battle.ActorManager.LeaderActor!;
    private static CombatHudController Hud => CombatHudManager.Instance!.HudController!;

    public void Dispose() => window.Dispose();

    [Fact]
    public void One_battle_is_won_and_another_is_lost_revived_and_given_up() => window.Run(Play);

    private static bool Shows(string text) => Scenes.All<Label>().Exists(label => label.Text == text);

    /// <summary>
    /// The compiler passes the condition's source text as the description, so a timeout names what
    /// was awaited. A condition that already holds costs no frame.
    /// </summary>
    private static Wait Until(Func<bool> condition, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string what = "")
    {
        return Wait.For(Steps());

        IEnumerator<Wait> Steps()
        {
            // The iterator's body starts with its first step, so the time runs from then and not
            // from the call to Until.
            for (double deadline = Clock.RealNow + PatienceSeconds; !condition();)
            {
                if (Clock.RealNow > deadline)
                    Assert.Fail($"Timed out waiting for {what}. Open windows: {string.Join(", ", Scenes.All<WindowController>().Select(open => open.Object.Name))}");
                yield return Wait.Frame;
            }
        }
    }

    /// <summary>
    /// The pattern also rules out a missing HUD, so Battle and Leader are only read once there is
    /// one.
    /// </summary>
    private static bool IsInControl() => CombatHudManager.Instance is { AcceptsKeys: true } && Battle.Sim.TotalSeconds >= 2 && Leader.MercReg!.Active;

    /// <summary>
    /// Gives null when no enemy is active and alive, and FightUntil then lets go of the keys.
    /// </summary>
    private static CombatActor? FindNearestEnemy() => Battle.ActorManager
        .GetAllActorsByTeam(SimAgentController.OPPONENT_TEAM, actor => actor is { Agent: not SimAgentTouch, MercReg: { Active: true, Health: > 0 } })
        .MinBy(enemy => Vector3.Distance(enemy.AgentPosVector3, Leader.AgentPosVector3));

    /// <summary>An enemy whose announced blow will hit the leader.</summary>
    private static CombatActor? FindThreat() => Battle.ActorManager.Actors.Values.FirstOrDefault(actor => actor.MercReg?.Team == SimAgentController.OPPONENT_TEAM
        && actor.TelegraphingSkill && actor.SkillProxys.Values.Any(proxies => proxies.Exists(proxy => proxy.Targets.Contains(Leader))));

    /// <summary>Keeps the enemies who announce their blows alive until one of them has.</summary>
    private static void SetHealthOfMarkers(int health)
    {
        // Enemies at zero health are left out, so raising the health never brings a dead one back.
        foreach (var enemy in Battle.ActorManager.GetAllActorsByTeam(SimAgentController.OPPONENT_TEAM, enemy => enemy.SkillProxys.Count > 0))
            if (enemy.MercReg is { Health: > 0 } registers)
                registers.Health = health;
    }

    private IEnumerator<Wait> Play()
    {
        GameContent.Install();
        var boot = ScreenBoot.CreateBootObject();
        yield return Wait.For(ScreenBoot.Run(boot, "Veteran", "en"));
        BattleBench.AddBattleServices(boot);
        // Has to happen before a battle starts: with automatic control the heroes would act
        // without the test's input.
        SettingsManager.Instance!.Settings.ControlType = AutoControlStates.MANUAL;

        yield return Wait.For(Click("The Road", "The Gatehouse", "Spring Cleaning", "Start", "Skip"));
        yield return Wait.For(FightAndWin());
        yield return Wait.For(Click("Continue", "The Road", "Lantern Road", "The First Lamp", "Get ready", "Start", "Skip"));
        yield return Wait.For(FallAndGiveUp());
    }

    private IEnumerator<Wait> FightAndWin()
    {
        yield return Until(IsInControl);
        float start = Leader.AgentPosVector3.Z;
        // Drags 80 pixels up and keeps the button down, since the leader walks only as long as the
        // drag is held.
        Do("mousemove 640 500 mousedown 1 mousemove 640 420");
        yield return Until(() => Leader.AgentPosVector3.Z > start + 1);
        Do("mouseup 1");

        var slot = Scenes.All<CombatHudSkillSlot>().First(slot => slot.SkillIndex == 0);
        // A press without enough mana would not start the skill.
        yield return Until(() => slot.HasManaToDeploy());
        Do($"{PointAt(slot.Object)} mousedown 1");
        yield return Until(() => Hud.SkillController.SkillTimer!.Object.Active);
        // The double dash keeps -70 from being read as an option. The drag aims the skill, and the
        // shape on the ground shows that the game has followed.
        Do("mousemove_relative -- 0 -70");
        yield return Until(() => Leader.SkillProxys[slot.SkillData.ID][0].Shape!.Object.Active);
        Do("mouseup 1");
        // The slot starts to recharge only when the skill was really used, so this confirms the
        // cast.
        yield return Until(() => !slot.FinishedWaiting());
        yield return Until(() => !Leader.MercReg!.UsingSpecialSkill);
        // Key 2 stands for the second hero, whose index is 1. From here on Leader is that hero.
        yield return Wait.For(PressUntil("2", () => Leader.MercReg!.TeamIndex == 1));

        // The condition also acts: in every frame it refills the health of enemies that announce a
        // blow, before the leader can kill them.
        yield return Wait.For(FightUntil(() =>
        {
            SetHealthOfMarkers(MuchHealth);
            return FindThreat() != null;
        }));
        yield return Wait.For(Dodge(FindThreat()!));
        // Undoes the large health, so that the next hit kills and the battle can end.
        SetHealthOfMarkers(1);
        yield return Wait.For(FightUntil(() => Scenes.All<DialogController>().Count > 0));
        yield return Wait.For(Click("Skip"));
        // The results build up gradually; the title is checked once the first star and the coins
        // are there.
        yield return Until(() => Scenes.All<CombatHudResultsController>().Exists(results => results.StarContainers[0].Active) && Shows("Coins"));
        Assert.True(Shows("Victory"));
    }

    private IEnumerator<Wait> FallAndGiveUp()
    {
        yield return Until(IsInControl);

        // They must die within a tick: the simulation drops events that are posted between two.
        foreach (var hero in Battle.ActorManager.GetAllActorsByTeam(SimAgentController.PLAYER_TEAM))
            hero.MercReg!.LifeSpan = 1;
        yield return Wait.For(Click("_ReviveButton"));
        yield return Until(IsInControl);

        // While the offer still closes, Escape belongs to it.
        yield return Until(() => Scenes.All<CombatHudReviveController>().Count == 0);
        yield return Until(() => WindowsManager.Instance!.BackButtonEnabled);
        yield return Until(() => Scenes.Find("Pause")?.Get<ButtonBaseController>()?.CanBeClicked() == true);
        Do("keydown Escape");
        // Waits until the game has seen the key go down; a release sent at once could fall into
        // the same frame.
        yield return Until(() => Input.IsHeld(Key.Escape));
        Do("keyup Escape");
        yield return Wait.For(Click("Quit", "_QuitButton"));
        yield return Until(() => Shows("Defeat"));
    }

    /// <summary>Walks to the nearest enemy and strikes, as a player with manual control does.</summary>
    private IEnumerator<Wait> FightUntil(Func<bool> isOver)
    {
        for (double deadline = Clock.RealNow + PatienceSeconds; !isOver();)
        {
            Assert.True(Clock.RealNow < deadline, "The fight doesn't end");
            // With no enemy in sight the hero stands still, within reach it strikes, and otherwise
            // it walks. The choice is made anew in each frame, as both sides move.
            if (FindNearestEnemy() is not { } enemy)
                Hold(noKeys);
            else if (enemy.AgentPosVector3 - Leader.AgentPosVector3 is var way && way.Length() < Reach)
                Hold("space");
            else
                Hold(GetKeysToward(way));
            yield return Wait.Frame;
        }

        // The next step must not start with a key still down.
        Hold(noKeys);
    }

    private IEnumerator<Wait> Dodge(CombatActor enemy)
    {
        // Kept for the whole dodge, so that the same hero's health is compared before and after.
        var hero = Leader.MercReg!;
        int health = hero.Health;
        // From the enemy to the leader, which means away from the blow.
        Hold([.. GetKeysToward(Leader.AgentPosVector3 - enemy.AgentPosVector3), "Shift_L"]);
        yield return Until(() => hero.DodgeController.DodgeMoving);
        // Released as soon as the dodge has begun, so that the hero doesn't dodge again or walk
        // on.
        Hold(noKeys);
        // Before the blow is over, unchanged health would prove nothing.
        yield return Until(() => !enemy.TelegraphingSkill && !enemy.MercReg!.UsingSpecialSkill);
        Assert.Equal(health, hero.Health);
    }

    private static string[] GetKeysToward(Vector3 way)
    {
        // With length 1, the limit of 0.4 allows diagonals: (3, 0, 4) becomes (0.6, 0, 0.8) and
        // gives d and w, while (1, 0, 3) gives only w. A zero vector turns into NaN, fails every
        // comparison and gives no keys.
        way = Vector3.Normalize(way);
        return [.. way.X > 0.4f ? ["d"] : way.X < -0.4f ? ["a"] : noKeys, .. way.Z > 0.4f ? ["w"] : way.Z < -0.4f ? ["s"] : noKeys];
    }

    private void Hold(params string[] keys)
    {
        // Sends only the difference, releases first: going from w and d to w sends just "keyup d".
        // A key that stays down is not pressed again in each frame.
        string[] actions = [.. heldKeys.Except(keys).SelectMany(key => new[] { "keyup", key }), .. keys.Except(heldKeys).SelectMany(key => new[] { "keydown", key })];
        if (actions.Length > 0)
            window.Screen.Do(actions);
        heldKeys = keys;
    }

    private static string PointAt(SceneObject target)
    {
        // UI points count from the bottom and mouse commands from the top, so y is turned around:
        // 100 in a screen 720 high becomes 620.
        var point = WindowsManager.WorldToUIScreen(target.Transform.PointToWorld(new(target.Rect!.Area.Center, 0)));
        return string.Create(CultureInfo.InvariantCulture, $"mousemove {(int)point.X} {Screen.Height - (int)point.Y}");
    }

    /// <summary>
    /// Splits at each single space, so no argument can contain one.
    /// </summary>
    private void Do(string actions) => window.Screen.Do(actions.Split(' '));

    /// <summary>The game may be unable to follow at the moment of a press, as when a hero is in the middle of a skill.</summary>
    private IEnumerator<Wait> PressUntil(string key, Func<bool> condition)
    {
        // Thirty presses of half a second each give the game about 15 seconds to follow.
        for (int presses = 0; !condition(); presses++)
        {
            Assert.True(presses < 30, $"The key {key} does nothing");
            Do($"keydown {key}");
            yield return Wait.Seconds(0.2);
            Do($"keyup {key}");
            yield return Wait.Seconds(0.3);
        }
    }

    /// <summary>Clicks one control after the other, each as soon as it can be reached and has come to rest.</summary>
    private IEnumerator<Wait> Click(params string[] names)
    {
        foreach (string name in names)
        {
            string? place = null;
            // The place must be the same after 0.2 seconds. If the control has moved or vanished
            // meanwhile, the search starts again, so a sliding window is not clicked where it used
            // to be.
            while (place == null || place != WindowProbe.Find(name))
            {
                // Described by hand, as the condition's text would not tell which control is
                // missing.
                yield return Until(() => (place = WindowProbe.Find(name)) != null, $"a click on '{name}'");
                yield return Wait.Seconds(0.2);
            }

            Do($"mousemove {place}");
            yield return Wait.Seconds(0.1);
            Do("mousedown 1");
            // Press and release are each confirmed by the game before the next command, so that
            // neither is lost between two frames.
            yield return Until(() => Input.IsHeld(PointerButton.Left));
            Do("mouseup 1");
            yield return Until(() => !Input.IsHeld(PointerButton.Left));
        }
    }
}
