/*
 * Exercises the skill bar through pointer and keys, and checks the outcome in recorded events,
 * serialized commands or the state of the slots. Most tests enter by hand, start recording, press
 * or drag a slot, advance some frames and then compare. Recording has to start before the input,
 * since a Recorder only gets events from its registration on. The tests sit in an abstract class,
 * and two sealed classes at the end run them at 30 and at 60 frames a second.
 */
using System.Numerics;
using Brask.Gameplay.Combat;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;

namespace Brask.Tests.Battle;

public abstract class SkillBarTests : HudTest
{
    /// <summary>
    /// Seconds and Frame derive their steps from FrameRate, so it is set before a test method runs.
    /// </summary>
    protected SkillBarTests(int frameRate) => FrameRate = frameRate;

    private const string NoMana = "Not enough mana yet";

    /// <summary>The drag limit in window pixels.</summary>
    private static float LimitPixels => Manager.SkillDragLimit / Slot(0).Transform.WorldScale.X;

    [Theory]
    [InlineData(0.5f, 0.5f)]
    [InlineData(1.5f, 1)]
    public void A_drag_aims_in_proportion_up_to_the_skills_range(float partOfLimit, float partOfRange)
    {
        EnterByHand(FIRST_LEVEL, strong: true, "runa_fire");
        var proxy = Leader.SkillProxys["ember_slash"][0];
        // Pattern range and command targets are in hundredths of a world unit. Half the drag limit
        // gives half the range, while one and a half times the limit is capped at the full range.
        var aimed = Leader.Transform.WorldPosition - Vector3.UnitX * (partOfRange * proxy.GetPatternRange() / 100);

        Hand.Fling(Slot(0).Rect, new(-partOfLimit * LimitPixels, 0));
        Seconds(0.2);

        var cast = Assert.Single(Sim.GetSerializedCommands().OfType<SimCommand_UseSkill>());
        Assert.True(cast.CastImmediate);
        Assert.Equal(-1, cast.TargetVecX.ToFloat(), 0.02);
        Assert.Equal(aimed.X, cast.TargetX.ToFloat() / 100, 0.05f);
    }

    [Fact]
    public void A_drag_too_far_and_a_hold_cast_nothing_and_leave_the_bar_usable()
    {
        EnterByHand();
        var casts = Record(SimEventTypes.USE_SKILL);
        var shape = Leader.SkillProxys["ember_slash"][0].Shape!;
        var center = ScreenState.CenterOf(Slot(0).Object);
        Hand.PressAt(center);
        // 400 pixels lie beyond the distance at which the aim turns into a cancel, which the
        // colour of the shape confirms before the release.
        Hand.MoveTo(center + new Vector2(-400, 0));
        Frame(2);
        Assert.Equal(UIColorsHelper.PlayerColors!.CancelColor, shape.Color);
        Hand.Release();

        Hand.PressAt(center);
        // Holding still for 0.6 seconds opens the description instead of casting, and the release
        // must only close it.
        Seconds(0.6);
        Assert.True(Shows("Hits all foes in an arc"));
        Hand.Release();
        Seconds(1);
        Assert.Equal((0, false, false), (casts.Count, shape.Object.Active, Shows("Hits all foes in an arc")));

        // The key has to work after both aborted presses, which shows that neither left the bar
        // locked.
        PressKey(Key.Q);
        Play(() => casts.Count == 1, maxSeconds: 10);
    }

    [Fact]
    public void An_aim_that_the_game_cancels_casts_nothing_when_released_over_the_slot()
    {
        EnterByHand();
        // Listening for the queued command rather than the cast also catches a cast that would be
        // refused or delayed later.
        var commands = Record(SimEventTypes.QUEUE_SKILL);
        var center = ScreenState.CenterOf(Slot(0).Object);
        Hand.PressAt(center);
        Hand.MoveTo(center + new Vector2(-20, 0));
        Frame(2);
        Assert.True(Hud.SkillController.IsDragging);

        // The pointer is still down here, so the release that follows must count neither as the
        // end of an aim nor as a tap on the slot.
        Hud.CancelUseSkills();
        Hand.Release();
        Seconds(0.5);
        Assert.Empty(commands);
    }

    [Fact]
    public void The_cooldown_counts_seconds_and_a_second_cast_waits_for_it()
    {
        EnterByHand();
        var casts = Record(SimEventTypes.USE_SKILL);
        var countdown = Slot(0).Object.FindDescendant("_CooldownText")!.Get<Label>()!;
        PressKey(Key.Q);
        Play(() => countdown.Text != "", maxSeconds: 10);
        Assert.InRange(int.Parse(countdown.Text), 8, 9);

        // Full mana leaves the cooldown as the only thing that can hold the second cast back.
        Leader.MercReg!.Mana = Leader.MercReg.ManaMax;
        PressKey(Key.Q);
        Seconds(4);
        // After 4 seconds a countdown that began at 8 or 9 has to show 4 or 5; a second cast would
        // have started it again.
        Assert.InRange(int.Parse(countdown.Text), 4, 5);
        Assert.Single(casts);
    }

