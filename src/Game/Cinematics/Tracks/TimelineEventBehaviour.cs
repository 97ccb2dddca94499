/*
 * Raises its event when the clip starts or stops, as raiseClipTime says. MakeBehaviour looks up
 * the director on the owner and stores it in the running copy, which RaiseEvent then uses; if
 * there is none, an error is logged and raising does nothing.
 */
using Brask.Pellam.ExecutorSystem;
using Engine;

namespace Brask.Pellam.Timeline;

/// <summary>Raises an event on the timeline's <see cref="ExecutorPlayableDirector"/>: a named one, or the finish ahead of time.</summary>
public sealed class TimelineEventBehaviour : TimelineBehaviour
{
    public enum EventType
    {
        Finish = 0,
        Custom = 1,
    }

    public enum RaiseEventClipTime
    {
        Beginning = 0,
        End = 1,
    }

    public EventType eventType;
    public RaiseEventClipTime raiseClipTime;
    public string eventName = "";

    private ExecutorPlayableDirector? executorPlayableDirector;

    public void RaiseEvent()
    {
        if (eventType == EventType.Custom)
            executorPlayableDirector?.BroadcastEvent(eventName, null);
        else
            executorPlayableDirector?.BroadcastEventFinish();
    }

    protected override ClipBehaviour MakeBehaviour(SceneObject owner)
    {
        // The base call makes the instance that will run. The director goes into that one and not
        // into the template, whose own field stays null.
        var behaviour = (TimelineEventBehaviour)base.MakeBehaviour(owner);
        behaviour.executorPlayableDirector = owner.Get<ExecutorPlayableDirector>();
        if (behaviour.executorPlayableDirector == null)
            Log.Error("Missing ExecutorPlayableDirector component on Timeline prefab! This component listen from Timeline events.");
        return behaviour;
    }

    protected override void OnStart()
    {
        if (raiseClipTime == RaiseEventClipTime.Beginning)
            RaiseEvent();
    }

    protected override void OnStop()
    {
        // A clip that stops at time zero has not advanced, so it raises no end event.
        if (raiseClipTime == RaiseEventClipTime.End && Time > 0)
            RaiseEvent();
    }
}
