/*
 * Connects the event manager with the single listeners. The constructor registers the bridge, the
 * manager hands over a list when a frame or phase ends, and BroadcastEvent offers each event to up
 * to three listener lists. These lists are immutable, so registering during a dispatch replaces a
 * list and leaves the one being run untouched. Only the list for all events is swapped atomically;
 * registrations by type and agent have to come from one thread at a time.
 */
namespace Brask.Simulation;

/// <summary>
/// Dispatches events to listeners: first those for all events, then those for the event's type, then those for its agent,
/// each in registration order. The order affects the outcome.
/// </summary>
public sealed class SimEventBridge : ISimEventReceiver
{
    /// <summary>
    /// Agents are compared by identity, whatever equality SimAgent may define.
    /// </summary>
    private readonly Dictionary<SimAgent, SimEventDel> agentEvents = new(ReferenceEqualityComparer.Instance);
    /// <summary>
    /// A type whose last listener has gone keeps its key with a null list, which BroadcastEvent
    /// skips.
    /// </summary>
    private readonly Dictionary<int, SimEventDel?> eventListenersMap = new(128);
    private readonly bool isPresentation;
    private SimEventDel? allEvents;

    /// <param name="isPresentation">A listener's exception is logged, and the other listeners still get the event.</param>
    public SimEventBridge(SimEventManager eventManager, bool isPresentation = false)
    {
        this.isPresentation = isPresentation;
        eventManager.RegisterForAllEvents(this);
    }

    public void RegisterForAllEvents(ISimEventListener listener)
    {
        SimEventDel? before;
        do
        {
            before = allEvents;
        }
        // If another thread has replaced the list since it was read, the swap fails and the loop
        // starts again from the new list. Removing before adding keeps one entry per listener and
        // moves it to the end: A, B with A registered again becomes B, A.
        while (Interlocked.CompareExchange(ref allEvents,
            SimEventDel.Combine(SimEventDel.Remove(before, listener), listener), before) != before);
    }

    public void UnRegisterForAllEvents(ISimEventListener listener)
    {
        SimEventDel? before;
        do
        {
            before = allEvents;
        }
        while (Interlocked.CompareExchange(ref allEvents, SimEventDel.Remove(before, listener), before) != before);
    }

    /// <summary>
    /// Unlike registration for all events, this doesn't look for an earlier entry: a listener
    /// registered twice for a type gets each such event twice.
    /// </summary>
    public void RegisterForEventType(ISimEventListener listener, SimEventTypes eventType) =>
        eventListenersMap[(int)eventType] =
            SimEventDel.Combine(eventListenersMap.GetValueOrDefault((int)eventType), listener);

    public void UnregisterFromAllEventTypes(ISimEventListener listener)
    {
        // The keys are copied because the loop writes to the dictionary.
        foreach (int eventType in eventListenersMap.Keys.ToArray())
            eventListenersMap[eventType] = SimEventDel.Remove(eventListenersMap[eventType], listener);
    }

    public void RegisterAgentEvents(SimAgent agent, ISimEventListener listener) =>
        agentEvents[agent] = SimEventDel.Combine(agentEvents.GetValueOrDefault(agent), listener);

    public void UnregisterAgentEvents(SimAgent agent, ISimEventListener listener)
    {
        if (!agentEvents.TryGetValue(agent, out var list))
            return;
        // With its last listener the agent's key goes too, so the dictionary doesn't keep the
        // agent alive.
        if (SimEventDel.Remove(list, listener) is { } rest)
            agentEvents[agent] = rest;
        else
            agentEvents.Remove(agent);
    }

    public void BroadcastEvent(SimEvent e)
    {
        // Each list is looked up only when its turn comes, so a listener called here can register
        // another for the event's type, and that one still gets this event.
        allEvents?.Invoke(e, isPresentation);
        if (eventListenersMap.TryGetValue((int)e.EventType, out var ofType))
            ofType?.Invoke(e, isPresentation);
        if (e.Agent is not null && agentEvents.TryGetValue(e.Agent, out var ofAgent))
            ofAgent.Invoke(e, isPresentation);
    }

    public void OnFrameSimEvents(List<SimEvent> eventList)
    {
        // Events posted by listeners are dispatched in the same pass.
        for (int i = 0; i < eventList.Count; i++)
            BroadcastEvent(eventList[i]);
    }
}
