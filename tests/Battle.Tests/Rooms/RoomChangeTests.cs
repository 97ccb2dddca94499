/*
 * Plays battles through the change from one room to the next and checks what is removed, what is
 * loaded again and when the player gets control back. The tests work by polling: Play advances the
 * battle until a condition holds, so a change is followed by waiting first for its start and then
 * for its end. MenuOpener hooks into the simulation's events to open a window at the exact moment
 * when a room fades.
 */
using Brask.Gameplay.Combat;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Tests.Battle;

/// <summary>What the party takes along into the next room, and what it leaves behind.</summary>
public sealed class RoomChangeTests : ActorTest
{
    private const string TWO_ROOMS = "dg_ch1_2";
    private const string MARKER = "pf_ui_indicator_waypoint_marker_circle:0";

    private CombatDungeonManager Dungeon => Battle.DungeonManager;

    [Fact]
    public void A_body_that_outlived_its_agent_and_the_markers_stay_in_their_room()
    {
        StartLoading(Config(TWO_ROOMS, strong: true));
        // The waypoint is altered before the room is played, so that its marker appears when the
        // room starts.
        Sim.Dungeon.DungeonRooms[0].Waypoints[1].Type = Simulation.Dungeon.SimDungeon.WaypointTypes.Show_Indicator;
        Play(() => Scenes.Find(MARKER) != null && FindBandit() != null);
        var (marker, bandit) = (Scenes.Find(MARKER)!, FindBandit()!);
        // Keeps the body in the scene after death, so the actor list drops the bandit while its
        // object is still active. That is the state in which the room change has to clear it away.
        bandit.AnimControl!.DestroyOnDeath = false;
        Play(() => !Actors.Actors.ContainsValue(bandit));
        Frame();
        Assert.True(bandit.Object.ActiveInTree);

        // The next room has a bandit too, so the pool keeps its entry.
        PlayIntoNextRoom();
        Assert.Null(bandit.Live());
        Assert.Null(marker.Live());
    }

    [Fact]
    public void The_partys_moves_are_loaded_again_before_the_next_room_starts()
    {
        Enter(Config(TWO_ROOMS, strong: true, "runa_fire", "eskil_water", "maren_wind"));
        Play(() => Dungeon.InTransition);
        // The old ground has to vanish first, or the next wait would be met by the ground of the
        // room being left.
        Play(() => Scenes.Find("ground") == null);
        Play(() => Scenes.Find("ground") != null);
        Assert.NotNull(AssetManager.Instance!.GetLoadedAsset("fx_bundle/Moves/mov_ember_slash.prefab"));
    }

    [Fact]
    public void The_next_rooms_fight_waits_until_the_player_can_act()
    {
        Enter(Config(TWO_ROOMS, strong: true));
        Play(() => Dungeon.InTransition);
        // Measured in simulation ticks, not in frames: at most 1100 ms of the fight may pass
        // before the HUD shows.
        int left = Sim.TotalTicks;
        Play(() => CombatHudManager.Instance!.HudVisible);
        Assert.InRange(Sim.TotalTicks - left, 0, Sim.MsToTicks(1100));
    }

    [Theory]
    [InlineData("siege", false)]
    [InlineData("siege", true)]
    [InlineData(TWO_ROOMS, false)]
    public void A_menu_that_opens_as_the_room_ends_is_not_covered_by_the_dark(string name, bool givesUp)
    {
        Enter(Config(name, strong: true));
        // Remembered before the change, since the active room may already be another one by the
        // time the menu closes.
        var room = Sim.Dungeon.ActiveRoom;
        var menu = new MenuOpener(SimEventTypes.FADE_ROOM);
        Battle.EventReceiver.RegisterForAllEvents(menu);
        Play(() => menu.Window != null);
        // 150 frames of 1/30 s give any fade five seconds to run behind the open menu.
        Frame(150, 1.0 / 30);
        // A plain door has already led on, and the next room loads behind the menu, in real time.
        Play(() => !Dungeon.InTransition);
        if (givesUp)
            Battle.ForfeitMatch();
        PressKey(Key.Escape);
        Frame(30, 1.0 / 30);
        Assert.True(menu.Window!.Destroyed);

        Play(() => givesUp ? Find<SiegeResultsScreenController>() != null : Sim.Dungeon.ActiveRoom != room && !Dungeon.InTransition);
        Frame(60, 1.0 / 30);
        Assert.False(WindowsManager.Instance!.IsFading);
    }

    [Theory]
    [InlineData("siege")]
    [InlineData("coliseum")]
    [InlineData("dg_ch1_5")]
    public void The_whole_party_starts_clear_of_the_walls(string name)
    {
        StartLoading(Config(name));
        Play(() => Battle.ActorManager?.GetAllActorsByTeam(SimAgentController.PLAYER_TEAM).Count >= 3);
        // The Y of the playfield is the Z of the world. With a wall at -5, heroes have to stand
        // between -4.1 and 5.
        float wall = Sim.Dungeon.ActiveRoom!.Playfield.FieldVerticies.Min(corner => corner.Y);
        Assert.All(
            Actors.GetAllActorsByTeam(SimAgentController.PLAYER_TEAM, hero => hero.MercReg!.AIType != AITypes.ALLY_SUPPORT),
            hero => Assert.InRange(hero.AgentPosVector3.Z - wall, 0.9f, 10));
    }

    /// <summary>
    /// Gives null until the actor manager exists, so it can be polled while the battle is still
    /// loading.
    /// </summary>
    private CombatActor? FindBandit() => Battle.ActorManager?.GetAllActors().Find(actor => actor.MercReg?.DataID == "bandit");

    private void PlayIntoNextRoom()
    {
        // Without this wait the second one would be met at once, before the change has begun.
        Play(() => Dungeon.InTransition);
        Play(() => !Dungeon.InTransition);
    }

    /// <summary>Presses for the list of objectives just before the battle hears of an event.</summary>
    private sealed class MenuOpener(SimEventTypes moment) : ISimEventListener
    {
        public MissionObjectivesScreenController? Window { get; private set; }

        public void OnSimEvent(SimEvent e)
        {
            // Later events of the same type are ignored once a window is open, so the test deals
            // with a single menu.
            if (e.EventType != moment || Window != null)
                return;
            CombatHudManager.Instance!.HudController!.OnMissionObjectiveClick();
            Window = Find<MissionObjectivesScreenController>();
        }
    }
}
