/*
 * Checks how a dungeon room is put together and replaced: which layout is chosen, whether the
 * content for it is installed, and how scene, camera and simulation behave during a change. Some
 * tests only ask the loading code or the data, while others enter a real battle and poll it with
 * Play until something has happened. Objects are looked up by name in the scene, so those names
 * are part of what is tested.
 */
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Gameplay.Combat.NIS;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;

namespace Brask.Tests.Battle;

public sealed class RoomTests : BattleTest
{
    private const string TWO_ROOMS = "dg_ch1_2";

    private CombatDungeonManager Dungeon => Battle.DungeonManager;

    [Fact]
    public void The_main_bundles_default_layout_wins_over_a_scenes_own() => Assert.Equal(
        [
            "fte_misc_bundle/LevelLayouts/pf_lvl_layout_moor", "fte_misc_bundle/LevelLayouts/pf_lvl_layout_default",
            "misc_bundle/LevelLayouts/pf_lvl_layout_default", "misc_bundle/LevelLayouts/pf_lvl_layout_moor",
        ],
        CombatDungeonManager.GetLayoutIds("", "sc_lvl_moor_merged"));

    [Fact]
    public void A_layout_is_found_before_anything_else_has_opened_its_bundle()
    {
        // Unloading first forces TryLoad to open the bundle by itself. A bundle that does not
        // exist gives null, not an exception.
        AssetManager.Instance!.UnloadBundle("misc_bundle", unloadAll: true);
        Assert.NotNull(BattlePreloads.TryLoad("misc_bundle/LevelLayouts/lay_yard"));
        Assert.Null(BattlePreloads.TryLoad("unknown_bundle/LevelLayouts/lay_yard"));
    }

    [Fact]
    public void Every_room_has_its_own_layout_and_its_music()
    {
        foreach (var room in Gamedata.Dungeons.Items.SelectMany(dungeon => new Simulation.Dungeon.SimDungeonData(dungeon).Rooms))
        {
            Assert.NotNull(AssetManager.Instance!.LoadAsset($"misc_bundle/LevelLayouts/lay_{room.PlayfieldID}.prefab", AssetManager.AssetStorage.TEMPORARY));
            var level = LevelInfoList.Instance!.FindLevel(room.AssetName!)!;
            // The id is passed as the message, so a failure names the sound that is missing.
            Assert.All([level.defaultMusic, level.defaultAmbience], id => Assert.True(Assets.Installed.Contains("sound/music/" + id), id));
        }
    }

    [Theory]
    [InlineData(TWO_ROOMS)]
    [InlineData("siege")]
    public void The_next_room_replaces_the_last_while_the_simulation_waits(string name)
    {
        Enter(Config(name, strong: true));
        var oldGround = Scenes.Find("ground")!;
        Play(() => Dungeon.InTransition);
        // Taken as the change begins and compared once the new ground stands: not one tick may
        // pass in between.
        int tick = Sim.TotalTicks;
        Play(() => oldGround.Live() == null);
        // With the old ground gone and no new one found, the two rooms are shown never to overlap.
        Assert.Null(Scenes.Find("ground"));
        Play(() => Scenes.Find("ground") != null);
        Assert.Equal(tick, Sim.TotalTicks);

        Play(() => !Dungeon.InTransition && !WindowsManager.Instance!.IsFading, maxSeconds: 15);
        var leader = Battle.ActorManager.LeaderActor!;
        // View coordinates run from 0 to 1 across the picture, so the leader has to stand near the
        // middle and somewhat below or at half height.
        var view = SarvikCameraManager.RenderCam!.WorldToView(leader.Transform.WorldPosition);
        Assert.Equal(Sim.Dungeon.ActiveRoom!.RoomData.AssetName, Dungeon.CurrentSceneName);
        Assert.True(leader.isVisible && view is { X: > 0.4f and < 0.6f, Y: > 0.2f and < 0.6f }, $"The leader is at {view}");

        // The victory is the new layout's, not one left over from the first room.
        Play(() => Battle.NISManager!.IsPlayingNIS);
        // During the scene the leader hangs two levels below a child of the layout it belongs to,
        // so its grandparent tells which layout is playing.
        Assert.Contains(leader.Object.Parent!.Parent, Dungeon.LayoutInstance!.Children);
    }

    [Fact]
    public void The_granary_gate_sinks_when_it_opens_and_the_room_announces_it()
    {
        Enter(Config("dg_ch1_3", strong: true));
        var bars = Dungeon.LayoutInstance!.FindDescendant("bars")!.Transform;
        List<string> heard = [];
        // Listening starts before the gate is awaited, so that neither message can be missed.
        foreach (string id in (string[])["ON_COMBAT_WAVE_CLEARED_1", "ON_COMBAT_GATE_TRIGGERED_0"])
            Battle.Listen(id, () => heard.Add(id));

        Play(() => bars.WorldPosition.Y < -2);
        Assert.Equal(2, heard.Count);
    }

    [Fact]
    public void The_escorts_goal_is_marked_until_it_arrives()
    {
        Enter(Config("dg_ch2_2"));
        var marker = Scenes.Find("pf_ui_indicator_waypoint_marker_circle")!;
        Assert.Equal(new(0, 0.05f, 36), marker.Transform.WorldPosition);

        Post(SimEventTypes.ESCORT_COMPLETE);
        // The marker is hidden by shrinking its first child to nothing; the object itself stays in
        // the scene.
        Play(() => marker.Child(0).Transform.LocalScale.X == 0, maxSeconds: 1);
    }

    [Fact]
    public void A_touched_lamp_burns_on_after_its_agent_is_gone()
    {
        Enter(Config(strong: true));
        Play(() => Scenes.Find("lit") != null);
        var flame = Scenes.Find("lit")!;
        // Fetched while the actor still exists, because the flame is expected to outlive it.
        var lamp = flame.GetInParents<CombatActor>()!;
        Play(() => !Battle.ActorManager.Actors.ContainsValue(lamp));
        // A destroyed flame gives null here, which fails the assertion just as an inactive one
        // does.
        Assert.True(flame.Live()?.ActiveInTree);
    }

    [Theory]
    [InlineData("wolf", "lay_yard", BossIntroOverridesData.Intro.Default)]
    [InlineData("troll", "lay_yard", BossIntroOverridesData.Intro.Special)]
    [InlineData("troll", "lay_hall", BossIntroOverridesData.Intro.None)]
    public void A_boss_intro_is_chosen_by_layout(string boss, string layout, BossIntroOverridesData.Intro expected)
    {
        // The wolf has no entry and gets Default. The troll gets Special in the listed layout, and
        // its own defaultIntro anywhere else.
        var overrides = new BossIntroOverridesData
        {
            data = [new() { bossId = "troll", defaultIntro = BossIntroOverridesData.Intro.None, layouts = ["lay_yard"], layoutsIntro = BossIntroOverridesData.Intro.Special }],
        };
        Assert.Equal(expected, overrides.IsIntroSpecial(boss, layout));
    }
}
