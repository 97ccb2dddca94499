namespace Brask.Simulation;

/// <summary>Collects what happens in a tick and in a part of a tick, and hands it on when that ends.</summary>
public sealed class SimEventManager(SimSystem simSystem)
{
    public const int DefaultEventNum = 64;

    private readonly List<ISimEventReceiver> allEvents = [];
    private readonly List<SimEvent> frameEvents = new(DefaultEventNum);
    private readonly List<SimEvent> phaseEvents = new(2);

    /// <summary>A receiver is held once; registering again moves it to the end.</summary>
    public void RegisterForAllEvents(ISimEventReceiver receiver)
    {
        allEvents.Remove(receiver);
        allEvents.Add(receiver);
    }

    public void UnRegisterForAllEvents(ISimEventReceiver receiver) => allEvents.Remove(receiver);

    public void Post(SimEvent e)
    {
        e.Tick = simSystem.TotalTicks;
        frameEvents.Add(e);
    }

    public void PostOnPhase(SimEvent e)
    {
        e.Tick = simSystem.TotalTicks;
        phaseEvents.Add(e);
    }

    public void StartFrame() => frameEvents.Clear();

    public void EndFrame() => Dispatch(frameEvents);

    public void StartPhase()
    {
    }

    public void EndPhase() => Dispatch(phaseEvents);

    private void Dispatch(List<SimEvent> events)
    {
        for (int i = 0; i < allEvents.Count; i++)
            allEvents[i].OnFrameSimEvents(events);
        events.Clear();
    }
}
