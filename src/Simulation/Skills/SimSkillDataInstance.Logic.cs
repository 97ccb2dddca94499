using Brask.Pellam;

namespace Brask.Simulation;

// The conditions under which the skill is used, and whom it aims at.
public sealed partial class SimSkillDataInstance
{
    private SimBehaviourTree? useTree;
    private SimBehaviourTree? targetTree;

    /// <summary>The target that the last test of the use conditions found.</summary>
    private int evaluatedTargetId;

    private void CreateLogicTrees()
    {
        if (string.IsNullOrEmpty(Data.SkillLogic))
            return;
        if (sim.GameDataProvider.GetSkillLogicData(Data.SkillLogic) is not { } logic)
        {
            LogManager.LogError($"Skill '{Data.ID}' follows the unknown logic '{Data.SkillLogic}'", LogChannel.GAMEPLAY);
            return;
        }
        useTree = CreateTree(logic.UseParam, "use_" + Data.SkillLogic);
        targetTree = CreateTree(logic.TargetParam, "target_" + Data.SkillLogic);
    }

    private SimBehaviourTree? CreateTree(string conditions, string id)
    {
        if (string.IsNullOrEmpty(conditions))
            return null;
        try
        {
            sim.SkillTreeLoader.LoadTree(conditions, id);
        }
        catch (FormatException e)
        {
            LogManager.LogError($"The conditions '{id}' can't be read: {e.Message}", LogChannel.GAMEPLAY);
        }

        // Without a root the tree always fails, so a skill with unreadable conditions stays unused.
        var tree = new SimBehaviourTree(sim, sim.SkillTreeLoader.GetTree(id, true) ?? new BehaviourTree());
        tree.Init();
        return tree;
    }

    /// <summary>The skill's owner has joined the battle and has its id.</summary>
    public void OnRegisteredToSim(SimAgentRegisters reg)
    {
        SetOwner(useTree, "use_", reg.AgentID);
        SetOwner(targetTree, "target_", reg.AgentID);
    }

    private void SetOwner(BehaviourTree? tree, string prefix, int agentId)
    {
        if (tree is null)
            return;
        tree.Name = $"{prefix}{agentId}_{Data.ID}";
        tree.Blackboard.SetValue(SimBlackboardKeys.AgentId, agentId);
    }

    public bool EvaluateUse()
    {
        if (useTree is null)
            return true;
        bool canUse = useTree.Tick() == Status.Success;
        evaluatedTargetId = useTree.Blackboard.GetValueInt(SimBlackboardKeys.TargetId);
        return canUse;
    }

    /// <returns>0 when the conditions name nobody.</returns>
    public int EvaluateTarget()
    {
        if (SimAgent.IsValidId(evaluatedTargetId))
            return evaluatedTargetId;
        return targetTree is null || targetTree.Tick() == Status.Failure
            ? 0
            : targetTree.Blackboard.GetValueInt(SimBlackboardKeys.TargetId);
    }
}
