/*
 * Checks how a held or tapped attack finds its foe, walks to him, strikes and stops, at 30 and at
 * 60 frames a second. Most tests begin with EnterWithFoe, which freezes the foes and puts one at a
 * known distance, then move others with Place and press Space. StartSwing leaves the key down, so
 * what follows happens under a held attack. Results are read from two sides that can disagree: the
 * simulation's health and events, and the animator through IsSwinging. Kill and Place write into
 * the simulation directly, so the tests let time pass before they look at the effect.
 */
using System.Numerics;
using Brask.Gameplay.Combat;
using Brask.Sarvik.DevTools;
using Brask.Simulation;
using Engine;

namespace Brask.Tests.Battle;

/// <summary>A leader who is played by hand comes to his foe by himself, but only to one who is near.</summary>
public abstract class HeldAttackTests : HudTest
{
    protected HeldAttackTests(int frameRate) => FrameRate = frameRate;

    [Theory]
    [InlineData("runa_fire", 2.5f)]
    [InlineData("runa_fire", 10)]
    [InlineData("maren_wind", 8)]
    public void The_first_blow_of_a_held_attack_reaches_a_near_foe(string hero, float distance)
    {
        var foe = EnterWithFoe(hero, distance);
        var misses = Record(SimEventTypes.ACCURACY_MISS_SKILL);
        InputFeed.KeyDown(Key.Space);
        // Any loss of health will do, but it must come without a miss before it. Distances are
        // metres of 100 units, so 10 puts the foe 1000 units ahead.
        Play(() => foe.MercReg!.Health < foe.MercReg.HealthMax, maxSeconds: 5);
        Assert.Empty(misses);
    }

    /// <summary>The simulation would go on to the second stab, which the figure no longer shows.</summary>
    [Fact]
    public void A_tap_strikes_only_the_blow_that_is_seen()
    {
        var foe = EnterWithFoe("tove_evil", 1.2f);
        // Each change of health is one event, so a second stab would make two, even if nothing of
        // it were seen.
        var blows = Record(SimEventTypes.ADJUST_HEALTH);
        PressKey(Key.Space);
        Seconds(2);
        Assert.True(foe.MercReg!.Health < foe.MercReg.HealthMax);
        Assert.Single(blows);
    }

    [Fact]
    public void Who_strikes_at_nobody_near_swings_once_and_stays_where_he_is()
    {
        EnterWithFoe("runa_fire", 14);
        var start = Leader.AgentPosVector3;
        var misses = Record(SimEventTypes.ACCURACY_MISS_SKILL);
        // The key stays down for the three seconds. One miss in that time means that he didn't
        // swing on, and the short way below that he didn't set out for the foe 14 metres off.
        StartSwing();
        Seconds(3);
        Assert.Single(misses);
        Assert.InRange(Vector3.Distance(start, Leader.AgentPosVector3), 0, 1.5f);
    }

    [Fact]
    public void A_leader_who_finds_the_way_himself_also_does_so_while_attack_is_held()
    {
        var foe = EnterWithFoe("runa_fire", 9);
        // Entered in manual control and switched afterwards. The same run to the foe must work
        // when the leader also steers himself.
        Battle.SetAutoControls(SimSystem.AutoControlStates.SIMPLE);
        Battle.UpdateSimAutoControls();
        var misses = Record(SimEventTypes.ACCURACY_MISS_SKILL);
        InputFeed.KeyDown(Key.Space);
        Play(() => foe.MercReg!.Health < foe.MercReg.HealthMax, maxSeconds: 5);
        Assert.Empty(misses);
    }

