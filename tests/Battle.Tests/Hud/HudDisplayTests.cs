/*
 * Checks what the HUD shows and hides: bars, callouts, objectives, and whether hidden controls
 * still listen. Many tests hold the simulation first, so that health, events and callouts come
 * from the test alone, and then call the HUD or its manager directly. Callouts are read at chosen
 * moments, because their order in time is what is tested. The last tests cover ways out of a
 * state: closing the objectives, restoring the HUD and leaving a battle of an unknown mode.
 */
using System.Numerics;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Pellam.ExecutorSystem;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Client.Gamedata.GameStatsData;
using static Brask.Events.GameEventsConstants;

namespace Brask.Tests.Battle;

public sealed class HudDisplayTests : HudTest
{
    [Fact]
    public void The_hud_is_back_when_every_hide_is_answered_also_during_the_intro()
    {
        EnterByHand();
        Manager.SetHudVisibility(false, true, false);
        Manager.SetHudVisibility(false, true, false);
        // Hides are counted: after two of them, one show leaves the HUD hidden and the second
        // brings it back.
        Manager.SetHudVisibility(true, true, false);
        Assert.False(Manager.HudVisible);
        Manager.SetHudVisibility(true, true, false);
        Assert.True(Manager.HudVisible);

        var intro = Manager.Run(Manager.PlayIntro(hasValidNISIntro: false, null));
        Assert.False(intro.Done);
        // The pair falls into the running intro, which must still leave the HUD visible when it is
        // done.
        Manager.SetHudVisibility(false, true, false);
        Manager.SetHudVisibility(true, true, false);
        Seconds(3);
        Assert.True(intro.Done && Manager.HudVisible);
    }

    [Fact]
    public void The_pause_menu_shows_how_far_the_stars_are()
    {
        var config = Config("campaign_normal_ch1_3");
        config.CombatModeType = CombatModeTypes.CAMPAIGN;
        Enter(config, SimSystem.AutoControlStates.MANUAL);
        WaitForControl();
        var stats = CombatStatsManager.Instance!.CurrentStats;
        stats[StatTypes.USE_X_SKILLS] = 3;
        Hud.OnSettingsClick();
        var menu = UntilFront<CombatSettingsController>();
        Assert.True(Shows("Use skills 4× (3/4)") && Shows($"Win within 90 s ({Sim.TotalSeconds}/90)"));

        stats[StatTypes.USE_X_SKILLS] = 4;
        // Reads the stats again while the menu is open. With 4 of 4 skills used, just the second
        // star lights up.
        menu.SetObjectives();
        Assert.Equal([false, true, false], Scenes.All<StarObjectiveWidget>().Select(star => star.Object.FindDescendant("_Star", inactive: true)!.Active));
    }

    [Fact]
    public void A_floating_bar_shows_from_the_first_hit_or_status_and_forgets_both_in_the_pool()
    {
        EnterByHand();
        var enemy = WaitForEnemy();
        Battle.HoldSim(PauseReason.Cinematic);
        Hud.AssignHealthBar(enemy, 100, 100, 1);
        var bar = Hud.GetHealthBar(enemy)!;
        // At full health and without a status the bar stays hidden. The status alone must bring it
        // out.
        Assert.False(bar.Container.Active);

        bar.AddStatus("icon", 30, 0);
        Assert.True(bar.Container.Active);
        Hud.UpdateHealthBar(enemy, -60, 40, 100);
        // Reports 90 left after 40 were told. The bar keeps the lower value: 40 / 100 = 0.4.
        Hud.UpdateHealthBar(enemy, -10, 90, 100);
        Assert.Equal(0.4f, bar.CurrentHealthImage.Amount, 0.01);

        // The same object comes back for the new assignment, so both the status and the low health
        // must be gone from it.
        Hud.AssignHealthBar(enemy, 100, 100, 1);
        Assert.Same(bar, Hud.GetHealthBar(enemy));
        Assert.False(bar.Container.Active);
        Assert.Null(Hud.EnemyArrows.GetValueOrDefault(Leader));
    }

