namespace Brask.Simulation;

/// <summary>Takes all events of a finished tick or of a part of it. Events posted meanwhile join the same list.</summary>
public interface ISimEventReceiver
{
    void OnFrameSimEvents(List<SimEvent> eventList);
}