    /// <summary>In "Auto move", the leader may begin a combo by himself while the one that the button has left blends out.</summary>
    [Fact]
    public void The_end_of_a_held_attack_does_not_hide_the_swings_that_follow()
    {
        var foe = EnterWithFoe("zeba_wind", 4);
        var next = Battle.ActorManager.GetAllActorsByTeam(1).Find(actor => actor != foe && actor.MercReg is { Active: true })!;
        Battle.SetAutoControls(SimSystem.AutoControlStates.SIMPLE);
        Battle.UpdateSimAutoControls();
        InputFeed.KeyDown(Key.Space);
        // Both sides must agree before the foe falls: the simulation has taken the attack from the
        // button, and the figure shows it.
        Play(() => Leader.MercReg!.SkillLoadout.IsBasicAttackTriggeredByUser && IsSwinging, maxSeconds: 3);
        Play(() => foe.MercReg!.Health < foe.MercReg.HealthMax, maxSeconds: 1);
        Kill(foe);
        Play(() => foe.MercReg!.Health < 1, maxSeconds: 1);
        Seconds(0.1);
        // The next foe appears 1.5 metres ahead, so the leader has somebody to begin a new combo
        // on.
        Place(next, 0, 150);
        int hiddenFrames = 0;
        for (int frame = 0; frame < 3 * FrameRate; frame++)
        {
            Frame();
            // Counts frames in a row in which the simulation attacks and the figure shows no
            // swing. One good frame sets it back to 0. The limit of 0.3 seconds is 9 frames at 30
            // a second and 18 at 60, which leaves room for blending.
            hiddenFrames = Leader.MercReg!.UsingAttackSkill && !IsSwinging ? hiddenFrames + 1 : 0;
            Assert.InRange(hiddenFrames, 0, 0.3 * FrameRate);
        }
    }

    [Fact]
    public void Who_lets_go_on_the_way_stops()
    {
        var foe = EnterWithFoe("runa_fire", 6);
        InputFeed.KeyDown(Key.Space);
        Seconds(0.5);
        InputFeed.KeyUp(Key.Space);
        Seconds(2);
        Assert.Equal(foe.MercReg!.HealthMax, foe.MercReg.Health);
        // He began 6 metres away. Below 5.5 he has really set out, and above 2.5 he has stopped
        // short of a blow.
        Assert.InRange(Vector3.Distance(foe.AgentPosVector3, Leader.AgentPosVector3), 2.5f, 5.5f);
    }

    [Fact]
    public void A_blow_whose_foe_has_just_fallen_strikes_another_one_in_reach()
    {
        var foe = EnterWithFoe("runa_fire", 1.5f);
        var other = Battle.ActorManager.GetAllActorsByTeam(1).Find(actor => actor != foe && actor.MercReg is { Active: true })!;
        // The other foe stands 1.6 metres to the left, in reach without a step.
        Place(other, -160, 0);
        StartSwing();
        Seconds(0.1);
        Kill(foe);
        Play(() => foe.MercReg!.Health < 1, maxSeconds: 1);
        // Only 0.2 seconds after the death is the other foe hurt already, so the swing that was
        // under way has to land on him.
        Seconds(0.2);
        Assert.True(other.MercReg!.Health < other.MercReg.HealthMax);
    }

    /// <summary>A second order on the same foe would count as one to the whole party.</summary>
    [Fact]
    public void Whose_foe_has_fallen_turns_to_the_next_one_without_his_party()
    {
        var foe = EnterWithFoe("runa_fire", 1.5f);
        var other = Battle.ActorManager.GetAllActorsByTeam(1).Find(actor => actor != foe && actor.MercReg is { Active: true })!;
        Place(other, -160, 0);
        // Recorded from here on, so orders given while the battle was set up don't count.
        var partyOrders = Record(SimEventTypes.TEAM_COMBAT_TARGET);
        StartSwing();
        Kill(foe);
        Play(() => other.MercReg!.Health < other.MercReg.HealthMax, maxSeconds: 3);
        Assert.Empty(partyOrders);
    }

