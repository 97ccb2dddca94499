/*
 * Keeps a map from id to cinematic, filled by Register, and plays its entries on a simulation
 * event, a direct call or a late registration. These ways meet in Execute(data, nisId), which
 * prepares the placeholders, announces the start, runs the timeline and waits for its finish event
 * to announce the end. playingDirector is set for that span, and IsPlayingNIS depends on it. Reset
 * empties the state between rooms, while Cleanup unsubscribes from the simulation's events and
 * finishes what is playing.
 */
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.ExecutorSystem;
using Brask.Pellam.Services;
using Brask.Pellam.Timeline;
using Brask.Simulation;
using Brask.Simulation.Dungeon;
using Engine;
using static Brask.Gameplay.Combat.NIS.SimNISExecutableData;

namespace Brask.Gameplay.Combat.NIS;

/// <summary>The registry and player of a battle's cinematics. They register themselves when their layout is placed.</summary>
public sealed partial class SarvikNISManager : ISimEventListener
{
    /// <summary>
    /// Also the prefix of longer intro ids such as "intro_x"; PlayVictoryNIS cuts it off to get
    /// "_x".
    /// </summary>
    public const string IntroId = "intro";
    public const string VictoryId = "victory";
    public const string DefeatId = "defeat";

    private readonly CombatGameManager combatGameManager;
    private readonly Dictionary<string, SimNISExecutableData> executableMap = [];
    /// <summary>
    /// Stays null for a cinematic without an ExecutorPlayableDirector, which has no finish event to
    /// wait for.
    /// </summary>
    private ExecutorPlayableDirector? playingDirector;
    private string? triggeredIntroId;

    /// <summary>A cinematic that was asked for before it registered.</summary>
    private string? pendingNISId;

    /// <summary>
    /// An intro has registered, whether or not the room calls for it; HasIntroNIS needs both.
    /// </summary>
    private bool hasIntroNIS;

    /// <summary>The room's data asks for an intro.</summary>
    private bool hasIntroSimNIS;

    public SarvikNISManager(CombatGameManager combatGameManager)
    {
        this.combatGameManager = combatGameManager;
        foreach (var type in (SimEventTypes[])[SimEventTypes.TRANSIT_ROOM, SimEventTypes.START_ROOM, SimEventTypes.TRIGGER_NIS, SimEventTypes.FADE_ROOM])
            combatGameManager.EventReceiver.RegisterForEventType(this, type);
    }

    public bool IsPlayingNIS => playingDirector.Live() != null;

    public bool HasIntroNIS => hasIntroNIS && hasIntroSimNIS;

    public bool HasVictoryNIS { get; private set; }

    public bool HasDefeatNIS { get; private set; }

    public static bool IsNisIdIntro(string? nisId) => nisId?.StartsWith(IntroId, StringComparison.Ordinal) == true;

    public static string GetNisId(SimNISExecutableData data, string defaultId) => data.eventId == "" ? defaultId : data.eventId;

    /// <summary>Of two cinematics with one id the first stays.</summary>
    public void Register(SimNISExecutableData timelineController)
    {
        var trigger = timelineController.trigger;
        // The flags are set before the map is tried, so a cinematic whose id is already taken
        // still counts.
        hasIntroNIS |= trigger == TriggerType.Intro;
        HasVictoryNIS |= trigger == TriggerType.Victory;
        HasDefeatNIS |= trigger == TriggerType.Defeat;
        // Other triggers have no default id, so without an eventId of their own they aren't
        // stored.
        string id = GetNisId(timelineController, trigger switch
        {
            TriggerType.Intro => IntroId,
            TriggerType.Victory => VictoryId,
            TriggerType.Defeat => DefeatId,
            _ => "",
        });
        if (id != "" && executableMap.TryAdd(id, timelineController) && id == pendingNISId)
            Execute(timelineController, id);
    }

