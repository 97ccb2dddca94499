namespace Brask.Simulation;

// The states of the agent's program. The first that can run does, so their order is their priority.
public partial class SimAgentMercenary
{
    public void InitAIProgram(SimSystem sim) => throw new NotImplementedException();

    public void FinishAIProgram() => throw new NotImplementedException();
}
