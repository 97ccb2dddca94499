/*
 * Keeps the registered cinematics by event id, with a separate slot for the intro, and on a
 * TRIGGER_NIS event prepares and executes the one that the event names. The first registration
 * wins for each id and for the intro; outros, victories and defeats are ignored.
 */
using Brask.Pellam.ExecutorSystem;
using Brask.Pellam.Timeline;
using Brask.Simulation;
using static Brask.Gameplay.Combat.NIS.SimNISExecutableData;

namespace Brask.Gameplay.Combat.NIS;

/// <summary>Plays the cinematics that were handed to it when the simulation asks for them, without announcing them.</summary>
public sealed class SimNISTriggerListener : SimEventListenerComponent
{
    private readonly Dictionary<string, SimNISExecutableData> executableMap = [];
    private SimNISExecutableData? introNIS;

    protected override SimEventTypes EventType => SimEventTypes.TRIGGER_NIS;

    public void Register(SimNISExecutableData timelineController)
    {
        if (timelineController.trigger == TriggerType.SimNISEvent)
            executableMap.TryAdd(timelineController.eventId, timelineController);
        else if (timelineController.trigger == TriggerType.Intro)
            introNIS ??= timelineController;
    }

    public override void OnSimEvent(SimEvent e)
    {
        if (e.Arg is not SimCommand_TriggerNIS.NisData { nisId: { Length: > 0 } id })
            return;
        // The intro id tries the intro slot first, then the map. Without a match the executor
        // still gets the id, with null data.
        var cinematic = (id == SarvikNISManager.IntroId ? introNIS : null) ?? executableMap.GetValueOrDefault(id);
        cinematic?.Get<NISPlayableDirector>()?.Prepare(force: false);
        Executor.Instance?.Execute(new() { id = id }, cinematic?.GetData());
    }
}
