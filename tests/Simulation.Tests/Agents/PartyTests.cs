/*
 * Follows a party through deaths, changes of leader, revives and the end of a match. Agents 1000
 * to 1002 are the party, 1003 is the support hero who stays inactive until called, and 2000 is a
 * foe. The constructor builds a fresh battle for each test; Do applies changes by hand, and Run or
 * RunUntil lets the simulation respond. Many tests mark a hero as using a special skill, because
 * that holds back a change of leader and opens the window they examine.
 */
namespace Brask.Tests.Agents;

/// <summary>Three heroes on an empty field.</summary>
public class PartyTests
{
    private readonly TestBattle battle;

    public PartyTests()
    {
        var sample = SampleBattles.WalledRoom();
        sample.Input.PlayerInput.SupportMerc = new() { ID = "s", GID = "hero", EvoId = "evo_1", Rarity = 1, Level = 1 };
        // The two ids differ so that a test can tell which of them the battle records: the command
        // names "potion", the record shows "used potion".
        sample.GameData.Add("potion", new SimRevivePotionData { Id = "potion", SimId = "used potion", HealthPercent = 50 });
        battle = new TestBattle(sample).Run(10);
    }

    private SimAgentController Agents => battle.Sim.AgentController;

    /// <summary>
    /// Throws if team 0 has no leader, so a test that reads it also demands that there is one.
    /// </summary>
    private int Leader => Agents.GetLeaderAgentRegForTeam(0)!.AgentID;

    [Fact]
    public void The_next_hero_leads_when_the_leader_falls()
    {
        battle.Do(() => battle.Get(1000).ApplyKill(true));
        Assert.Equal(1001, Leader);
        // The event is raised once and carries the fallen leader, not the one who takes over.
        Assert.Same(battle.Sim.GetAgentFromID(1000), battle.ArgumentsOf(SimEventTypes.PROMOTE_LEADER).Single());
    }

    [Fact]
    public void A_change_of_leader_waits_for_a_special_skill()
    {
        battle.Do(() =>
        {
            // The second argument is a place in the party, not an agent id: 2 stands for agent
            // 1002.
            Agents.ChangeLeader(0, 2);
            battle.Get(1002).UsingSpecialSkillID = "skill";
        });
        Assert.Equal(1000, Leader);

        // The request was kept while the skill lasted and is carried out once the skill id is
        // cleared.
        battle.Do(() => battle.Get(1002).UsingSpecialSkillID = "");
        Assert.Equal(1002, Leader);
    }

    [Fact]
    public void Another_hero_leads_when_the_next_one_falls_too()
    {
        // Both fall in the same step, so the natural successor is already dead when the lead
        // should pass on.
        battle.Do(() =>
        {
            battle.Get(1000).ApplyKill(true);
            battle.Get(1001).ApplyKill(true);
        }).Run(1);
        Assert.Equal(1002, Leader);
    }

    [Theory]
    [InlineData(1000, 1001)]
    [InlineData(1003, 1000)]
    public void Somebody_takes_over_even_after_a_long_skill(int leader, int next)
    {
        // Index 3 puts the support hero in the lead, while index 0 names the hero who leads
        // already. The 35 ticks let the support hero's time alone run out first.
        battle.Run(60).Do(() => Agents.ActivateSupportMerc(0)).Run(35).Do(() => Agents.ChangeLeader(0, leader - 1000));
        // The successor is kept busy until the fallen leader has been removed from the simulation,
        // so the handover can't depend on that agent still being there.
        battle.Do(() =>
        {
            battle.Get(leader).ApplyKill(true);
            battle.Get(next).UsingSpecialSkillID = "skill";
        }).RunUntil(() => battle.Sim.GetAgentFromID(leader) is null);

        battle.Do(() => battle.Get(next).UsingSpecialSkillID = "");
        Assert.Equal(next, Leader);
    }

    [Fact]
    public void Another_hero_leads_when_the_next_one_falls_in_a_long_skill()
    {
        battle.Do(() =>
        {
            battle.Get(1000).ApplyKill(true);
            battle.Get(1001).UsingSpecialSkillID = "skill";
        }).RunUntil(() => battle.Sim.GetAgentFromID(1000) is null);

        // The chosen successor dies while the handover is still waiting for its skill, so the
        // choice must move on to 1002.
        battle.Do(() => battle.Get(1001).ApplyKill(true)).Run(1);
        Assert.Equal(1002, Leader);
    }

    [Fact]
    public void The_support_hero_comes_behind_the_leader_and_acts_alone_for_a_second()
    {
        Assert.False(battle.Get(1003).Active);
        battle.Do(() => Agents.ActivateSupportMerc(0));

        Assert.True(battle.Get(1003).Active && Agents.IsSolo(1003) && Agents.ShouldWaitForSolo(1000));
        // A smaller Y means behind, as the leader faces up the field.
        Assert.True(battle.Get(1003).PosY < battle.Get(1000).PosY);
        // Thirty ticks of 33 ms make up the second of acting alone.
        Assert.False(battle.Run(30).Sim.AgentController.IsSolo(1003));
    }