    [Fact]
    public void After_a_cast_the_heros_other_skill_can_follow()
    {
        EnterByHand(FIRST_LEVEL, strong: true, "runa_fire");
        var casts = Record(SimEventTypes.USE_SKILL);
        Hand.Tap(Slot(0));
        Play(() => casts.Count == 1, maxSeconds: 10);

        Leader.MercReg!.Mana = Leader.MercReg.ManaMax;
        // The bar is locked for as long as the first skill lasts.
        Play(() =>
        {
            // Tapping again with each check avoids guessing when the lock ends, as a tap during
            // the lock has no effect.
            Hand.Tap(Slot(1));
            return casts.Count == 2;
        }, maxSeconds: 10);
    }

    [Fact]
    public void Mana_is_reserved_for_a_cast_and_freed_when_the_simulation_drops_it()
    {
        EnterByHand(FIRST_LEVEL, strong: true, "runa_fire");
        var hero = Leader.MercReg!;
        // While the simulation is held, the first command stays pending and no mana is spent, so
        // only a reservation can make the second tap fail.
        Battle.HoldSim(PauseReason.Cinematic);
        // One point short of both: with costs of 30 and 40 this gives 69, of which the first tap
        // reserves 30 and leaves 39 for a skill that needs 40.
        hero.Mana = Slot(0).ManaCost + Slot(1).ManaCost - 1;
        Hand.Tap(Slot(0));
        Hand.Tap(Slot(1));
        Assert.True(Shows(NoMana));

        // Without mana at its tick, the command is refused without any event.
        hero.Mana = 0;
        Battle.ReleaseSim(PauseReason.Cinematic);
        Seconds(0.3);
        // Exactly the cost of the second skill, so any reservation left over from the dropped
        // command would block this cast.
        hero.Mana = Slot(1).ManaCost;
        var casts = Record(SimEventTypes.USE_SKILL);
        Hand.Tap(Slot(1));
        Play(() => casts.Count == 1, maxSeconds: 3);
    }

    [Fact]
    public void A_pause_during_a_drag_calls_it_off()
    {
        EnterByHand();
        var casts = Record(SimEventTypes.USE_SKILL);
        var center = ScreenState.CenterOf(Slot(0).Object);
        Hand.PressAt(center);
        Hand.MoveTo(center + new Vector2(-50, 0));
        Frame(2);
        PressKey(Key.Escape);
        UntilFront<CombatSettingsController>();
        // The pointer is let go while the settings are in front, and the aim must not come back to
        // life once the battle continues.
        Hand.Release();
        Tap("Continue");
        Seconds(1);
        Assert.Empty(casts);
    }

    [Fact]
    public void A_leader_change_during_a_drag_ends_the_drag()
    {
        EnterByHand();
        var center = ScreenState.CenterOf(Slot(0).Object);
        Hand.PressAt(center);
        Hand.MoveTo(center + new Vector2(-50, 0));
        Frame(2);
        Assert.True(Hud.SkillController.IsDragging);

        // The change goes straight to the simulation, so the pointer stays down and the drag meets
        // a new leader.
        Battle.AddSimSystemCommand(new SimCommand_ChangeLeader(Sim.TotalTicks, 0, 1));
        Seconds(0.3);
        Hand.Release();
        Assert.False(Hud.SkillController.IsDragging);
    }

    [Fact]
    public void An_older_banners_time_does_not_close_a_newer_banner()
    {
        EnterByHand(FIRST_LEVEL, strong: true, "runa_fire");
        var banner = Hud.SkillController.SkillTimer!;
        banner.StartTimer(Slot(0).SkillData, null, 0, limit: 1);
        Seconds(0.7);
        // The first banner would end at 1 second and the second, started at 0.7, at 1.7. It must
        // therefore be open at 1.5 and closed at 2.1.
        banner.StartTimer(Slot(1).SkillData, null, 1, limit: 1);
        Seconds(0.8);
        Assert.True(banner.Object.Active);
        Seconds(0.6);
        Assert.False(banner.Object.Active);
    }

    [Fact]
    public void Holding_an_allys_slot_and_releasing_over_another_chooses_that_skill()
    {
        EnterByHand(FIRST_LEVEL, strong: true);
        var ally = Battle.ActorManager.GetAllActorsByTeam(0).Single(actor => actor.MercReg!.TeamIndex == 1);
        var swap = UIPrefabsManager.Load<CombatHudSkillSwap>(Const.BATTLE_DIR + "AllySkillHud")!;
        swap.Object.SetParent(Hud.Object);
        // The prefab comes without skills, so each slot is bound to the ally's skill of the same
        // index before the pointer uses it.
        foreach (var (index, slot) in swap.SkillSlots.Index())
            slot.Init(ally, ally.SkillController!.SkillDatas[index], null, index, Hud.SkillController, false, Hud.SkillController);
        Frame(2);

        Hand.PressAt(ScreenState.CenterOf(swap.Object));
        // The choice opens only after the press has been held for a while; moving on before Ready
        // would not test the selection.
        Play(() => swap.Ready, maxSeconds: 2);
        Hand.MoveTo(ScreenState.CenterOf(swap.SkillSlots[1].Object));
        Hand.Release();
        Seconds(0.3);

        Assert.Equal(1, ally.MercReg!.SkillLoadout.AllySelectedSkillIndex);
        // Only the chosen slot stays visible after the release.
        Assert.Equal([false, true], swap.SkillSlots.Select(slot => slot.Object.Active));
    }

