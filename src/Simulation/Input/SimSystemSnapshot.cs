/*
 * Bundles an update count with three world states that may each be null.
 */
namespace Brask.Simulation;

public sealed class SimSystemSnapshot
{
    public int totalFixedUpdateCount;
    public SimSystem.State? state;
    public SimAgentController.AgentWorldState? agentState;
    public SimDungeon.DungeonWorldState? dungeonState;
}
