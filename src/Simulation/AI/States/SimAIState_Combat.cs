/*
 * Throws NotImplementedException from its constructor, so no instance can be created.
 */
namespace Brask.Simulation;

public sealed class SimAIState_Combat : SimAIState
{
    public SimAIState_Combat() => throw new NotImplementedException();
}
