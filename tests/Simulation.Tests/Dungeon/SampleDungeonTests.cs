namespace Brask.Tests.Dungeon;

public class SampleDungeonTests
{
    [Fact]
    public void A_party_finds_its_way_through_three_rooms()
    {
        var battle = new TestBattle(SampleBattles.ThreeRooms());

        battle.RunUntil(() => battle.TicksOf(SimEventTypes.GATE_TRIGGER).Count == 1);
        battle.RunUntil(() => battle.TicksOf(SimEventTypes.LOOT_OPEN).Count == 1);
        battle.RunUntil(() => battle.Room.RoomIndex == 1);
        battle.RunUntil(() => battle.Room.RoomIndex == 2);
        battle.RunToTheEnd();

        Assert.Equal(SimSystem.ResultTypes.WIN, battle.Sim.MatchResult);
        Assert.Equal([0, 1], battle.Sim.Dungeon.GetCompletedRoomIndexes());
        Assert.Single(battle.TicksOf(SimEventTypes.TRIGGER_NIS));
        Assert.Equal(3, battle.TicksOf(SimEventTypes.COMPLETE_MISSION).Count);

        // The last blow is seen before the battle ends.
        int decided = Assert.Single(battle.TicksOf(SimEventTypes.PENDING_MATCH_END));
        Assert.Equal(decided + battle.Sim.MsToTicks(1500), Assert.Single(battle.TicksOf(SimEventTypes.END_MATCH)));
    }

    [Fact]
    public void A_castle_is_defended_by_heroes_talents_and_perks()
    {
        var battle = new TestBattle(SampleBattles.Siege()).Run(10);

        // The second hero's place stays empty: the room has one defender.
        Assert.Equal(["guard", "tower_water", "imp_water"], Defenders(battle));
        Assert.Equal(300 * 120 / 100, battle.Get(2001).HealthMax);
        Assert.Equal([1, 1, 2], new[] { 2000, 2001, 2002 }.Select(id => battle.Get(id).PropEffects.PropertyEffectBuffs.Count));

        battle.RunToTheEnd();
        Assert.Equal((SimSystem.ResultTypes.WIN, "throne"), (battle.Sim.MatchResult, battle.Sim.Dungeon.Section));
    }

    [Fact]
    public void The_arena_brings_in_the_other_players_heroes()
    {
        var battle = new TestBattle(SampleBattles.Arena()).Run(10);
        Assert.Equal(["guard", "guard"], Defenders(battle));

        battle.RunToTheEnd();
        Assert.Equal(SimSystem.ResultTypes.WIN, battle.Sim.MatchResult);
    }

    [Fact]
    public void Buffs_of_the_battle_reach_everyone_who_comes_in()
    {
        var sample = SampleBattles.Siege();
        sample.Input.Buffs = [new() { PropEffectID = ["tough"], Level = 1, Team = 0 }];
        var battle = new TestBattle(sample).Run(10);

        Assert.Equal("tough", Assert.Single(battle.Get(1002).PropEffects.PropertyEffectBuffs).DataID);
    }

    private static List<string?> Defenders(TestBattle battle) =>
        [.. battle.Sim.AgentController.GetAllRegistersByTeam(1).OfType<SimMercAgentRegisters>().Select(enemy => enemy.DataID)];
}
