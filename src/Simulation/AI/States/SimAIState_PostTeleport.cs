namespace Brask.Simulation;

public sealed class SimAIState_PostTeleport : SimAIState
{
    public SimAIState_PostTeleport() => throw new NotImplementedException();
}
