/*
 * Turns a description into a tree; BehaviourTreeLoader stores nothing for null.
 */
namespace Brask.Simulation.BehaviourTrees;

public interface IBehaviourTreeParseable
{
    BehaviourTree? Parse(string? data);
}
