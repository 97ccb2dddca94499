namespace Brask.Simulation;

public sealed partial class SimSkillController
{
    public void UseSkill(SkillConfig config) => throw new NotImplementedException();

    public void UseSkill(SimSkillData.ActivationTypes activationType) => throw new NotImplementedException();

    public void SendEvent(SkillConfig config) => throw new NotImplementedException();

    public void SendReactivateEvent(string skillID) => throw new NotImplementedException();

    public SimSkillPathInstance? GetSkillPath(SimSkillDataInstance instance) => throw new NotImplementedException();
}
