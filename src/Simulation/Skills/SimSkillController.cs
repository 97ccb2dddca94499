namespace Brask.Simulation;

/// <summary>The skills of one agent: which it has, which casts wait, and what a cast does.</summary>
public sealed partial class SimSkillController
{
    [JsonIgnore] public SimMercAgentRegisters Registers { get; private set; } = null!;

    public bool IsBasicAttackTriggeredByUser { get; set; }

    /// <summary>The skill that the player chose for an ally.</summary>
    public int AllySelectedSkillIndex { get; set; }

    public OrderedDictionary<string, SimSkillDataInstance> AllSkills { get; } = [];
    public string AttackSkillID { get; private set; } = "";

    /// <summary>The active skills; a skill's place here is its skill index.</summary>
    public List<string> UseSkillIDs { get; } = [];

    /// <summary>The agents that each passive has reached already.</summary>
    public OrderedDictionary<string, List<int>> PassiveSkillTargets { get; } = [];

    public List<SkillConfig> QueuedSkills { get; } = [];

    /// <summary>Casts that wait until their target is in range.</summary>
    public List<SkillConfig> PendingSkills { get; } = [];

    public Queue<FIntVector2> TelegraphedPositions { get; } = [];
    public SkillConfig? ActiveSkill { get; private set; }
    public bool HasBossSkills { get; set; }

    /// <summary>Persistent casts whose event waits for its tick.</summary>
    public List<SkillConfig> DelayedConfigs { get; } = [];

    private SimSystem Sim => Registers.Sim;

    public SimSkillDataInstance? GetSkillDataInstance(string? skillID) =>
        string.IsNullOrEmpty(skillID) ? null : AllSkills.GetValueOrDefault(skillID);

    /// <summary>The active skill at an index; none for an index that no skill has.</summary>
    public SimSkillDataInstance? GetSkillData(int index) =>
        index >= 0 && index < UseSkillIDs.Count ? AllSkills[UseSkillIDs[index]] : null;

    /// <returns>-1 when it isn't an active skill.</returns>
    public int GetUseSkillIndex(string? skillID) => skillID is null ? -1 : UseSkillIDs.IndexOf(skillID);

    public int GetNumSkills() => UseSkillIDs.Count;

    /// <summary>The most mana that one of the hero's skills costs.</summary>
    public int MinManaRequiredForAllSkills()
    {
        int mana = 0;
        foreach (string id in Registers.MercData.SkillIDs)
            mana = Math.Max(mana, Sim.GameDataProvider.GetSkillData(id)?.ManaCost ?? 0);
        return mana;
    }
}
