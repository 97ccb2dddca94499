using Brask.Client;
using Brask.Sarvik.UI;
using Brask.Simulation.Dungeon;
using Engine;

namespace Brask.Gameplay.Combat;

// From one room to the next. The simulation is paused while the scenes are swapped.
public sealed partial class CombatDungeonManager
{
    private const float VictoryDelaySeconds = 0.4f;
    private const float ArrivalSeconds = 0.5f;
    private const float PlacementMarginSeconds = 0.15f;
    private const float GiveUpSeconds = 0.2f;

    /// <summary>In this time the party arrives in a room, and its heroes step apart.</summary>
    private const int PlacementMs = 1000;

    private bool isSwappingRooms;

    public bool InTransition { get; private set; }

    private bool IsPartyPlaced =>
        !gameManager.Sim.Dungeon.InTransition && Room.WorldState.RoomTimerTicks >= gameManager.Sim.MsToTicks(PlacementMs);

    /// <summary>Goes on into the next room. In a siege the room's result screen calls this, or <see cref="Retreat"/>.</summary>
    public void FinishTransitRoom()
    {
        if (InTransition && !isSwappingRooms)
            Run(SwapRooms());
    }

    /// <summary>Lets the simulation run without entering the next room, so that it can carry out a retreat.</summary>
    public void Retreat()
    {
        InTransition = false;
        gameManager.ReleaseSim(PauseReason.RoomTransit);
    }

    /// <summary>The fader ignores a fade-out while it fades in.</summary>
    private static IEnumerator<Wait> FadeOutFully()
    {
        while (WindowsManager.Instance?.GetFaderState() == FaderController.FaderState.FADING_IN)
            yield return Wait.Frame;
        yield return Wait.For(WindowsManager.FadeOutAsync());
    }

    private void FadeRoom()
    {
        Hud?.AllowNisSetVisibility(false);
        Run(Fade());

        IEnumerator<Wait> Fade()
        {
            while (IsMenuOpen() && !InTransition)
            {
                // One can open in the frame in which the room ends. In the dark it couldn't be closed.
                yield return Wait.Until(() => !IsMenuOpen());
                // The player may have given up in it.
                yield return Wait.Seconds(GiveUpSeconds);
                if (gameManager.HasMatchEnded)
                    yield break;
            }
            yield return Wait.For(FadeOutFully());
            ActorManager.CleanupAllActiveSkills(clearAnimatorState: true);
        }

        bool IsMenuOpen() => (gameManager.PauseReasons & (PauseReason.Menu | PauseReason.QuitDialog)) != PauseReason.None;
    }

    private IEnumerator<Wait> TransitRoom(bool withCinematic)
    {
        CleanupEscortDestIndicator();
        gameManager.HoldSim(PauseReason.RoomTransit);

        // An undefended room can be over before its HUD intro is.
        while (isSwappingRooms)
            yield return Wait.Frame;
        InTransition = true;
        ShowHud(false);
        if (withCinematic)
            yield return Wait.For(CelebrateRoom());
        else
            FinishTransitRoom();
    }

    private IEnumerator<Wait> CelebrateRoom()
    {
        yield return Wait.Seconds(VictoryDelaySeconds);
        gameManager.EnableNISPausing(false);
        ActorManager.PrepareActorsForVictoryNIS(isEscortVisible: true);
        if (NISManager.HasVictoryNIS)
        {
            WindowsManager.FadeIn(null);
            NISManager.PlayVictoryNIS(playMove: false);
            while (NISManager.IsPlayingNIS)
                yield return Wait.Frame;
        }
        else
        {
            ActorManager.CleanupAllActiveSkills(clearAnimatorState: true);
            yield return Wait.Seconds(RunTimelineVictory(VictoryTimeline));
        }
        NISManager.Reset();

        if (gameManager.Sim.Dungeon.DungeonType == SimDungeon.DungeonTypes.SIEGE && Hud is { } hud)
            ShowSiegeRoomResults(hud);
        else
            FinishTransitRoom();
    }

    private void ShowSiegeRoomResults(CombatHudManager hud)
    {
        string? section = gameManager.Sim.Dungeon.Section;
        string title = section != null && CurrentBattle.Gamedata.CastleSections.FindByPK(section) is { } row
            ? Texts.Localize("ID_SECTIONCOMPLETE", Texts.Localize(row.LocName))
            : "";
        var config = gameManager.GameConfig;
        WindowsManager.FadeIn(null);
        var drops = Consumables.GamedataToProductDrops(config.Loot?.FindLast(loot => loot.Id == section)?.Items);
        hud.OnSiegeRoomComplete(config.Player.Mercs, drops, title, static () => { });
    }

    private IEnumerator<Wait> SwapRooms()
    {
        isSwappingRooms = true;
        using (WindowsManager.HoldLoading(LoadingViewType.UI))
        {
            yield return Wait.For(FadeOutFully());
            ActorManager.PrepareActorsAfterNIS();
            FXManager.Instance.CleanUp();
            NISManager.Reset();
            yield return Wait.For(UnloadRoom());

            ActorManager.PreloadNextRoom(Room);
            BattlePreloads.Load();
            yield return Wait.For(LoadDungeonSceneAsync());
            yield return Wait.Seconds(SettleSeconds);
        }
        yield return Wait.For(EnterRoom());
    }

    private IEnumerator<Wait> EnterRoom()
    {
        gameManager.ReleaseSim(PauseReason.RoomTransit);

        // The simulation places the party up to half a second from now. The room must not fade in before that.
        yield return Wait.Seconds(PlacementMarginSeconds);
        bool hasStarted = false;
        StartRoom(isTransition: false, () => hasStarted = true);
        Run(HoldFight());
        while (!hasStarted)
            yield return Wait.Frame;
        yield return Wait.Seconds(ArrivalSeconds);
        InTransition = isSwappingRooms = false;
        ShowHud(true);
        gameManager.ReleaseSim(PauseReason.RoomIntro);
        gameManager.EnableNISPausing(true);
    }

    /// <summary>Nobody fights behind the room's first screen, where the player can't act. A cinematic needs the simulation.</summary>
    private IEnumerator<Wait> HoldFight()
    {
        yield return Wait.Until(() => IsPartyPlaced || !InTransition);
        if (InTransition && !HasValidSimNISIntro)
            gameManager.HoldSim(PauseReason.RoomIntro);
    }
}
