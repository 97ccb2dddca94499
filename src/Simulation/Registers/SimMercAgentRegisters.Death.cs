namespace Brask.Simulation;

// Death, revival, and leaving a room to come back later.
public partial class SimMercAgentRegisters
{
    public override void ApplyKill(bool forced, SimEvent.AdjustHealthInfo? info = null) => throw new NotImplementedException();

    public void CancelKill()
    {
        KillFrame = 0;
        KillAgentID = "";
    }

    public void Revive(int healthPercent) => throw new NotImplementedException();

    public void RunRevive() => throw new NotImplementedException();

    public void SaveState() => throw new NotImplementedException();

    public void ResumeState(FIntVector2 position, FIntVector2 orientation) => throw new NotImplementedException();
}
