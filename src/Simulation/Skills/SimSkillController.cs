namespace Brask.Simulation;

/// <summary>The skills of one agent: which it has, which casts wait, and what a cast does.</summary>
public sealed partial class SimSkillController
{
    public SimMercAgentRegisters Registers { get; private set; }
    public bool IsBasicAttackTriggeredByUser { get; set; }

    /// <summary>The skill that the player chose for an ally.</summary>
    public int AllySelectedSkillIndex { get; set; }

    public OrderedDictionary<string, SimSkillDataInstance> AllSkills { get; }
    public string AttackSkillID { get; private set; }

    /// <summary>The active skills; a skill's place here is its skill index.</summary>
    public List<string> UseSkillIDs { get; }

    /// <summary>The agents that each passive has reached already.</summary>
    public OrderedDictionary<string, List<int>> PassiveSkillTargets { get; }

    public List<SkillConfig> QueuedSkills { get; }
    public List<SkillConfig> PendingSkills { get; }
    public Queue<FIntVector2> TelegraphedPositions { get; }
    public SkillConfig? ActiveSkill { get; private set; }
    public bool HasBossSkills { get; set; }

    /// <summary>Persistent casts whose event waits for its tick.</summary>
    public List<SkillConfig> DelayedConfigs { get; }

    public SimSkillController() => throw new NotImplementedException();
}
