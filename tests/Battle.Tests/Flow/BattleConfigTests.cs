/*
 * Checks how battle input is prepared before a simulation starts: a castle becomes siege rooms, a
 * party becomes player input, and scene names lead to level info. The tests call the conversion
 * code directly and take slots, dungeons and level info from the loaded game data. No battle is
 * entered here.
 */
using Brask.Client.Model;
using static Brask.Sarvik.CombatMode;

namespace Brask.Tests.Battle;

public sealed class BattleConfigTests : BattleTest
{
    [Fact]
    public void A_castle_becomes_rooms_with_only_the_defenders_and_talents_on_the_path()
    {
        var slots = Gamedata.CastleTalentSlots.Items;
        int Slot(string section, int type) => slots.First(slot => slot.Section == section && slot.Type == type).ID;
        // "off" sits in the courtyard, which is not on the path. "on" is listed under -1 as well,
        // yet keep must hold one mercenary. def_stone_guard is equipped but not unlocked, so
        // maingate ends with no talents.
        var castle = new Castle
        {
            MercenaryIds = new() { [Slot("keep", 0)] = "on", [Slot("courtyard", 0)] = "off", [-1] = "on" },
            Talents = new()
            {
                Equipped = new() { [Slot("keep", 3)] = "def_watch_lamp", [Slot("maingate", 1)] = "def_stone_guard" },
                Unlocked = new() { ["def_watch_lamp"] = 2 },
            },
            SectionStats = new() { ["keep"] = new("evil"), ["maingate"] = new("4") },
        };

        var rooms = CombatModeConfig.ParseToSiegeV3Input(
            ["maingate", "keep"], [], castle, [new() { ID = "on" }, new() { ID = "off" }],
            [new() { Gid = "worn", EquippedOn = "on" }, new() { EquippedOn = "off" }], espionagedSections: ["keep"]).Rooms;

        // The affinity "evil" becomes 5, while the text "4" gives 1 and is not read as a number.
        Assert.Equal(
            [("maingate", 1, false, 0, 0), ("keep", 5, true, 1, 1)],
            rooms.Select(room => (room.RoomID, room.RoomAffinity, room.Espionaged, room.Mercenaries.Count, room.Talents.Count)));
        Assert.Equal("worn", Assert.Single(Assert.Single(rooms[1].Talismans)).Gid);
        Assert.Equal(2, rooms[1].Talents[0].Level);
    }

    [Fact]
    public void The_simulation_gets_copies_of_the_party_with_their_skills()
    {
        var own = new UserMercenary { Mods = [], Skills = [MercenarySkill.Create("slash", equipped: true)] };
        var player = new CombatPlayerInfo();
        player.SetMercenaries([own], null, null);
        // Changes the player's mercenary after the hand-over; own.Mods stays empty only if
        // SetMercenaries copied it.
        player.Mercs[0].Mods!.Add(new("curhp", 0));

        var input = player.CreatePlayerInput();
        Assert.Empty(own.Mods);
        Assert.Equal("slash", Assert.Single(input.Mercenaries[0].Skills).Id);
        Assert.Empty(Assert.Single(input.Talismans));
    }

    [Fact]
    public void Every_room_scene_has_level_info_and_unknown_ones_get_the_first()
    {
        var levels = LevelInfoList.Instance!;
        var scenes = Gamedata.Dungeons.Items.SelectMany(model => new Simulation.Dungeon.SimDungeonData(model).Rooms).Select(room => room.AssetName!);

        Assert.All(scenes, scene => Assert.NotEmpty(levels.GetLevelAsset(scene.ToUpperInvariant())));
        Assert.Same(levels.levelInfoList.GetAt(0).Value, levels.GetLevel("unknown"));
        Assert.Equal("", levels.GetLevelAsset("unknown"));
        // The null entry and the one with an empty target are passed over, so "b" wins, not "a".
        Assert.Equal("b", LevelInfoList.GetModeSpecTarget(2, [null, new() { GameType = 2, Target = "" }, new() { GameType = 2, Target = "b" }], "a"));
    }
}
