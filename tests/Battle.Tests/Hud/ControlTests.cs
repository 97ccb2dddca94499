/*
 * Drives a battle with pointer and keys and checks what the leader, the HUD and the simulation
 * make of it. Each test enters a battle, feeds input, lets frames pass with Seconds or Play, and
 * then compares positions, timers or recorded events. Play waits for a condition, so its
 * maxSeconds is the limit within which the effect must come. The tests stand in an abstract class
 * with the frame rate as its parameter, and the two sealed classes at the end run them at 30 and
 * at 60 frames a second.
 */
using System.Numerics;
using Brask.Gameplay.Combat;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;

namespace Brask.Tests.Battle;

public abstract class ControlTests : HudTest
{
    protected ControlTests(int frameRate) => FrameRate = frameRate;

    [Fact]
    public void A_drag_or_the_keys_move_the_leader_until_they_are_released()
    {
        EnterByHand();
        float start = Leader.AgentPosVector3.X;
        Hand.PressAt(new(640, 200));
        // The pointer goes 80 to the left of where it was pressed, so the leader's X has to fall.
        Hand.MoveTo(new(560, 200));
        Seconds(0.4);
        Hand.Release();
        Seconds(0.4);
        float left = Leader.AgentPosVector3.X;
        Assert.True(left < start - 1, $"from {start} to {left}");

        InputFeed.KeyDown(Key.Right);
        Seconds(0.4);
        InputFeed.KeyUp(Key.Right);
        Seconds(0.4);
        float right = Leader.AgentPosVector3.X;
        // The key is up since 0.4 seconds. If he still ran, this second wait would carry him more
        // than the 0.1 allowed below.
        Seconds(0.4);
        Assert.True(right > left + 1, $"from {left} to {right}");
        Assert.Equal(right, Leader.AgentPosVector3.X, 0.1);
    }

    [Fact]
    public void A_leader_who_stands_around_is_shown_the_way_until_he_goes()
    {
        EnterByHand(strong: true);
        // First the allies clear the place.
        Play(() => Leader.GoIndicator!.Active, maxSeconds: 60);
        InputFeed.KeyDown(Key.Right);
        Play(() => !Leader.GoIndicator!.Active, maxSeconds: 2);
        InputFeed.KeyUp(Key.Right);
    }

    [Fact]
    public void A_leader_who_runs_as_the_room_is_won_does_not_jump()
    {
        EnterByHand("dg_ch1_2");
        InputFeed.KeyDown(Key.W);
        var place = Leader.Transform.WorldPosition;
        float step = 0;
        // The right side is worked out before either variable is set, so step is the way from the
        // last check to this one. At the end it holds the step in which the transition was first
        // seen.
        Play(() =>
        {
            (step, place) = (Vector3.Distance(place, Leader.Transform.WorldPosition), Leader.Transform.WorldPosition);
            // Repeated on each check, so that foes who join later run out of life too.
            foreach (var foe in Battle.ActorManager.GetAllActorsByTeam(1))
                foe.MercReg?.LifeSpan = 1;
            return Sim.Dungeon.InTransition;
        });
        // The lower bound proves that he was still running, the upper one that he was not moved in
        // one go.
        Assert.InRange(step, 0.05f, 0.3f);
    }

    [Fact]
    public void The_combo_runs_while_attack_is_held_and_ends_after_the_release()
    {
        EnterByHand();
        var attacks = Record(SimEventTypes.ATTACK);
        // A mere tap: one attack within two seconds, and none left pending.
        PressKey(Key.Space);
        Seconds(2);
        Assert.Single(attacks);
        Assert.False(Leader.MercReg!.SkillLoadout.HasPendingBasicAttack());

        // Held until the second clip of the combo shows, which the tap above must not lead to.
        // After the release, the animator has to come back to a state from which a combo can
        // start.
        Hand.PressAt(ScreenState.CenterOf(Hud.BasicAttackButton!));
        Play(() => Leader.AnimControl!.Animator!.Current.Is("an_chr_combo2"), maxSeconds: 10);
        Hand.Release();
        Play(() => CombatHudAttackButton.CanPlayAttackCombo(Leader.AnimControl!.Animator!.Current), maxSeconds: 3);
    }

