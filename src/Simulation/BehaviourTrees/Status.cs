/*
 * Tells a parent node whether its child finished or needs another tick.
 */
namespace Brask.Simulation.BehaviourTrees;

public enum Status
{
    Success = 0,
    Failure = 1,
    Running = 2,
}