    [Fact]
    public void The_support_hero_does_not_count_as_dead_after_its_wait()
    {
        // The hero has been inactive for 70 ticks by now, and that time must not be taken for a
        // death.
        battle.Run(60).Do(() => Agents.ActivateSupportMerc(0));
        Assert.Equal((false, false), (battle.Get(1003).ConfirmedDeath, battle.Get(1003).FinishedDeath));
    }

    [Fact]
    public void The_support_hero_does_not_appear_behind_a_wall()
    {
        battle.Do(() =>
        {
            // The leader faces towards smaller X, so the place behind it lies at larger X, where
            // the wall is. The hero must appear short of 1000.
            battle.Get(1000).SetPositionAndFacing(new(890, 1000), new(-1, 0));
            Agents.ActivateSupportMerc(0);
        });
        Assert.InRange(battle.Get(1003).PosX.IntValue, 700, 999);
    }

    [Fact]
    public void A_revived_hero_takes_its_place_on_this_side_of_the_walls()
    {
        battle.Run(90).Do(() =>
        {
            battle.Get(1000).SetPositionAndFacing(new(890, 1000), new(-1, 0));

            // The fourth hero's place is straight behind the leader.
            battle.Get(1003).AIType = AITypes.ALLY;
            // The leader stands as in the support hero's test, but here the place is chosen by the
            // revive.
            battle.Get(1003).Revive(100);
        });
        Assert.InRange(battle.Get(1003).PosX.IntValue, 700, 999);
    }

    [Fact]
    public void A_fallen_party_comes_back_with_its_first_hero_in_the_lead()
    {
        battle.Run(60).Do(() => battle.Get(1000).ApplyKill(true));
        battle.Do(() => battle.Get(1001).ApplyKill(true)).Do(() => battle.Get(1002).ApplyKill(true));
        // The display is switched off once for the whole party, not once for each death.
        Assert.Equal([false], battle.ArgumentsOf(SimEventTypes.TOGGLE_HUD));
        var foe = battle.Get(2000).GetPosition();
        battle.RunUntil(() => battle.Count(SimEventTypes.ALL_ALLIES_DEAD) == 1);
        // The foe must stand still from the last death until the revive is offered.
        Assert.Equal(foe, battle.Get(2000).GetPosition());

        battle.Run(5).Sim.AddUserCommands([new SimCommand_ReviveAllies(battle.Sim.TotalTicks, "potion")]);
        battle.Run(2);

        // The lead returns to 1000 although 1002 fell last, and 50 percent of 1000 health gives
        // 500.
        Assert.Equal((1000, 500), (Leader, battle.Get(1002).Health));
        Assert.Equal(["used potion"], battle.Sim.RevivedPotions);
        Assert.False(battle.Sim.MatchOver);
    }

