/*
 * Takes one event per call, in the order in which SimEventDel holds its listeners.
 */
namespace Brask.Simulation;

public interface ISimEventListener
{
    void OnSimEvent(SimEvent e);
}
