using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Window;

/// <summary>Two battles on the local server, played in the real window with the system's mouse and keyboard.</summary>
public sealed class BattleByHandTests : IDisposable
{
    private const string Level = "campaign_normal_ch1_1";
    private const double PatienceSeconds = 120;

    private readonly EngineWindow window = new();

    private static CombatGameManager Battle => CombatGameManager.Instance!;
    private static CombatActor Leader => Battle.ActorManager.LeaderActor!;
    private static CombatHudController Hud => CombatHudManager.Instance!.HudController!;

    public void Dispose() => window.Dispose();

    [Fact]
    public void One_battle_is_won_and_another_is_lost_revived_and_given_up() => window.Run(Play);

    private static T? Find<T>() where T : class => Scenes.All<T>().LastOrDefault();

    private static bool Shows(string text) => Scenes.All<Label>().Exists(label => label.Text == text);

    private static Wait Until(Func<bool> condition, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string what = "")
    {
        return Wait.For(Steps());

        IEnumerator<Wait> Steps()
        {
            for (double deadline = Clock.RealNow + PatienceSeconds; !condition();)
            {
                if (Clock.RealNow > deadline)
                    Assert.Fail($"Timed out waiting for {what}. Open windows: {string.Join(", ", Scenes.All<WindowController>().Select(open => open.Object.Name))}");
                // The level's story.
                Scenes.All<DialogController>().FirstOrDefault()?.OnClickSkip();
                yield return Wait.Frame;
            }
        }
    }

    private static Wait UntilInControl() => Until(() => CombatHudManager.Instance is { AcceptsKeys: true } && Battle.Sim.TotalSeconds >= 2 && Leader.MercReg!.Active);

    private static Wait StartLevel()
    {
        var before = CombatGameManager.Instance;
        CombatGameManager.LoadBattleLevel(ServiceLocator.Require<IGamedataProvider>().Gamedata!.ChapterLevels.FindByPK(Level));
        return Until(() => CombatGameManager.Instance is { GameState: CombatGameManager.GameStates.RUNNING } battle && battle != before);
    }

    private IEnumerator<Wait> Play()
    {
        GameContent.Install();
        var boot = ScreenBoot.CreateBootObject();
        yield return Wait.For(ScreenBoot.Run(boot, "Veteran", "en"));
        BattleBench.AddBattleServices(boot);
        SettingsManager.Instance!.Settings.ControlType = AutoControlStates.MANUAL;
        yield return StartLevel();
        yield return Wait.For(FightAndWin());
        yield return StartLevel();
        yield return Wait.For(FallAndGiveUp());
    }

    private IEnumerator<Wait> FightAndWin()
    {
        yield return UntilInControl();
        float start = Leader.AgentPosVector3.Z;
        Do("mousemove 640 500 mousedown 1 mousemove 640 420");
        yield return Until(() => Leader.AgentPosVector3.Z > start + 1);
        Do("mouseup 1 keydown Shift_L");
        yield return Until(() => Leader.MercReg!.DodgeController.DodgeRechargeTimer > 0);
        Do("keyup Shift_L");
        yield return Until(() => !Leader.MercReg!.DodgeController.Dodging);

        var slot = Scenes.All<CombatHudSkillSlot>().First(slot => slot.SkillIndex == 0);
        Do($"{PointAt(slot.Object)} mousedown 1");
        yield return Until(() => Hud.SkillController.SkillTimer!.Object.Active);
        Do("mousemove_relative -- 0 -70");
        yield return Until(() => Leader.SkillProxys[slot.SkillData.ID][0].Shape!.Object.Active);
        Do("mouseup 1");
        yield return Until(() => !slot.FinishedWaiting());
        yield return Until(() => !Leader.MercReg!.UsingSpecialSkill);

        yield return Wait.For(PressUntil("2", () => Leader.MercReg!.TeamIndex == 1));
        Do("keydown space");
        yield return Until(() => CombatHudAttackButton.PlayingAttackCombo(Leader.AnimControl!.Animator!.Current));
        Do($"keyup space {PointAt(Hud.AutoButton!)} click 1");
        yield return Until(() => Find<CombatHudResultsController>() is { } results && results.StarContainers[0].Active && Shows("Coins"));
        Assert.True(Shows("Victory"));
    }

    private IEnumerator<Wait> FallAndGiveUp()
    {
        yield return UntilInControl();

        // They must die within a tick: the simulation drops events that are posted between two.
        foreach (var hero in Battle.ActorManager.GetAllActorsByTeam(SimAgentController.PLAYER_TEAM))
            hero.MercReg!.LifeSpan = 1;
        yield return Wait.For(Click<CombatHudReviveController>("_ReviveButton"));
        yield return UntilInControl();
        yield return Until(() => WindowsManager.Instance!.BackButtonEnabled);
        Do("keydown Escape");
        yield return Until(() => Input.IsHeld(Key.Escape));
        Do("keyup Escape");
        yield return Wait.For(Click<CombatSettingsController>("Quit"));
        yield return Wait.For(Click<ForfeitScreen>("_QuitButton"));
        yield return Until(() => Shows("Defeat"));
    }

    private static string PointAt(SceneObject target)
    {
        var point = WindowsManager.WorldToUIScreen(target.Transform.PointToWorld(new(target.Rect!.Area.Center, 0)));
        return $"mousemove {(int)point.X} {Screen.Height - (int)point.Y}";
    }

    private void Do(string actions) => window.Screen.Do(actions.Split(' '));

    /// <summary>The game may be unable to follow at the moment of a press, as when a hero is in the middle of a skill.</summary>
    private IEnumerator<Wait> PressUntil(string key, Func<bool> condition)
    {
        for (int presses = 0; !condition(); presses++)
        {
            Assert.True(presses < 30, $"The key {key} does nothing");
            Do($"keydown {key}");
            yield return Wait.Seconds(0.2);
            Do($"keyup {key}");
            yield return Wait.Seconds(1);
        }
    }

    private IEnumerator<Wait> Click<T>(string button) where T : WindowController
    {
        yield return Until(() => Find<T>() is { } popup && !popup.Get<ClipPlayer>()!.IsPlaying("popup.in"), $"the popup {typeof(T).Name}");
        yield return Wait.Seconds(0.5);
        Do(PointAt(Find<T>()!.Object.FindDescendant(button)!));
        yield return Wait.Seconds(0.2);
        Do("mousedown 1");
        yield return Until(() => Input.IsHeld(PointerButton.Left));
        Do("mouseup 1");
    }
}