    [Fact]
    public void Who_loses_the_last_near_foe_leaves_the_swing_and_waits_for_the_next()
    {
        var foe = EnterWithFoe("runa_fire", 1.5f);
        var next = Battle.ActorManager.GetAllActorsByTeam(1).Find(actor => actor != foe && actor.MercReg is { Active: true })!;
        StartSwing();
        Kill(foe);
        // The other foes are 25 metres off, so the swing has to end although the key is still
        // down.
        Play(() => !IsSwinging, maxSeconds: 1);
        for (int frame = 0; frame < 2 * FrameRate; frame++)
        {
            Frame();
            Assert.False(IsSwinging);
        }
        // Now 3 metres away. The same press must be enough to reach and strike him.
        Place(next, 0, 300);
        Play(() => next.MercReg!.Health < next.MercReg.HealthMax, maxSeconds: 3);
    }

    [Fact]
    public void Who_strikes_the_last_blow_ends_his_combo()
    {
        EnterWithFoe("runa_fire", 1.5f, "campaign_normal_ch2_3");
        // Kill needs a MercReg on each actor of the team. The boss comes only after these foes, so
        // FindBoss gives null at first.
        Battle.ActorManager.GetAllActorsByTeam(1).ForEach(Kill);
        SimMercAgentRegisters? boss = null;
        Play(() => (boss = FindBoss()) != null, maxSeconds: 20);
        // Puts the leader 2 metres in front of the boss, who has one point of health left, so that
        // the first blow ends the match.
        Leader.MercReg!.SetPosition(boss!.GetPosition() - new FIntVector2(0, 200));
        boss.Health = 1;
        InputFeed.KeyDown(Key.Space);
        Play(() => Battle.HasMatchEnded, maxSeconds: 20);

        // The step that struck the last blow, or null if none is active. From then on each frame
        // may show this step or none: after step 1, another 1 passes and a 2 fails. After null,
        // any swing fails.
        int? lastSwing = Leader.AnimControl!.ActiveComboStep;
        for (int frame = 0; frame < 1.5 * FrameRate; frame++)
        {
            Frame();
            Assert.True(Leader.AnimControl.ActiveComboStep is not { } swing || swing == lastSwing);
        }
    }

    /// <summary>
    /// At 1.2 metres he is already striking when S is pressed, at 9 he has had a run to make.
    /// Steering must win in both cases.
    /// </summary>
    [Theory]
    [InlineData(1.2f)]
    [InlineData(9)]
    public void Who_steers_away_walks_though_attack_is_held(float distance)
    {
        EnterWithFoe("runa_fire", distance);
        InputFeed.KeyDown(Key.Space);
        Seconds(1);
        float start = Leader.AgentPosVector3.Z;
        InputFeed.KeyDown(Key.S);
        Seconds(1.5);
        Assert.True(Leader.AgentPosVector3.Z < start - 1, $"From {start} to {Leader.AgentPosVector3.Z}");
    }

    [Fact]
    public void A_leader_runs_to_the_foe_whom_the_player_clicked_though_another_is_nearer()
    {
        var foe = EnterWithFoe("runa_fire", 5);
        var other = Battle.ActorManager.GetAllActorsByTeam(1).Find(actor => actor != foe && actor.MercReg is { Active: true })!;
        // About 1.9 metres away against 5, so a choice by distance alone would take this one.
        Place(other, -180, 50);
        // Hands over the object of the foe's collider, as a click on him would.
        Battle.ActorManager.OnActorSelect(foe.GetInChildren<Collider>()!.Object);
        InputFeed.KeyDown(Key.Space);
        Play(() => foe.MercReg!.Health < foe.MercReg.HealthMax, maxSeconds: 3);
        Assert.Equal(other.MercReg!.HealthMax, other.MercReg.Health);
    }

