/*
 * Sets up two battles of a party of three against another player's units. Both take the party's
 * Config and PlayerInput from CreateAutoInput and hand them, with the defenders, to
 * SimInputCreator. The game data starts from an empty hall and adds the units, dungeons and tables
 * that the input names by id, so input and data must be changed together.
 */
namespace Brask.Simulation.Samples;

public static partial class SampleBattles
{
    /// <summary>Two rooms of another player's castle, with its heroes, a tower that a talent put up, and a perk.</summary>
    public static SampleBattle Siege()
    {
        var party = CreateAutoInput("hero", "hero", "hero");
        var castle = new SimInputCreator.SiegeV3Input
        {
            Rooms =
            [
                new()
                {
                    // RoomID is the key of a castle section in CreateCastleData, as the talent IDs
                    // below are keys of its talents. A new room needs its section and that
                    // section's dungeon there.
                    RoomID = "bridge",
                    RoomAffinity = 2,
                    Mercenaries = [CreateHero("guard", "g1")],
                    Talismans = [[]],
                    Talents = [new() { ID = "towers", Level = 3 }, new() { ID = "armour", Level = 2 }],
                },
                new() { RoomID = "throne", Espionaged = true, Mercenaries = [CreateHero("guard", "g2")], Talismans = [[]] },
            ],
        };
        return new(SimInputCreator.CreateSiege(party.Config, castle, party.PlayerInput, null), CreateCastleData());
    }

    /// <summary>Three heroes against the two of another player.</summary>
    public static SampleBattle Arena()
    {
        var party = CreateAutoInput("hero", "hero", "hero");
        // Two heroes come with two empty talisman lists; the rooms of the siege likewise have one
        // list for their one hero.
        var opponents = new SimInputCreator.ColiseumInput
        {
            Mercenaries = [CreateHero("guard", "o1"), CreateHero("guard", "o2")],
            Talismans = [[], []],
        };
        // The constant coliseum_dungeon_ids holds the id under which the dungeon is added below,
        // so both must read "arena". The guard has the same numbers as in CreateCastleData, but is
        // defined separately.
        return new(
            SimInputCreator.CreateColiseum(party.Config, opponents, party.PlayerInput, null),
            CreateHallData("[]")
                .Constant("coliseum_dungeon_ids", "arena")
                .Mercenary("guard", Fighter(health: 600, attack: 80, moveSpeed: 240))
                .Dungeon("arena", """
                    [{"p":"arena","l":"hall","v":[{"id":0,"s":5,
                    "e":[{"id":"","x":-3,"y":20,"e":4},{"id":"","x":3,"y":20,"e":4},{"id":"","x":0,"y":25,"e":4}]}]}]
                    """));
    }

    /// <summary>
    /// Follow the ids to see what belongs together: section bridge names the dungeon castle_bridge
    /// and the perk tough, which the talent armour names too, as "water:tough". Not all ids match
    /// letter for letter: the talent towers says "tower" and the bridge layout "imp_fire", while
    /// the units are tower_water and imp_water. The tower has a move speed of 0.
    /// </summary>
    private static SampleGameData CreateCastleData() => CreateHallData("[]")
        .Constant("siege_time_limit", "180")
        .Add<SimCastleSectionData>("bridge", """{"dn":["castle_bridge"],"perks":["tough"]}""")
        .Add<SimCastleSectionData>("throne", """{"dn":["castle_throne"],"order":1}""")
        .Add<SimCastleTalentData>("towers",
            """{"id":"towers","tt":"template","dids":["tower"],"tis":[7],"tct":1,"aff":true,"lvl":true,"modlv":"hp:10"}""")
        .Add<SimCastleTalentData>("armour",
            """{"id":"armour","tt":"propertyeffect","dids":["water:tough"],"tis":[0],"aff":true,"lvl":true}""")
        .Add<SimPropertyEffectData>("tough",
            """{"id":"tough","typ":10,"tty":0,"tid":"DEFENSE","pow":[10,50],"htc":[100],"life":4,"stck":true}""")
        .Mercenary("guard", Fighter(health: 600, attack: 80, moveSpeed: 240))
        .Mercenary("tower_water", Fighter(health: 300, attack: 40, moveSpeed: 0))
        .Mercenary("imp_water", Fighter(health: 100, attack: 20, moveSpeed: 200, affinity: "WATER"))
        .Dungeon("castle_bridge", """
            [{"p":"bridge","l":"hall","v":[{"id":0,"s":5,"e":[{"id":"","x":0,"y":25,"e":4},{"id":"","x":5,"y":30,"e":4},
            {"id":"","x":-5,"y":20,"e":7},{"id":"imp_fire","x":3,"y":20}]}],"o":[{"o":[{"o":6,"t":-1,"v":1}]}],
            "k":[{"s":8,"c":3,"e":-1}]}]
            """)
        .Dungeon("castle_throne", """[{"p":"throne","l":"hall","v":[{"id":0,"s":5,"e":[{"id":"","x":0,"y":25,"e":4}]}]}]""");
}
