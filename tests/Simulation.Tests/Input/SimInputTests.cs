/*
 * Fixes what counts towards the hash of a battle's input and how chests are matched with loot. The
 * first tests compare hashes of inputs that differ in one respect; the later ones start a sample
 * battle and look at what it did to its input or which events it posted.
 */
namespace Brask.Tests.Input;

public class SimInputTests
{
    private static SimMercenaryModle Hero(int level = 1) => new() { ID = "h", GID = "hero", Level = level, EvoId = "evo_1" };

    [Fact]
    public void Two_equal_heroes_cancel_each_other_in_the_hash()
    {
        // Equal heroes cancel as under an exclusive or, and the null slot adds nothing.
        Assert.Equal(0, SimInputCreator.GetMercenariesSimHash([Hero(), null, Hero()]));
        Assert.NotEqual(0, SimInputCreator.GetMercenariesSimHash([Hero(), Hero(2)]));
        Assert.Equal(0, SimInputCreator.GetMercenariesSimHash(null));
    }

    [Fact]
    public void Location_and_modifiers_are_not_part_of_the_hash()
    {
        long hash = new SimSystem.Config { LevelId = "" }.GetSimHash();
        Assert.Equal(hash, new SimSystem.Config { Location = "Coliseum", Modifiers = [new()] }.GetSimHash());
        Assert.NotEqual(hash, new SimSystem.Config { Seed = 1 }.GetSimHash());
    }

    [Fact]
    public void A_wrong_room_affinity_is_corrected_before_the_input_is_hashed()
    {
        var sample = SampleBattles.Siege();
        // Start must write the corrected affinity back into this input, turning 9 into 1, before
        // it hashes; otherwise InputHash would differ from the hash taken afterwards.
        sample.Input.Siege!.Rooms[0].RoomAffinity = 9;
        foreach (string ofFire in (string[])["tower_fire", "imp_fire"])
            sample.GameData.Mercenary(ofFire, Duels.CreateFighter(100, 10));
        long hash = sample.Start().InputHash;
        Assert.Equal((1, hash), (sample.Input.Siege.Rooms[0].RoomAffinity, sample.Input.GetSimHash()));
    }

    [Fact]
    public void Only_as_many_chests_are_kept_as_there_is_loot()
    {
        var battle = new TestBattle(SampleBattles.Smallest());
        var loot = new SimLoot(battle.Sim, 2);
        List<InteractableConfig> chests = [new() { Index = 5 }, new() { Index = 6 }, new() { Index = 7 }];

        loot.AssignLootIndex(chests);
        loot.OpenLoot(0, 0);
        // Opening the same loot again must not post a second LOOT_OPEN.
        loot.OpenLoot(0, 0);
        battle.DeliverEvents();

        Assert.Equal([0, 1], chests.Select(chest => chest.LootIndex));
        Assert.Equal([0], battle.ArgumentsOf(SimEventTypes.LOOT_OPEN));
    }
}
