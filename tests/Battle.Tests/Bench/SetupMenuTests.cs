/*
 * Operates the battle setup menu by its captions, as a developer would, and checks the
 * configuration that the started battle received. OpenMenu shows the menu, PressInMenu makes the
 * choices in order, and Start presses the start button and waits until the battle runs. Several
 * tests then load the roster anew to see what was stored. Start does not set Battle, so the tests
 * read the running battle from CombatGameManager.Instance.
 */
using Brask.Gameplay.Combat;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.CombatMode;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Battle;

public sealed class SetupMenuTests : BattleTest
{
    /// <summary>
    /// The cast fails if the current mode was not started with a battle configuration.
    /// </summary>
    private static CombatModeConfig Started => (CombatModeConfig)GameModeManager.Instance!.CurrentModeData!;

    [Fact]
    public void A_campaign_level_starts_with_the_enabled_rows_and_is_remembered()
    {
        OpenMenu();
        // Max and Enbl act on the first hero, who is raised to the top and then switched off.
        PressInMenu("Campaign", "Start Campaign Level", "<Select Campaign Level>", "campaign_normal_ch0_2", "Max", "Enbl");
        Start("Start Campaign Level");

        Assert.Equal("campaign_normal_ch0_2", Started.LevelDataID);
        // The disabled hero is missing from the battle, but his row is remembered below with its
        // new rarity and level.
        Assert.Equal(["eskil_water", "maren_wind"], Started.Player.Mercs.Select(hero => hero.GID));
        Assert.Equal("tove_evil", Started.Player.SupportMerc!.GID);
        var remembered = TestRoster.Load(Gamedata);
        var first = remembered.Heroes[0];
        Assert.Equal((false, 5, first.GetEvoLevel() * 10), (remembered.IsEnabled(0), first.Rarity, first.Level));
    }

    [Fact]
    public void A_siege_starts_with_the_edited_room()
    {
        OpenMenu();
        PressInMenu("Siege", "-", "kitchen", "Edit", ">>", "Add Defender", "<Select>", "eskil_water", "Add Talent", "Close");
        Start("Start Siege");

        var rooms = Started.SimInputSiegeV3!.Rooms;
        Assert.Equal(["maingate", "kitchen", "drawbridge", "keep"], rooms.Select(room => room.RoomID));
        // The edits land in the last room, the keep. The talent was added but never picked, so it
        // does not count.
        Assert.Equal((2, "eskil_water", 0), (rooms[3].RoomAffinity, Assert.Single(rooms[3].Mercenaries).GID, rooms[3].Talents.Count));
    }

    /// <summary>
    /// The same hero, runa_fire, stands on both sides at first, so a change that reached the wrong
    /// side would show in the player's first hero.
    /// </summary>
    [Fact]
    public void A_pick_from_an_enemy_row_changes_only_that_enemy()
    {
        OpenMenu();
        PressInMenu("Coliseum", "-", "runa_fire", "halvard_holy");
        Start("Start Coliseum");

        Assert.Equal("halvard_holy", Started.SimInputColiseum!.Mercenaries[0].GID);
        Assert.Equal("runa_fire", Started.Player.Mercs[0].GID);
    }

    [Fact]
    public void Picked_equipment_is_remembered_and_the_talismans_reach_only_the_coliseum_opponent()
    {
        // Slot numbers start at 1, so the talisman for slot 4 is found at index 3 below.
        string talisman = Gamedata.Talismans.Items.First(data => data.SlotNumber == 4).ID, enchantment = Gamedata.WeaponEnchantments.Items[0].Id;
        OpenMenu();
        PressInMenu("Coliseum", "Talismans", talisman, "Back", "Enchants", enchantment, "+", "Back", "-");
        Start("Start Coliseum");

        // One press of + raises the quality of the picked enchantment to 2.
        Assert.Equal(2, Started.Player.Mercs[0].WeaponEnchantment?.Quality);
        // The player's own hero fights without the talisman, while the opponent's first hero wears
        // it.
        Assert.Empty(Started.Player.MercTalismans[0]);
        Assert.Single(Started.SimInputColiseum!.Talismans[0]);
        var remembered = TestRoster.Load(Gamedata);
        Assert.Equal(talisman, remembered.GetTalismans(remembered.Heroes[0])[3]?.Gid);
        Assert.Equal(enchantment, remembered.FindEnchantment(remembered.Heroes[0])?.Id);
    }