    [Fact]
    public void An_aimed_cone_covers_the_enemies_in_front_of_it_and_not_those_behind()
    {
        EnterByHand();
        var enemy = WaitForEnemy();
        var proxy = Leader.SkillProxys["ember_slash"][0];
        // Places the enemy relative to the leader and refreshes the preview directly. No frame
        // runs in between, so the simulation cannot move either of them before Targets is read.
        bool Covers(Vector3 place)
        {
            enemy.Transform.WorldPosition = Leader.Transform.WorldPosition + place;
            proxy.UpdatePlacement(Vector3.UnitX, showPreview: true, valid: true);
            proxy.LateUpdate();
            return proxy.Targets.Contains(enemy);
        }

        // With 2 ahead, 1.9 to the side is inside and 2.1 outside, which puts the edge between
        // about 43.5 and 46.4 degrees from the aim. The last two places are behind the leader and
        // out of reach.
        Assert.Equal([true, true, false, false, false], new Vector3[] { new(2, 0, 0), new(2, 0, 1.9f), new(2, 0, 2.1f), new(-2, 0, 0), new(5, 0, 0) }.Select(Covers));
    }

    [Fact]
    public void A_siege_talent_is_cast_only_in_its_kind_of_room()
    {
        var config = Config("siege", strong: true);
        var talent = Gamedata.CastleTalents.FindByPK("attack_pebbles")!;
        // The talent has to be in the config before the battle is entered, which is why
        // EnterByHand cannot be used here.
        config.SimInputSiegeV3!.PlayerTalents.Add(new() { ID = talent.ID, Level = 1 });
        Enter(config, SimSystem.AutoControlStates.MANUAL);
        WaitForControl();
        var slot = Hud.PlayerSkillController!.GetInChildren<CombatHudSkillSlot>()!;

        // A section that the talent does not list: the key must show the reason and leave the slot
        // unspent.
        Hud.UpdateSiegeSectionLocation("nowhere");
        PressKey(Key.X);
        Assert.True(Shows("That does not work in this room") && !slot.Expired);

        Hud.UpdateSiegeSectionLocation(talent.UseLocation[0]);
        // A different key from the one above, so both have to reach the same slot.
        PressKey(Key.Pad7);
        Assert.True(slot.Expired);
        Play(() => Battle.ActorManager.Actors.Keys.Any(agent => agent is SimAgentPersistentSkill { IsSiegeSkill: true }), maxSeconds: 2);
    }

    [Fact]
    public void A_siege_talent_lands_where_it_hurts_even_while_the_leader_runs()
    {
        Enter(control: SimSystem.AutoControlStates.MANUAL);
        Battle.ActorManager.LoadSiegeSkills([new() { ID = "attack_pebbles", Level = 1 }]);
        // The leader must really be moving before the skill is used, because at rest a stone
        // placed relative to him would look right as well.
        Play(() =>
        {
            Leader.ManualMove(1, 0);
            return Leader.Velocity.X > 0.05f;
        }, maxSeconds: 5);

        Battle.AddSimSystemCommand(new SimCommand_UseSiegeSkill(Sim.TotalTicks, SimAgentController.PLAYER_TEAM, Leader.AgentPosition, 0, "siege_pebbles", 0));
        SimAgentPersistentSkill? stone = null;
        Play(() =>
        {
            // The move is renewed with each check so that he keeps running until the stone exists.
            Leader.ManualMove(1, 0);
            stone = Battle.ActorManager.Actors.Keys.OfType<SimAgentPersistentSkill>().FirstOrDefault();
            return stone != null;
        }, maxSeconds: 2);
        var shown = Scenes.All<Particles>().Single(particles => particles.Source?.Id == "effects/siege-pebbles");
        // The effect must stand where the simulation has put the stone, converted to world units,
        // and not trail after the leader.
        Assert.Equal(EngineSimMathUtils.ToVector3SimToWorld(stone!.Registers.GetPosition()), shown.Transform.WorldPosition);
    }
}

/// <summary>
/// Runs the inherited tests with coarse steps: half a second is 15 frames.
/// </summary>
public sealed class SkillBarAt30FramesTests() : SkillBarTests(30);

/// <summary>
/// Runs the same tests with twice as many steps, so half a second is 30 frames.
/// </summary>
public sealed class SkillBarAt60FramesTests() : SkillBarTests(60);