    /// <summary>For some seconds nobody chooses him by himself.</summary>
    [Theory]
    [InlineData(-130, SimSystem.AutoControlStates.MANUAL)]
    [InlineData(-400, SimSystem.AutoControlStates.MANUAL)]
    [InlineData(-400, SimSystem.AutoControlStates.SIMPLE)]
    public void A_foe_whom_the_player_clicked_is_struck_also_while_he_hides(int place, SimSystem.AutoControlStates control)
    {
        var other = EnterWithFoe("runa_fire", 1.5f);
        var chosen = Battle.ActorManager.GetAllActorsByTeam(1).Find(actor => actor != other && actor.MercReg is { Active: true })!;
        // 1.3 metres is nearer than the foe in front at 1.5, while 4 metres makes the leader pass
        // him by and walk.
        Place(chosen, place, 0);
        Battle.SetAutoControls(control);
        Battle.UpdateSimAutoControls();
        Battle.ActorManager.OnActorSelect(chosen.GetInChildren<Collider>()!.Object);
        Seconds(0.2);
        // The order must arrive before he hides, hence the short wait above.
        chosen.MercReg!.PropEffects.AddBuff("lights_out_gone", 1);
        InputFeed.KeyDown(Key.Space);
        Play(() => chosen.MercReg.Health < chosen.MercReg.HealthMax / 2, maxSeconds: 4);
        // The buff must still be there, or he might have been struck only after he had come out
        // again.
        Assert.True(chosen.MercReg.PropEffects.HasStatBuff(SimPropertyEffectData.STAT_TYPES_TRICK));
    }

