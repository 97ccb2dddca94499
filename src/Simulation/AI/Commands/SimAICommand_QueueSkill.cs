/*
 * Queues one cast when it begins. CanExecute accepts a fixed index of 0 or more at once, while a
 * negative one needs WantsToQueueSkill and is replaced by the result of FindAvailableSkill.
 */
namespace Brask.Simulation;

/// <summary>Asks for a cast; below 0 the agent chooses the skill itself.</summary>
public sealed class SimAICommand_QueueSkill : SimAICommand
{
    private readonly int _skillIndex;
    private readonly bool _castImmediate;

    public SimAICommand_QueueSkill(int skillIndex, bool castImmediate)
    {
        _skillIndex = skillIndex;
        _castImmediate = castImmediate;
        Name = "QUEUESKL";
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => _skillIndex >= 0 || reg.WantsToQueueSkill();

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        int index = _skillIndex < 0 ? reg.FindAvailableSkill() : _skillIndex;
        // The target's position, vector and ID come from this config, so they are chosen when the
        // cast is queued.
        var config = reg.SkillLoadout.CreateSkillConfig(index);
        reg.SkillLoadout.QueueSkill(index, config.TargetPos, config.TargetVec, config.TargetID, _castImmediate, false);
    }
}