    [Fact]
    public void A_dungeon_is_shown_in_the_chosen_scene()
    {
        string dungeon = Gamedata.Dungeons.Items[0].DungeonID!, scene = LevelInfoList.Instance!.levelInfoList.Keys.ElementAt(5);
        OpenMenu();
        PressInMenu("<Select Dungeon>", dungeon, "<Select Override Level>", scene);
        Start("Start Dungeon");

        // The dungeon's own data must name another scene, or the next check would also pass
        // without the override.
        Assert.NotEqual(scene, CombatGameManager.Instance!.Sim.Dungeon.Data.Rooms[0].AssetName);
        Assert.Equal(scene, CombatDungeonManager.Instance!.CurrentSceneName);
    }

    /// <summary>
    /// Each case damages one stored value: broken JSON, a wrong type, or null, unknown and empty
    /// entries. The menu must still start a siege with three heroes and four rooms.
    /// </summary>
    [Theory]
    [InlineData(BenchPrefs.ROSTER, "[{")]
    [InlineData(BenchPrefs.ROSTER, """[null, {"g_id": "gone"}]""")]
    [InlineData(BenchPrefs.ROSTER_ENABLED, "{}")]
    [InlineData(BenchPrefs.TALISMANS + "runa_fire", "[null]")]
    [InlineData(BenchPrefs.SIEGE, "7")]
    [InlineData(BenchPrefs.SIEGE, """{"Rooms": [null, {}, {}, {}]}""")]
    public void A_malformed_stored_value_counts_as_absent(string key, string text)
    {
        // Stores a valid roster first, so that the overwritten value is the only bad one.
        TestRoster.Create(Gamedata).SaveMercPrefs();
        Prefs.SetText(key, text);
        OpenMenu();
        PressInMenu("Siege", "-");
        Start("Start Siege");

        Assert.Equal((3, 4), (Started.Player.Mercs.Count, Started.SimInputSiegeV3!.Rooms.Count));
        // An error is not required, but any that is logged must be about the malformed value.
        Assert.All(Errors, error => Assert.Contains("is malformed", error));
    }

    [Fact]
    public void A_replay_file_is_played_back()
    {
        Enter(Config(), AutoControlStates.FULL);
        PlayToTheEnd();
        string file = Path.GetTempFileName();
        File.WriteAllText(file, SimReplay.ToJson(SimReplay.Record(Sim)));
        Battle.Cleanup(changeMode: true);
        // The old battle must be gone and the fade over before the menu opens, or Start could take
        // the old battle for the new one.
        Until(() => CombatGameManager.Instance == null && !WindowsManager.Instance!.IsFading);
        Prefs.SetText(BenchPrefs.REPLAY_FILE, file);
        OpenMenu();
        PressInMenu("Replay");
        Start("Start Replay");
        // The replay has been read once the battle runs, so the file can go.
        File.Delete(file);

        Assert.True(CombatGameManager.Instance!.Sim.IsReplayPlayback);
        Assert.Equal(FIRST_LEVEL, Started.ReplayData!.Input.Config.LevelId);
    }

    [Fact]
    public void Only_the_general_debug_channel_is_on_until_others_are_stored()
    {
        // Enabled only for the moment and not stored, so Initialize must switch it off again,
        // while the stored AI channel comes on.
        DebugChannelManager.EnableChannel(DebugChannel.FX);
        DebugChannelUtility.SetChannelPref(DebugChannel.AI, true);
        Debug.Initialize();

        Assert.Equal(
            [DebugChannel.DBG_GENERAL, DebugChannel.AI],
            Enum.GetValues<DebugChannel>().SkipLast(1).Where(DebugChannelManager.ChannelEnabled));
    }

    private void OpenMenu()
    {
        DebugGameSetupMenu.Open();
        // Gives the menu time to appear before a caption is pressed.
        Frame(2);
    }

    private void Start(string caption)
    {
        PressInMenu(caption);
        // Loading continues after the press, so the configuration and scene are read only once the
        // battle runs.
        Until(() => CombatGameManager.Instance is { GameState: CombatGameManager.GameStates.RUNNING });
    }
}