    [Fact]
    public void A_pause_stops_arrows_and_blows_in_mid_air()
    {
        Enter(Config(FIRST_LEVEL, strong: false, "maren_wind"));
        FXProjectileTest? arrow = null;
        Play(() => (arrow = Scenes.All<FXProjectileTest>().FirstOrDefault(projectile => projectile.inFlight)) != null);
        Battle.PauseSim();
        // Look joins the arrow's place and the time of each running Move in one string, so a
        // single comparison finds anything that went on during the pause.
        string before = Look();
        Seconds(1);
        Assert.Equal(before, Look());
        Battle.ResumeSim();
        // Also true when Live returns null, so an arrow that is gone counts as landed.
        Play(() => arrow.Live()?.inFlight != true, maxSeconds: 3);

        string Look() => $"{arrow!.flightInstance!.Transform.WorldPosition} {string.Join(' ', Scenes.All<Move>().Select(move => move.CurrentTime))}";
    }

    [Fact]
    public void A_dodge_shows_its_cooldown_and_a_paused_battle_ignores_the_key()
    {
        EnterByHand();
        PressKey(Key.Escape);
        // Pressed while the menu is open. A timer of 0 after the menu has closed shows that the
        // key was neither obeyed nor kept for later.
        PressKey(Key.LeftShift);
        Assert.Equal(PauseReason.Menu, Battle.PauseReasons);
        Tap("ID_CONTINUE");
        Seconds(0.5);
        Assert.Equal(0, Leader.MercReg!.DodgeController.DodgeRechargeTimer);

        PressKey(Key.LeftShift);
        Seconds(0.2);
        // One digit, a separator and one digit, such as 1.5 or 1,5, since the separator depends on
        // the culture.
        Assert.Matches(@"^\d[.,]\d$", Find<CombatHudDodgeButton>()!.GetInChildren<Label>()!.Text);
    }