    [Fact]
    public void The_boss_bar_stacks_and_passes_to_the_second_boss()
    {
        EnterByHand();
        Play(() => Battle.ActorManager.GetAllActorsByTeam(1, actor => actor.Agent is not SimAgentTouch).Count > 1);
        Battle.HoldSim(PauseReason.Cinematic);
        var bosses = Battle.ActorManager.GetAllActorsByTeam(1, actor => actor.Agent is not SimAgentTouch);
        var bar = Hud.BossHealthBar;
        // With 10,000 health and at most 3000 a bar, the text says ×3. Later, 2500 fill the last
        // bar completely, which fits four bars of 2500: the one on show and three behind it.
        bosses[0].MercReg!.HealthBarMax = 3000;
        Hud.AssignBossHealthBar(bosses[0], 10_000, 10_000, 1);
        Hud.AssignBossHealthBar(bosses[1], 50, 50, 1);
        Assert.Equal(("×3", false), (bar.MultipleAmountText!.Text, Hud.CurrentMissionContainer!.Active));

        // The second boss is hurt while the bar shows the first. His 40 must be remembered, for
        // the bar takes them over once the first boss is at 0.
        Hud.UpdateHealthBar(bosses[1], -10, 40, 50);
        Hud.UpdateHealthBar(bosses[0], -7500, 2500, 10_000);
        Assert.Equal("", bar.MultipleAmountText.Text);
        Assert.Equal(1, bar.CurrentHealthImage.Amount, 0.01);

        Hud.UpdateHealthBar(bosses[0], -2500, 0, 10_000);
        Assert.Equal((true, 40), (bar.Object.Active, bar.CurrentHP));
        Hud.UpdateHealthBar(bosses[1], -40, 0, 50);
        // Only with the last boss does the bar go and the mission container return.
        Assert.Equal((false, true), (bar.Object.Active, Hud.CurrentMissionContainer.Active));
    }

    [Fact]
    public void An_actors_callouts_come_one_after_the_other_and_end_with_the_actor()
    {
        EnterByHand();
        var enemy = WaitForEnemy();
        Battle.HoldSim(PauseReason.Cinematic);
        Seconds(2);
        // All three are told in the same moment, and the actor has to show them in turn.
        foreach (var type in new[] { SimEventTypes.EVADE_SKILL, SimEventTypes.RESIST_PROC, SimEventTypes.CLEANSE_STATUS })
            Manager.OnSimEvent(new(enemy.Agent, type, null));
        Seconds(0.2);
        Assert.Equal((true, false), (Shows("Evaded"), Shows("Resisted")));
        Seconds(0.5);
        Assert.True(Shows("Resisted"));

        // The third callout is still waiting when the actor is removed, and must not come after
        // him.
        Battle.ActorManager.Actors.Remove(enemy.Agent!);
        enemy.DestroyActor(force: true);
        Seconds(0.5);
        Assert.False(Shows("Clean"));
    }