    public void OnSimEvent(SimEvent e)
    {
        switch (e.EventType)
        {
            case SimEventTypes.TRIGGER_NIS when e.Arg is SimCommand_TriggerNIS.NisData request:
                // Only a cinematic that will report its end may pause the battle.
                if (Execute(request) && request.pauseSim && IsPlayingNIS)
                    combatGameManager.HoldSim(PauseReason.Cinematic);
                break;
            case SimEventTypes.FADE_ROOM:
                hadEscortCharacterThisRoom = NISCharacter.FindEscort(combatGameManager.ActorManager) != null;
                break;
            case SimEventTypes.TRANSIT_ROOM or SimEventTypes.START_ROOM:
                combatGameManager.AllowInput = true;
                // If the event carries no active room, the last answer stays.
                if (e.Arg is SimDungeon.SimTransistionConfig { SimDungeon.ActiveRoom: { } room })
                    hasIntroSimNIS = room.NIS.Exists(static cinematic => IsNisIdIntro(cinematic.Config.TimelineID));
                break;
        }
    }

    /// <returns>False if no cinematic has that id yet. It then plays when it registers.</returns>
    public bool Execute(SimCommand_TriggerNIS.NisData nisData)
    {
        if (nisData.nisId is not { Length: > 0 } id)
            return false;
        // Recorded even when the intro isn't registered yet, since the victory cinematic is chosen
        // by it.
        if (IsNisIdIntro(id))
            triggeredIntroId = id;
        if (executableMap.GetValueOrDefault(id).Live() is not { } cinematic)
        {
            // There is one slot, so a later request replaces one that is still waiting.
            pendingNISId = id;
            return false;
        }
        combatGameManager.ActorManager.CleanupAllActiveSkills(clearAnimatorState: true);
        Execute(cinematic, id);
        return true;
    }

    public void Execute(SimNISExecutableData data, string nisId)
    {
        if (pendingNISId == nisId)
            pendingNISId = null;
        var director = playingDirector = data.Get<ExecutorPlayableDirector>();
        if (director != null)
        {
            // An earlier intro may have left the clock sped up.
            Clock.Scale = 1;
            // Added last, so that characters, simulation and HUD are back when the end is announced.
            director.OnFinish += OnFinish;
        }
        PrepareTimelineCharacters(data);
        // Nothing happens here if the placeholders were already prepared and not reverted since.
        data.Get<NISPlayableDirector>()?.Prepare(force: false);
        ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new NISStart_AnalyticEvent(data.Object.Name));
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_COMBAT_NIS_STARTED, data);
        Executor.Instance?.Execute(new() { id = nisId }, data.GetData());
        // If the timeline didn't start, no finish event would come and IsPlayingNIS would stay
        // true, so the event is raised by hand.
        if (director is { Director.State: DirectorState.Stopped })
            director.BroadcastEventFinish();

        void OnFinish()
        {
            // Without this a second run of the same cinematic would announce its end twice.
            director.OnFinish -= OnFinish;
            // Another cinematic may have begun in the meantime, and its director must stay.
            if (playingDirector == director)
                playingDirector = null;
            ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new NISEnd_AnalyticEvent(data.Object.Name));
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_COMBAT_NIS_ENDED, data);
        }
    }

    public void Pause(bool isPaused) => playingDirector.Live()?.Pause(isPaused);

    /// <summary>Forgets the cinematics of the room that is being left.</summary>
    public void Reset()
    {
        // Gives borrowed characters back to the pool while the cinematic is still known; clearing
        // characterPoolMap below only forgets them.
        triggeredVictoryNIS.Live()?.Get<NISPlayableDirector>()?.Clear();
        hasIntroNIS = HasVictoryNIS = HasDefeatNIS = hadEscortCharacterThisRoom = false;
        triggeredVictoryNIS = null;
        pendingNISId = null;
        triggeredIntroId = null;
        characterPoolMap.Clear();
        executableMap.Clear();
    }

    /// <summary>Ends a cinematic that the player leaves in the middle.</summary>
    public void Cleanup()
    {
        combatGameManager.EventReceiver.UnregisterFromAllEventTypes(this);
        if (playingDirector.Live() is { } director)
        {
            director.Pause(false);
            // Runs the usual finish handlers, so that placeholders are reverted and the end is
            // announced.
            director.BroadcastEventFinish();
        }
        characterPoolMap.Clear();
    }
}
