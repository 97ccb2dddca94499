/*
 * Pairs a gate's index with its state for the snapshot.
 */
namespace Brask.Simulation.Dungeon;

public sealed class GateWorldState
{
    public int Index;
    public int State;
}