    /// <summary>The new leader has his party's order, but the player has clicked nobody for him.</summary>
    [Fact]
    public void Who_takes_over_the_lead_strikes_the_foe_beside_him_while_that_of_his_party_hides()
    {
        EnterByHand(FIRST_LEVEL, strong: false, "runa_fire", "tove_evil");
        var foe = WaitForEnemy();
        var foes = Battle.ActorManager.GetAllActorsByTeam(1);
        var ordered = foes.Find(actor => actor != foe && actor.MercReg is { Active: true })!;
        foes.ForEach(actor => actor.MercReg?.SetWait(-1));
        foes.ForEach(actor => Place(actor, 0, 2500));
        Place(ordered, -400, 0);
        // The second click on the same foe turns the leader's order into one for the whole party.
        for (int click = 0; click < 2; click++)
        {
            Battle.ActorManager.OnActorSelect(ordered.GetInChildren<Collider>()!.Object);
            Seconds(0.2);
        }
        var first = Leader;
        PressKey(Key.Two);
        Play(() => Leader != first, maxSeconds: 3);
        // Place counts from whoever leads now, so both foes are set again after the change: the
        // ordered one 4 metres to the side, the other 1.2 metres ahead.
        Place(ordered, -400, 0);
        Place(foe, 0, 120);
        ordered.MercReg!.PropEffects.AddBuff("lights_out_gone", 1);
        InputFeed.KeyDown(Key.Space);
        Play(() => foe.MercReg!.Health < foe.MercReg.HealthMax, maxSeconds: 2);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_fights_far_from_the_foe_of_his_party_leaves_it_its_order(bool hides)
    {
        var foe = EnterWithFoe("runa_fire", 1.5f);
        // Needs two more active foes: the first stands 16 metres off as the party's target, the
        // second 1.6 metres off as the leader's next.
        var foes = Battle.ActorManager.GetAllActorsByTeam(1).FindAll(actor => actor != foe && actor.MercReg is { Active: true });
        Place(foes[0], -1600, 0);
        Place(foes[1], -160, 0);
        Sim.AITargetController.TeamTarget = foes[0].Agent!.AgentID;
        StartSwing();
        // Hidden or dead, the foe in front is lost to the leader. He must turn to the near one
        // without touching the party's target.
        if (hides)
            foe.MercReg!.PropEffects.AddBuff("lights_out_gone", 1);
        else
            Kill(foe);
        Play(() => foes[1].MercReg!.Health < foes[1].MercReg!.HealthMax, maxSeconds: 3);
        Assert.Equal(foes[0].Agent!.AgentID, Sim.AITargetController.TeamTarget);
    }

    [Fact]
    public void A_leader_waits_at_the_edge_of_ground_that_a_skill_is_about_to_hit()
    {
        var foe = EnterWithFoe("runa_fire", 6, "coliseum");
        // The warning lies where the leader stands at this moment, and the foe is posted as its
        // source.
        Post(SimEventTypes.TELEGRAPH_SKILL, new SimEvent.SkillTelegraphInfo("ember_slash", 0, 1500, Leader.MercReg!.GetPosition()), foe.Agent);
        InputFeed.KeyDown(Key.Space);
        Seconds(1.4);
        // From 6 metres he has to come closer than 5.5 and still keep at least 3.2 away while the
        // warning lasts. Afterwards the same press carries him on to the foe.
        Assert.InRange(Vector3.Distance(foe.AgentPosVector3, Leader.AgentPosVector3), 3.2f, 5.5f);
        Play(() => foe.MercReg!.Health < foe.MercReg.HealthMax, maxSeconds: 3);
    }

    [Fact]
    public void Who_steers_sideways_on_such_ground_leaves_it_though_attack_is_held()
    {
        var foe = EnterWithFoe("runa_fire", 1.2f, "coliseum");
        StartSwing();
        Post(SimEventTypes.TELEGRAPH_SKILL, new SimEvent.SkillTelegraphInfo("ember_slash", 0, 1500, Leader.MercReg!.GetPosition()), foe.Agent);
        float start = Leader.AgentPosVector3.X;
        InputFeed.KeyDown(Key.D);
        Seconds(1.2);
        // More than 1 to the side shows that the held attack didn't pin him down, and the upper
        // bound that he wasn't thrown across the room.
        Assert.InRange(Leader.AgentPosVector3.X, start + 1, start + 8);
    }

    [Fact]
    public void A_swing_that_a_menu_interrupts_goes_on_after_it()
    {
        EnterWithFoe("runa_fire", 1.2f);
        StartSwing();
        Seconds(0.4);
        PressKey(Key.Escape);
        Seconds(1.5);
        Tap("ID_CONTINUE");
        Play(() => Battle.PauseReasons == PauseReason.None, maxSeconds: 2);
        // Space was never released, so the swing must be seen in the first frame after the pause
        // and in each one after it.
        for (int frame = 0; frame < 1.5 * FrameRate; frame++)
        {
            Frame();
            Assert.True(IsSwinging);
        }
    }

    [Theory]
    [InlineData(Key.Q)]
    [InlineData(Key.LeftShift)]
    public void An_attack_that_is_held_goes_on_after_a_skill_or_a_dodge(Key key)
    {
        EnterWithFoe("runa_fire", 1.2f);
        // For the case with Q, which costs mana.
        Battle.ActorManager.RefillPlayerMana(null);
        StartSwing();
        PressKey(key);
        // First the swing must give way to the skill or the dodge. Only then does its return prove
        // that the held key was taken up again.
        Play(() => !IsSwinging, maxSeconds: 1);
        Play(() => IsSwinging, maxSeconds: 2);
    }

    /// <summary>Its dash would otherwise show as a run without a weapon, and its blows half a second late.</summary>
    [Theory]
    [InlineData(0.4)]
    [InlineData(0.5)]
    [InlineData(0.6)]
    public void The_end_of_a_swing_does_not_hide_the_skill_that_follows(double pause)
    {
        var foe = EnterWithFoe("tove_evil", 1.2f);
        Battle.ActorManager.RefillPlayerMana(null);
        StartSwing();
        InputFeed.KeyUp(Key.Space);
        Seconds(pause);
        // 5 metres away, so the skill can't strike from where he stands and has to dash.
        Place(foe, 0, 500);
        PressKey(Key.Q);
        Play(() => Leader.AnimControl!.skill1Active, maxSeconds: 1);
        // Checked before each frame, for as long as the simulation is in the skill: the figure
        // must not fall back to its running state.
        while (Leader.MercReg!.UsingSpecialSkill)
        {
            Assert.False(Leader.AnimControl!.IsIn("an_chr_move"));
            Frame();
        }
    }

    [Fact]
    public void Who_flinches_strikes_back_at_once()
    {
        EnterWithFoe("runa_fire", 1.2f);
        // Starts the flinch in the animator alone, without a blow from the simulation.
        Leader.AnimControl!.Hit();
        Play(() => Leader.AnimControl.IsPlaying("an_chr_hit"), maxSeconds: 1);
        InputFeed.KeyDown(Key.Space);
        Seconds(0.3);
        Assert.True(IsSwinging);
    }

    [Fact]
    public void Who_is_frozen_does_not_strike()
    {
        var foe = EnterWithFoe("runa_fire", 1.2f);
        StartSwing();
        Leader.MercReg!.PropEffects.AddBuff("sit_down_river_ice", 1);
        Seconds(0.5);
        // Read half a second after the freeze, so a blow that was already on its way isn't
        // counted.
        int health = foe.MercReg!.Health;
        for (int frame = 0; frame < 1.7 * FrameRate; frame++)
        {
            Frame();
            Assert.False(IsSwinging);
        }
        Assert.Equal(health, foe.MercReg.Health);
    }

    [Fact]
    public void Who_hands_over_the_lead_just_as_attack_is_pressed_does_not_strike_on()
    {
        EnterByHand(FIRST_LEVEL, strong: false, "maren_wind", "runa_fire");
        WaitForEnemy();
        // 25 metres away, so that neither hero finds anybody to strike.
        Battle.ActorManager.GetAllActorsByTeam(1).ForEach(foe => foe.MercReg?.SetPosition(Leader.MercReg!.GetPosition() + new FIntVector2(0, 2500)));
        var former = Leader;
        PressKey(Key.Two);
        // Pressed before the lead has passed, so the attack may still go to the former leader. He
        // must not keep it pending.
        InputFeed.KeyDown(Key.Space);
        Play(() => Leader != former, maxSeconds: 1);
        Seconds(1);
        Assert.False(former.MercReg!.SkillLoadout.HasPendingBasicAttack());
    }

    [Fact]
    public void Who_handed_over_the_lead_on_the_run_still_strikes_when_he_has_it_back()
    {
        EnterByHand(FIRST_LEVEL, strong: false, "runa_fire", "eskil_water");
        var foe = WaitForEnemy();
        var first = Leader;
        foreach (var other in Battle.ActorManager.GetAllActorsByTeam(1))
        {
            other.MercReg?.SetWait(-1);
            other.MercReg?.SetPosition(first.MercReg!.GetPosition() + new FIntVector2(0, 2500));
        }
        InputFeed.KeyDown(Key.S);
        Seconds(0.3);
        PressKey(Key.Two);
        Play(() => Leader != first, maxSeconds: 3);
        // Released only after the change, so the first hero gave up the lead while he was still
        // running.
        InputFeed.KeyUp(Key.S);
        Seconds(0.3);
        var second = Leader;
        PressKey(Key.One);
        Play(() => Leader == first, maxSeconds: 3);
        // The second hero must stand still, or the foe could lose health through him.
        second.MercReg!.SetWait(-1);
        Place(foe, 0, 600);
        InputFeed.KeyDown(Key.Space);
        Play(() => foe.MercReg!.Health < foe.MercReg.HealthMax, maxSeconds: 3);
    }

    /// <summary>A tower shoots through the whole room, from far above the screen.</summary>
    [Fact]
    public void A_held_attack_leads_to_the_tower_that_is_left_also_after_a_leader_has_fallen()
    {
        SimInputCreator.SiegeV3Input castle = new() { Rooms = [new() { RoomID = "drawbridge", Talents = [new() { ID = "def_watch_lamp" }] }] };
        Enter(BenchBattles.Siege(TestRoster.Create(Gamedata, ["runa_fire", "maren_wind"]), castle, castleLevel: 0), SimSystem.AutoControlStates.MANUAL);
        WaitForControl();
        var tower = WaitForEnemy();
        // An active arrow shows that the tower is outside the screen.
        Assert.True(Hud.EnemyArrows[tower].Active);
        InputFeed.KeyDown(Key.Space);
        Seconds(2);
        // Space stays down while the lead passes on, so the next hero has to take over the attack
        // without a new press.
        Kill(Leader);
        Play(() => tower.MercReg!.Health < tower.MercReg.HealthMax, maxSeconds: 15);
    }

    /// <summary>With only things left to break, the simulation aims at the gate.</summary>
    [Fact]
    public void A_near_barrel_comes_before_a_far_gate()
    {
        EnterWithFoe("runa_fire", 15, "campaign_normal_ch2_4");
        // True holds the barrels and false the rest. Actors without a MercReg are left out, since
        // Kill and Place work on it.
        var foes = Battle.ActorManager.GetAllActorsByTeam(1).Where(foe => foe.MercReg != null).ToLookup(foe => foe.Object.Name.Contains("prop_barrel"));
        foes[false].Where(foe => !foe.Object.Name.Contains("prop_gate")).ToList().ForEach(Kill);
        // Fails here if the level has no barrel.
        var barrel = foes[true].First();
        Place(barrel, 0, 400);
        Seconds(1);

        InputFeed.KeyDown(Key.Space);
        Play(() => barrel.MercReg!.Health < barrel.MercReg.HealthMax, maxSeconds: 4);
    }

    /// <summary>
    /// Asks the animator and not the simulation: true while the leader's figure is in any state of
    /// the combo.
    /// </summary>
    private bool IsSwinging => CombatActorAnimator.ComboStates.Any(Leader.AnimControl!.IsIn);

    /// <summary>
    /// A boss who isn't active yet doesn't count, so callers can wait for a result that isn't null.
    /// </summary>
    private SimMercAgentRegisters? FindBoss() =>
        Battle.ActorManager.GetAllActorsByTeam(1).Find(foe => foe.MercReg is { Active: true, AIType: SimMercAgentRegisters.AITypes.BOSS })?.MercReg;

    /// <summary>
    /// Leaves Space down and returns at the first frame that shows a swing. Callers who want the
    /// attack to end must release the key.
    /// </summary>
    private void StartSwing()
    {
        InputFeed.KeyDown(Key.Space);
        Play(() => IsSwinging, maxSeconds: 1);
    }

    private static void Kill(CombatActor foe)
    {
        // Lifts the standstill that SetWait(-1) gave him. The end comes through his life span in a
        // later tick, so callers wait for his health to drop below 1.
        foe.MercReg!.SetWait(0);
        foe.MercReg.LifeSpan = 1;
    }

    /// <summary>So many simulation units from the leader. Between two ticks, the screen wouldn't hear of it.</summary>
    private void Place(CombatActor actor, int x, int y)
    {
        // The predicate must hold before the position is written. Y points away from the leader to
        // the front, X to the side, both in hundredths of a metre.
        Play(Sim.TickInProgress, maxSeconds: 1);
        actor.MercReg?.SetPosition(Leader.MercReg!.GetPosition() + new FIntVector2(x, y));
    }

    /// <summary>All foes stand still, one of them so many metres in front of the leader and the others far away.</summary>
    private CombatActor EnterWithFoe(string hero, float distance, string level = FIRST_LEVEL)
    {
        EnterByHand(level, strong: false, hero);
        var foe = WaitForEnemy();
        foreach (var other in Battle.ActorManager.GetAllActorsByTeam(1))
        {
            other.MercReg?.SetWait(-1);
            // 2.5 metres become 250 units. The others stay at 2500, out of the way but still
            // active, so tests can fetch them later.
            Place(other, 0, other == foe ? (int)(distance * 100) : 2500);
        }
        Seconds(0.5);
        return foe;
    }
}

public sealed class HeldAttackAt30FramesTests() : HeldAttackTests(30);

public sealed class HeldAttackAt60FramesTests() : HeldAttackTests(60);
