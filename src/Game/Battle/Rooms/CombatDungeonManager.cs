/*
 * Turns simulation events into what the player sees of a dungeon room. Init stores the game
 * manager, which nearly everything else reads, and subscribes to simulation events and to messages
 * about cinematics; CleanUp ends both subscriptions. OnSimEvent then dispatches: longer work such
 * as starting, fading or leaving a room runs as steps over several frames, while markers,
 * collision planes and broadcasts are handled on the spot. Boss intro queries are answered from
 * the override data and the name of the loaded layout.
 */
using System.Globalization;
using System.Numerics;
using Brask.Events;
using Brask.Gameplay.Combat.NIS;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Brask.Simulation.Dungeon;
using Engine;
using static Brask.Events.GameEventsConstants;
using static Brask.Simulation.SimEventTypes;

namespace Brask.Gameplay.Combat;

/// <summary>Shows the room that the simulation runs: its scene, layout, props and markers, its intro, the way out and the ending.</summary>
public sealed partial class CombatDungeonManager : GameManager, ISimEventListener
{
    /// <summary>
    /// Init registers for these types only, so a new case in OnSimEvent also needs its entry here.
    /// </summary>
    private static readonly SimEventTypes[] handledEvents =
    [
        COLLISION_HIT_BY_LEADER, FADE_ROOM, TRANSIT_ROOM, COMPLETE_WAVE, START_ROOM, GATE_TRIGGER, ESCORT_COMPLETE,
        LEADER_WAYPOINT_REACHED, TRIGGER_NIS,
    ];

    /// <summary>
    /// Weak, so that this static field alone doesn't keep a manager in memory.
    /// </summary>
    private static WeakReference<CombatDungeonManager>? instance;

    public BossIntroOverridesData? BossIntroOverridesData;

    private readonly CombatVisualCollisionPlanes _visualCollisionPlanes = new();
    private CombatGameManager gameManager = null!;

    public static CombatDungeonManager? Instance => instance.Live();

    private static CombatHudManager? Hud => CombatHudManager.Instance;

    private CombatActorManager ActorManager => gameManager.ActorManager;

    // Rooms start only after the battle has created its sub-systems.
    private SarvikNISManager NISManager => gameManager.NISManager!;

    /// <summary>
    /// Before a room is active this is the first one, which lets LoadAllScenes load its scene ahead
    /// of the fight. The dungeon must have at least one room.
    /// </summary>
    private SimDungeonRoom Room => gameManager.Sim.Dungeon.ActiveRoom ?? gameManager.Sim.Dungeon.DungeonRooms[0];

    public override IEnumerator<Wait> Init(CombatGameManager gameManager, SimEventBridge eventReceiver, object config)
    {
        this.gameManager = gameManager;
        foreach (var type in handledEvents)
            eventReceiver.RegisterForEventType(this, type);
        this.Listen(ON_COMBAT_NIS_STARTED, OnCinematicStarted);
        this.Listen(ON_COMBAT_NIS_ENDED, OnCinematicEnded);
        _visualCollisionPlanes.Initialize();
        BattlePreloads.Load();
        // Blocks input until UnblockInput disposes it, when an intro completes or, at the latest,
        // in CleanUp.
        inputBlocker = WindowsManager.HoldLoading(LoadingViewType.INVISIBLE);
        yield return Wait.Frame;
    }

    public override void CleanUp()
    {
        // Stops the running step sequences first, so that none goes on working on a room that is
        // being given up.
        StopAllSteps();
        gameManager.EventReceiver.UnregisterFromAllEventTypes(this);
        this.StopListening(ON_COMBAT_NIS_STARTED);
        this.StopListening(ON_COMBAT_NIS_ENDED);
        UnblockInput();
    }