    [Fact]
    public void Misses_are_told_at_once_and_with_one_word()
    {
        EnterByHand();
        Battle.HoldSim(PauseReason.Cinematic);
        Seconds(2);
        // Two statuses form a queue, with Timid second. A miss doesn't join it but shows at once,
        // while Timid still waits.
        foreach (string status in new[] { "Slow", "Timid" })
            Manager.ShowStatusCallout(Leader, status, "Sarvik/1.0_Battle/Callouts/DebuffStatus", healthStatus: false);
        Seconds(0.1);
        for (int miss = 0; miss < 3; miss++)
            Manager.OnSimEvent(new(Leader.Agent, SimEventTypes.ACCURACY_MISS_SKILL, null));

        Seconds(0.5);
        Assert.Equal((true, false), (Shows("Missed"), Shows("Timid")));
        Seconds(0.5);
        Assert.True(Shows("Timid"));
        // Three misses one after the other would still be on show by now.
        Seconds(1);
        Assert.False(Shows("Missed"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_blow_that_reaches_one_of_two_foes_is_no_miss(bool isHitToldFirst)
    {
        EnterByHand();
        Battle.HoldSim(PauseReason.Cinematic);
        Seconds(2);
        SimEvent miss = new(Leader.Agent, SimEventTypes.ACCURACY_MISS_SKILL, null);
        SimEvent hit = new(Leader.Agent, SimEventTypes.ADJUST_HEALTH, new SimEvent.AdjustHealthInfo { amount = -5, activationType = SimSkillData.ActivationTypes.ATTACK });
        // Hit and miss belong to the same blow, so the hit cancels the word whether it is told
        // before or after.
        Manager.OnSimEvent(isHitToldFirst ? hit : miss);
        Manager.OnSimEvent(isHitToldFirst ? miss : hit);
        Seconds(0.3);
        Assert.False(Shows("Missed"));
    }

    [Fact]
    public void Quick_hits_on_a_boss_can_all_be_read()
    {
        EnterByHand();
        var boss = WaitForEnemy();
        Battle.HoldSim(PauseReason.Cinematic);
        Seconds(2);
        Hud.AssignBossHealthBar(boss, 900, 900, 1);
        // Makes the random placing repeatable.
        Rand.Seed(1);
        // 101 to 104, so the four numbers can be found by their common beginning.
        for (int damage = 101; damage <= 104; damage++)
            Manager.ShowHealthCallout(new() { targetAgentID = boss.Agent!.AgentID, amount = -damage }, SimMercAgentRegisters.AITypes.BOSS);

        var numbers = Scenes.All<BaseCalloutController>().Where(callout => callout.Text.StartsWith("10")).ToList();
        Assert.Equal(4, numbers.Count);
        // Each pair once, six in all. Two texts are apart if their distance is at least the size
        // of the text on one axis.
        foreach (var (one, other) in numbers.SelectMany((one, index) => numbers.Skip(index + 1).Select(other => (one, other))))
        {
            var apart = Vector2.Abs(one.RectTransform.Position - other.RectTransform.Position);
            Assert.True(apart.X >= one.TextSize.X || apart.Y >= one.TextSize.Y, $"{one.Text} and {other.Text} cover each other");
        }
    }

    [Fact]
    public void A_hero_without_mana_has_an_empty_bar()
    {
        EnterByHand();
        Battle.HoldSim(PauseReason.Cinematic);
        // Value and maximum are both 0, so there is no ratio to draw, and the fill must still come
        // to rest at 0.
        Leader.MercReg!.Mana = Leader.MercReg.ManaMax = 0;
        Seconds(2);
        Assert.Equal(0, Find<CombatHudCharacterWidget>()!.Object.Child("_ManaWidget/Bar/Fill")!.Get<Image>()!.Amount, 0.01);
    }

    [Fact]
    public void A_boss_too_weak_for_an_overdrive_has_an_empty_gauge()
    {
        EnterByHand();
        var boss = WaitForEnemy();
        Battle.HoldSim(PauseReason.Cinematic);
        boss.MercReg!.AIType = SimMercAgentRegisters.AITypes.BOSS;
        boss.MercReg.Health = boss.MercReg.HealthMax = 1;
        // The condition for this test: one point of health gives no room for an overdrive.
        Assert.Equal(0, boss.MercReg.OverdriveController.OverdriveMax);

        Hud.AssignBossHealthBar(boss, 1, 1, 1);
        var gauge = Hud.BossHealthBar.Object.FindDescendant("_Bar")!.Transform;
        // Starts full, so that 0 has to come from an update and can't be left over.
        gauge.LocalScale = new(1);
        Seconds(2);
        Assert.Equal(0, gauge.LocalScale.X, 0.01);
    }

    [Fact]
    public void Controls_that_the_tutorial_hides_ignore_their_keys()
    {
        EnterByHand();
        var (casts, attacks) = (Record(SimEventTypes.USE_SKILL), Record(SimEventTypes.ATTACK));
        GameEventsManager.Instance.BroadcastMessage(ON_HIDE_PLAYER_SKILL_BUTTONS);
        GameEventsManager.Instance.BroadcastMessage(ON_HIDE_BASIC_ATTACK_BUTTON);
        PressKey(Key.Q);
        PressKey(Key.Space);
        Seconds(1.5);
        Assert.Equal((0, 0), (casts.Count, attacks.Count));

        GameEventsManager.Instance.BroadcastMessage(ON_SHOW_PLAYER_SKILL_BUTTONS);
        Seconds(0.2);
        PressKey(Key.Q);
        // The same key works once its button is back, so the silence before was due to the hiding.
        Play(() => casts.Count == 1, maxSeconds: 10);
    }

    [Fact]
    public void The_objectives_pause_the_battle_until_they_go_in_any_way()
    {
        EnterByHand();
        Tap("CurrentMissionContainer");
        Seconds(0.5);
        Assert.Equal(PauseReason.Menu, Battle.PauseReasons);
        Assert.NotEqual(0, Find<MissionObjectivesScreenController>()!.CellCount());
        Assert.Empty(ScreenState.FindBrokenTexts());

        // Closes the screen from outside and not by its own button. The pause must end all the
        // same.
        WindowsManager.CloseAllOnLayer(UILayer.POPUP);
        Seconds(0.5);
        Assert.Equal(PauseReason.None, Battle.PauseReasons);
    }

    [Fact]
    public void The_hud_executor_restores_what_it_has_switched_off()
    {
        EnterByHand();
        // One executor for both calls, since PreviousValue restores what this one changed.
        var executor = new HUDExecutor();
        executor.Execute(null, new HUDExecutorData { hudVisibility = ActivationModification.Disable, allowInput = ActivationModification.Disable });
        Assert.False(Manager.HudVisible || Battle.AllowInput);
        executor.Execute(null, new HUDExecutorData { hudVisibility = ActivationModification.PreviousValue, allowInput = ActivationModification.PreviousValue });
        Assert.True(Manager.HudVisible && Battle.AllowInput);
    }

    [Fact]
    public void A_battle_of_an_unknown_mode_is_left_without_results()
    {
        EnterByHand();
        // No defined mode has this value, so the results can't be handled. The battle must still
        // be left, with exactly one error told.
        Battle.GameConfig.CombatModeType = (CombatModeTypes)99;
        Manager.OnEndMatchResults(new());
        Until(() => GameModeManager.Instance!.CurrentModeType == GameModeManager.GameModeType.TransitionMode);
        Assert.Contains("Unknown Type of CombatMode: 99", Assert.Single(Errors));
    }
}
