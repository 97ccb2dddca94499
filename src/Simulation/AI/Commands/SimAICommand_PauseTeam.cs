namespace Brask.Simulation;

public sealed class SimAICommand_PauseTeam : SimAICommand
{
    public SimAICommand_PauseTeam(int team, int ms) => throw new NotImplementedException();
}