    [Fact]
    public void A_dodge_that_is_pressed_a_moment_too_early_still_comes()
    {
        EnterByHand();
        var dodge = Leader.MercReg!.DodgeController;
        PressKey(Key.LeftShift);
        // Less than 300 is left here, so a timer above 300 after the next press can only come from
        // a second dodge.
        Play(() => dodge.DodgeRechargeTimer is > 0 and < 300, maxSeconds: 5);
        PressKey(Key.LeftShift);
        Play(() => dodge.DodgeRechargeTimer > 300, maxSeconds: 1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_dodge_goes_where_a_key_points_that_is_pressed_with_it(bool attacks)
    {
        EnterByHand();
        WaitForEnemy();
        if (attacks)
        {
            PressKey(Key.Space);
            Play(() => Leader.MercReg!.UsingAttackSkill, maxSeconds: 5);
        }

        float start = Leader.AgentPosVector3.X;
        // The dodge key goes down first and the arrow after it, yet the dodge must go left. With
        // attacks, it also has to break into a blow that has begun.
        InputFeed.KeyDown(Key.LeftShift);
        InputFeed.KeyDown(Key.Left);
        Play(() => Leader.MercReg!.DodgeController.DodgeMoving, maxSeconds: 5);
        InputFeed.KeyUp(Key.LeftShift);
        InputFeed.KeyUp(Key.Left);
        Seconds(0.5);
        Assert.True(Leader.AgentPosVector3.X < start - 2, $"From {start} to {Leader.AgentPosVector3.X}");
    }

    [Fact]
    public void A_portrait_or_its_key_changes_the_leader_the_ring_and_the_skills()
    {
        EnterByHand();
        var first = Leader;
        Hand.Tap(Scenes.All<CombatHudPortrait>().Single(portrait => portrait.Actor!.MercReg!.TeamIndex == 1));
        Seconds(0.3);
        // TeamIndex stays with the hero, while slot 0 goes to whoever leads. The ring has to move
        // from the old leader to the new one.
        Assert.Equal((1, Leader), (Leader.MercReg!.TeamIndex, Slot(0).Actor));
        Assert.Equal((false, true), (first.Indicator!.Active, Leader.Indicator!.Active));

        PressKey(Key.Pad3);
        Seconds(0.3);
        Assert.Equal(2, Leader.MercReg!.TeamIndex);

        // With the HUD hidden, the key for the first hero must do nothing, so the third one keeps
        // the lead.
        Manager.SetHudVisibility(false, true, false);
        PressKey(Key.One);
        Seconds(0.3);
        Assert.Equal(2, Leader.MercReg!.TeamIndex);
    }

    [Fact]
    public void While_the_leader_casts_nobody_is_called_and_who_is_chosen_leads_after_it()
    {
        EnterByHand();
        WaitForEnemy();
        var caster = Leader;
        // Full mana makes sure that Q can cast.
        caster.MercReg!.Mana = caster.MercReg.ManaMax;
        PressKey(Key.Q);
        Play(() => caster.MercReg.UsingSpecialSkill, maxSeconds: 5);
        // Both keys fall into the cast. The choice of the second hero is kept and carried out
        // afterwards, but the call for support is dropped: its container is still active at the
        // end, whereas a call that is heard hides it.
        PressKey(Key.Two);
        PressKey(Key.F);
        Play(() => !caster.MercReg.UsingSpecialSkill, maxSeconds: 6);
        Play(() => Leader != caster, maxSeconds: 4);
        Assert.Equal((1, true), (Leader.MercReg!.TeamIndex, Hud.SupportMercPortraitContainer!.Active));
    }

    [Fact]
    public void Who_is_chosen_while_he_casts_does_not_take_the_lead_from_one_whose_skill_is_being_aimed()
    {
        EnterByHand();
        WaitForEnemy();
        var leader = Leader;
        var chosen = Battle.ActorManager.GetAllActorsByTeam(0).Single(actor => actor.MercReg!.TeamIndex == 1).MercReg!;
        leader.MercReg!.Mana = leader.MercReg.ManaMax;
        chosen.Mana = chosen.ManaMax;
        // The hero doesn't lead, so no key casts for him and the command goes straight to the
        // simulation.
        Battle.AddSimSystemCommand(new SimCommand_UseSkill(Sim.TotalTicks, chosen.GetPosition(), FIntVector2.Zero, chosen.AgentID, 0, castImmediate: true));
        Play(() => chosen.UsingSpecialSkill, maxSeconds: 5);
        PressKey(Key.Two);
        // Dragging from the first slot into the field starts to aim the leader's skill. The cast
        // of the chosen hero ends during this drag, which is when he would otherwise take the
        // lead.
        Hand.PressAt(ScreenState.CenterOf(Slot(0).Object));
        Hand.MoveTo(new(640, 300));
        Assert.True(Hud.SkillController.IsDragging);
        Play(() => !chosen.UsingSpecialSkill, maxSeconds: 6);
        Seconds(0.5);
        Assert.Equal((leader, true), (Leader, Hud.SkillController.IsDragging));
    }

    [Fact]
    public void The_support_hero_comes_once_takes_the_lead_and_leaves()
    {
        EnterByHand();
        var support = Hud.SupportMercPortrait!.Actor!;
        PressKey(Key.F);
        Play(() => Leader == support, maxSeconds: 20);
        // The container goes as soon as he is called, so he can't be called twice.
        Assert.False(Hud.SupportMercPortraitContainer!.Active);
        Assert.Equal(support, Slot(0).Actor);

        Play(() => Scenes.All<CombatHudPortrait>().TrueForAll(portrait => portrait.Actor != support), maxSeconds: 60);
    }

    [Fact]
    public void A_click_on_an_enemy_makes_it_the_partys_target()
    {
        Enter(control: SimSystem.AutoControlStates.SIMPLE);
        // Waits until the target is within 2 units of the leader, whom the camera shows, before
        // its place is turned into a screen point.
        Play(() => Battle.ActorManager.GetLeaderCombatTarget() is { } target && Vector3.Distance(target.AgentPosVector3, Leader.AgentPosVector3) < 2, maxSeconds: 30);
        var enemy = Battle.ActorManager.GetLeaderCombatTarget()!;
        // Half a unit above the enemy's origin, to hit the body and not the ground at its feet.
        var point = SarvikCameraManager.RenderCam!.WorldToScreen(enemy.Transform.WorldPosition + Vector3.UnitY * 0.5f);
        InputFeed.Click(new(point.X, point.Y));
        Play(() => Sim.AITargetController.TeamTarget == enemy.Agent!.AgentID, maxSeconds: 1);
        Assert.True(Hud.PartyTargetReticle!.ActiveInTree);
    }
}

public sealed class ControlAt30FramesTests() : ControlTests(30);

public sealed class ControlAt60FramesTests() : ControlTests(60);
