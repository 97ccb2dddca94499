namespace Brask.Simulation;

public sealed partial class SimSkillController
{
    public void Execute() => throw new NotImplementedException();

    public void UpdateCooldowns() => throw new NotImplementedException();

    public void UpdatePassives() => throw new NotImplementedException();

    public void CleansePassiveTargets() => throw new NotImplementedException();
}