    [Fact]
    public void Nobody_acts_while_frozen_and_team_pauses_end_with_the_match()
    {
        var start = battle.Get(1000).GetPosition();
        battle.Do(() => Agents.SetFreeze(5)).Run(4);
        Assert.Equal(start, battle.Get(1000).GetPosition());
        // A freeze of 5 holds through the first four ticks and is over with the fifth.
        Assert.NotEqual(start, battle.Run(1).Get(1000).GetPosition());

        battle.Do(() => Agents.PauseAgentsByTeam(0, 60_000));
        Assert.True(battle.Get(1001).IsWaiting());
        battle.Sim.EndMatch(SimSystem.ResultTypes.WIN);
        // The pause was set to 60,000 ms, so only the end of the match can have cleared it this
        // soon.
        Assert.Equal(0, battle.Get(1001).ProgramWaitTimer);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_early_revive_brings_back_the_last_hero_too(bool waitsForOffer)
    {
        KillParty();
        if (waitsForOffer)
            battle.RunUntil(() => battle.Count(SimEventTypes.ALL_ALLIES_DEAD) == 1);
        // In the first case the command arrives right after the last death, before any offer has
        // been made.
        battle.Sim.AddUserCommands([new SimCommand_ReviveAllies(battle.Sim.TotalTicks, "potion")]);
        battle.Run(3);
        Assert.All([1000, 1001, 1002], id => Assert.Equal(500, battle.Get(id).Health));

        // The two cases may differ in how many offers came before, so the next one is counted from
        // here. It proves that the second fall is noticed too.
        int offers = battle.Count(SimEventTypes.ALL_ALLIES_DEAD);
        KillParty();
        battle.RunUntil(() => battle.Count(SimEventTypes.ALL_ALLIES_DEAD) == offers + 1, 300);
    }

    [Fact]
    public void Who_fell_in_a_swing_can_end_the_next_one_after_a_revive()
    {
        var crowd = new TestBattle(SampleBattles.Crowd()).Run(10);
        // The hero dies in mid-swing, so its attack is never finished in the usual way.
        crowd.RunUntil(() => crowd.Get(1001).UsingAttackSkill).Do(() => crowd.Get(1001).ApplyKill(true));
        crowd.Run(60).Do(() => crowd.Sim.AgentController.ReviveAllies(100));

        // Nothing is asserted; the test rests on both conditions being reached. The flag must rise
        // again after the revive and then fall, which state left from the broken swing could
        // prevent.
        crowd.RunUntil(() => crowd.Get(1001).UsingAttackSkill).RunUntil(() => !crowd.Get(1001).UsingAttackSkill, 300);
    }

    [Fact]
    public void A_party_that_falls_after_its_leading_support_hero_is_offered_a_revive()
    {
        battle.Run(60).Do(() => Agents.ActivateSupportMerc(0)).Run(35).Do(() => Agents.ChangeLeader(0, 3));
        // The support hero falls while leading and 1000 is busy, so the lead changes hands late.
        // The party's later fall must still be noticed.
        battle.Do(() =>
        {
            battle.Get(1003).ApplyKill(true);
            battle.Get(1000).UsingSpecialSkillID = "skill";
        }).Do(() => battle.Get(1000).UsingSpecialSkillID = "").RunUntil(() => battle.Sim.GetAgentFromID(1003) is null);

        KillParty();
        battle.RunUntil(() => battle.Count(SimEventTypes.ALL_ALLIES_DEAD) == 1, 300);
    }

    [Theory]
    [InlineData(1003, true)]
    [InlineData(1000, true)]
    [InlineData(1000, false)]
    public void A_hero_of_the_party_leads_after_the_battle_even_if_somebody_is_using_a_skill(int skillUser, bool isSupportStanding)
    {
        battle.Run(60).Do(() => Agents.ActivateSupportMerc(0)).Run(35).Do(() => Agents.ChangeLeader(0, 3));
        battle.Do(() =>
        {
            // Either the support hero is busy while leading, or 1000 is busy when it should take
            // over. In the last case the support hero has also fallen and left.
            battle.Get(skillUser).UsingSpecialSkillID = "skill";
            if (!isSupportStanding)
                battle.Get(1003).ApplyKill(true);
        });
        if (!isSupportStanding)
            battle.RunUntil(() => battle.Sim.GetAgentFromID(1003) is null);

        battle.Sim.EndMatch(SimSystem.ResultTypes.WIN);

        // The support hero is 1003, so this range shuts it out and accepts whichever party member
        // leads.
        Assert.InRange(Leader, 1000, 1002);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_standing_hero_leads_after_the_battle_even_if_the_leader_fell_during_a_skill(bool hasLeaderLeft)
    {
        // Unlike in the tests above, the support hero is called but never leads. At the end both
        // it and 1002 stand, and the party member must be preferred.
        battle.Run(60).Do(() => Agents.ActivateSupportMerc(0)).Run(35).Do(() =>
        {
            battle.Get(1000).ApplyKill(true);
            battle.Get(1001).ApplyKill(true);
            battle.Get(1002).UsingSpecialSkillID = "skill";
        });
        // Covers the end of the match both while the fallen leader is still in the simulation and
        // after its removal.
        if (hasLeaderLeft)
            battle.RunUntil(() => battle.Sim.GetAgentFromID(1000) is null);

        battle.Sim.EndMatch(SimSystem.ResultTypes.WIN);

        Assert.Equal(1002, Leader);
    }

    [Fact]
    public void A_heavy_ally_gives_way_to_its_leader()
    {
        // By weight alone the leader, 10 against 70, would be the one to move; its role has to
        // outweigh that.
        var (leader, ally) = (battle.Get(1000), battle.Get(1001));
        (leader.StatsData.Weight, ally.StatsData.Weight, ally.StatsData.Collision) = (10, 70, true);
        var place = leader.GetPosition();
        ally.SetPositionAndFacing(place + new FIntVector2(10, 0), leader.Facing);

        Agents.SeparateAgents([battle.Sim.GetAgentFromID(1000)!, battle.Sim.GetAgentFromID(1001)!]);

        Assert.Equal(place, leader.GetPosition());
        Assert.True(FIntVector2.Distance(place, ally.GetPosition()) > 10);
    }

    [Fact]
    public void A_ranged_leader_stops_giving_ground_to_a_target_that_attacks_it()
    {
        // The leader is in range of its target but has not reached its destination, so only the
        // foe's own target differs between the two checks.
        var (leader, foe) = (battle.Run(60).Get(1000), battle.Get(2000));
        (leader.RangeType, leader.CombatTargetID, leader.CombatTargetDistance) = (SimMercAgentRegisters.RangeTypes.RANGED, foe.AgentID, leader.Range);
        leader.Dest = leader.GetPosition() + new FIntVector2(0, 200);
        var command = new SimAICommand_MoveToTargetRange();

        foe.CombatTargetID = 1001;
        Assert.False(command.IsComplete(leader));
        foe.CombatTargetID = leader.AgentID;
        Assert.True(command.IsComplete(leader));
    }

    private void KillParty()
    {
        // The 20 ticks before each death make the heroes fall one after another, with the lead
        // passing on in between. The last one has only just died when the method returns.
        foreach (int id in (int[])[1000, 1001, 1002])
            battle.Run(20).Do(() => battle.Get(id).ApplyKill(true));
    }
}