    public void OnSimEvent(SimEvent e)
    {
        // A case with a type pattern ignores an event whose argument is of another type.
        switch (e.EventType)
        {
            case COLLISION_HIT_BY_LEADER when e.Arg is SimEvent.LeaderCollisionInfo hit:
                // The hit is placed at the leader, or at the origin if there is no leader actor.
                _visualCollisionPlanes.OnCollisionHit(
                    ActorManager.LeaderActor?.Transform.WorldPosition ?? Vector3.Zero,
                    hit.IsGate ? CombatVisualCollisionPlanes.GateGroup : CombatVisualCollisionPlanes.WallGroup,
                    hit.VertIndex);
                break;
            case START_ROOM:
                StartRoom(isTransition: false);
                break;
            case FADE_ROOM:
                FadeRoom();
                break;
            case TRANSIT_ROOM when e.Arg is SimDungeon.SimTransistionConfig transition:
                // The flag decides whether the party celebrates first or the rooms are swapped
                // straight away.
                Run(TransitRoom(transition.TransitionNISFlow));
                break;
            case COMPLETE_WAVE:
                Announce(ON_COMBAT_WAVE_CLEARED_, e);
                break;
            case GATE_TRIGGER:
                Announce(ON_COMBAT_GATE_TRIGGERED_, e);
                break;
            case ESCORT_COMPLETE:
                CompleteEscort();
                break;
            case LEADER_WAYPOINT_REACHED:
                // The index may come as a boxed integer; otherwise the event's integer value is
                // used.
                ReachedWaypointIndicator(e.Arg as int? ?? e.GetIntArgValue());
                break;
            case TRIGGER_NIS when e.Arg is SimCommand_TriggerNIS.NisData request && SarvikNISManager.IsNisIdIntro(request.nisId) && HasValidSimNISIntro:
                // The intro is about to run, so the screen opens now. FadeInWithSound acts once
                // per room, so the call in OnIntroStarted then does nothing.
                FadeInWithSound();
                break;
        }
    }

    /// <summary>
    /// Also true for the default intro, so a boss without override data gets one.
    /// </summary>
    public bool ShouldPlayBossInto(string bossGroup) => GetBossIntro(bossGroup) != BossIntroOverridesData.Intro.None;

    public bool IsBossIntroSpecial(string bossGroup) => GetBossIntro(bossGroup) == BossIntroOverridesData.Intro.Special;

    /// <summary>Replaces the position and the direction by those of the room's boss mark, if it has one.</summary>
    public void BossLocatorPosition(ref Vector3 position, ref Vector3 orientation)
    {
        // The height is kept and the direction levelled: a mark at 4 and 7 with a position at
        // height 1 gives (4, 1, 7).
        if (Room.RoomData.Boss is { } boss)
            (position, orientation) = (new(boss.PosX, position.Y, boss.PosY), new(boss.DirX, 0, boss.DirY));
    }

    /// <summary>
    /// The latest manager created replaces the one before as the shared instance.
    /// </summary>
    protected override void OnCreate() => instance = new(this);

    /// <summary>
    /// The number becomes part of the message's name, so wave 2 is announced as the prefix followed
    /// by 2. The invariant culture keeps that name the same under every regional setting.
    /// </summary>
    private static void Announce(string prefix, SimEvent e) =>
        GameEventsManager.Instance.BroadcastMessage(prefix + e.GetIntArgValue().ToString(CultureInfo.InvariantCulture));

    /// <summary>The HUD counts these calls, so every hide needs its show.</summary>
    private static void ShowHud(bool visible) => Hud?.SetHudVisibility(visible, toggleIndicators: true, keepInteractive: false);

    /// <summary>
    /// Without override data the intro is the default one, which plays but doesn't count as
    /// special.
    /// </summary>
    private BossIntroOverridesData.Intro GetBossIntro(string bossGroup) =>
        BossIntroOverridesData?.IsIntroSpecial(bossGroup, LoadedLayoutName) ?? BossIntroOverridesData.Intro.Default;
}
