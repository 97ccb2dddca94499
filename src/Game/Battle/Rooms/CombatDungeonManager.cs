using System.Numerics;
using Brask.Events;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Brask.Simulation.Dungeon;
using Engine;
using static Brask.Events.GameEventsConstants;
using static Brask.Sarvik.CombatMode;

namespace Brask.Gameplay.Combat;

/// <summary>Shows the room that the simulation runs.</summary>
public sealed class CombatDungeonManager : GameManager, ISimEventListener
{
    private static CombatDungeonManager? instance;

    private CombatGameManager gameManager = null!;
    private Scene? roomScene;

    public static CombatDungeonManager? Instance => instance.Live();

    public bool InTransition { get; private set; }

    public string CurrentSceneName { get; private set; } = "";

    public SceneObject? LayoutInstance => null;

    public override IEnumerator<Wait> Init(CombatGameManager gameManager, SimEventBridge eventReceiver, object config)
    {
        this.gameManager = gameManager;
        eventReceiver.RegisterForEventType(this, SimEventTypes.START_ROOM);
        eventReceiver.RegisterForEventType(this, SimEventTypes.TRANSIT_ROOM);
        yield break;
    }

    public override void CleanUp()
    {
        StopAllSteps();
        gameManager.EventReceiver.UnregisterFromAllEventTypes(this);
    }

    public void LoadAllScenes(CombatModeConfig config, Action callback) =>
        Run(LoadRoomScene(gameManager.Sim.Dungeon.DungeonRooms[0])).Then(_ => callback());

    public IEnumerator<Wait> HandleMatchEnd(CombatGameManager gameManager, SimEvent.EndMatchInfo info)
    {
        yield return Wait.Seconds(2);
        GameEventsManager.Instance.BroadcastMessage(ON_COMBAT_DUNGEON_COMPLETE);
    }

    public void OnSimEvent(SimEvent e)
    {
        if (e.EventType == SimEventTypes.START_ROOM)
            StartRoom();
        else
            Run(TransitRoom());
    }

    public bool ShouldPlayBossInto(string bossGroup) => true;

    public bool IsBossIntroSpecial(string bossGroup) => false;

    /// <summary>Replaces the position and the direction by those of the room's boss mark, if it has one.</summary>
    public void BossLocatorPosition(ref Vector3 position, ref Vector3 orientation)
    {
        if (gameManager.Sim.Dungeon.ActiveRoom?.RoomData.Boss is { } boss)
            (position, orientation) = (new(boss.PosX, position.Y, boss.PosY), new(boss.DirX, 0, boss.DirY));
    }

    public void ShowPropsObjects(bool shown)
    {
    }

    public void HighlightEscortDest()
    {
    }

    protected override void OnCreate()
    {
        instance = this;
        Scenes.Loaded.Add(OnSceneLoaded);
    }

    private void OnSceneLoaded(Scene scene) => roomScene = scene;

    private void StartRoom()
    {
        gameManager.SetAutoControls(gameManager.AutoControl);
        gameManager.UpdateSimAutoControls();
        gameManager.TickPhaseState = gameManager.DefaultTickPhaseState;
        GameEventsManager.Instance.BroadcastMessage(ON_COMBAT_INTRO_FINISH);
        WindowsManager.FadeIn(null);
    }

    private IEnumerator<Wait> TransitRoom()
    {
        InTransition = true;
        gameManager.HoldSim(PauseReason.RoomTransit);
        yield return Wait.For(WindowsManager.FadeOutAsync());
        if (roomScene != null)
            yield return Wait.For(Scenes.Unload(roomScene));
        yield return Wait.For(LoadRoomScene(gameManager.Sim.Dungeon.ActiveRoom!));
        gameManager.ActorManager.PreloadNextRoom(gameManager.Sim.Dungeon.ActiveRoom!);
        gameManager.ReleaseSim(PauseReason.RoomTransit);
        yield return Wait.Seconds(0.75f);
        InTransition = false;
        WindowsManager.FadeIn(null);
    }

    private IEnumerator<Wait> LoadRoomScene(SimDungeonRoom room)
    {
        CurrentSceneName = room.RoomData.AssetName ?? "";
        yield return Wait.For(AssetManager.Instance!.LoadSceneStep($"{CurrentSceneName}_Bundle/{CurrentSceneName}", additive: true));
        LevelInfoList.Instance?.SetMusic(CurrentSceneName);
    }
}
