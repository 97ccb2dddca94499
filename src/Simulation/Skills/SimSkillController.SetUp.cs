/*
 * Fills an agent's skill tables from the game data. One Init takes a basic attack and then the
 * given or recorded skills; the other takes plain ids and looks for no basic attack. Both set
 * Registers first, because InitSkills asks them about overdrive. AllSkills holds each added skill
 * by id, while UseSkillIDs and PassiveSkillTargets list the ids of their kind, so an id in either
 * must be in AllSkills too.
 */
namespace Brask.Simulation;

// Taking over an agent's skills.
public sealed partial class SimSkillController
{
    private const string OverdriveSkillsConstant = "boss_overdrive_skills";

    /// <param name="skills">Without any, the hero has all skills of its record.</param>
    /// <param name="overrideSkillLevel">Below 1 each skill keeps its own level.</param>
    public void Init(SimMercAgentRegisters reg, List<SimMercenarySkillData>? skills, int overrideSkillLevel)
    {
        Registers = reg;
        // The first basic skill with activation ATTACK wins and ends the search; if there is none,
        // AttackSkillID keeps its value.
        foreach (string id in reg.MercData.BasicSkillIDs)
        {
            if (Sim.GameDataProvider.GetSkillData(id) is not { Activation: SimSkillData.ActivationTypes.ATTACK } data)
                continue;
            AttackSkillID = id;
            AddSkill(data, 1, false);
            break;
        }
        if (skills is not { Count: > 0 })
            skills = ToSkills(reg.MercData.SkillIDs);
        InitSkills(skills, overrideSkillLevel);
    }

    public void Init(SimMercAgentRegisters reg, List<string> skillIds)
    {
        Registers = reg;
        InitSkills(ToSkills(skillIds), 0);
    }

    /// <summary>Unknown skills are left out, and so is a skill that is named twice.</summary>
    public void InitSkills(List<SimMercenarySkillData> skills, int overrideSkillLevel)
    {
        for (int i = 0; i < skills.Count; i++)
        {
            var skill = skills[i];
            // The ContainsKey test matters because AddSkill uses Dictionary.Add, which throws on a
            // second entry with the same key.
            if (Sim.GameDataProvider.GetSkillData(skill.Id) is not { } data || AllSkills.ContainsKey(data.ID))
                continue;
            switch (data.Activation)
            {
                case SimSkillData.ActivationTypes.USE:
                    UseSkillIDs.Add(data.ID);
                    // Override 5 with own level 3 gives 5; override 0 gives 3; override 0 with own
                    // level 0 is raised to 1.
                    AddSkill(data, Math.Max(overrideSkillLevel >= 1 ? overrideSkillLevel : skill.Level, 1), skill.Equipped);
                    if (skill.Equipped)
                        AllySelectedSkillIndex = i;
                    break;
                case SimSkillData.ActivationTypes.PASSIVE:
                    // Starts with nobody reached; UpdatePassives records here whom the passive has
                    // already been applied to.
                    PassiveSkillTargets.Add(data.ID, []);
                    AddSkill(data, Math.Max(overrideSkillLevel, 1), false);
                    break;
                case SimSkillData.ActivationTypes.CONDITIONAL:
                    data.Conditional = new SimConditional(data.Conditions);
                    AddSkill(data, Math.Max(overrideSkillLevel, 1), false);
                    break;
            }
        }
        // Overdrive skills come last, so a skill the agent already has keeps its level instead of
        // getting level 1.
        if (Registers.OverdriveController.CanOverdrive())
            AddOverdriveSkills();
    }

    /// <summary>Starts over after a restore.</summary>
    public void RestoreSkills(SimMercAgentRegisters reg, List<SimMercenarySkillData>? skills, int overrideSkillLevel)
    {
        // The tables must be empty before Init: adding the basic attack again would throw, and
        // InitSkills would pass over each skill still listed. Clearing DelayedConfigs also drops
        // reports of earlier casts that were not yet due.
        AllSkills.Clear();
        UseSkillIDs.Clear();
        PassiveSkillTargets.Clear();
        QueuedSkills.Clear();
        PendingSkills.Clear();
        TelegraphedPositions.Clear();
        DelayedConfigs.Clear();
        Init(reg, skills, overrideSkillLevel);
    }

    private void AddOverdriveSkills()
    {
        string? ids = Sim.GameDataProvider.GetConstant(OverdriveSkillsConstant);
        if (string.IsNullOrEmpty(ids))
            return;
        // The parts are not trimmed, so a space after a comma becomes part of the id that is
        // looked up.
        foreach (string id in ids.Split(','))
        {
            if (Sim.GameDataProvider.GetSkillData(id) is { } data && !AllSkills.ContainsKey(data.ID))
                AddSkill(data, 1, false);
        }
    }

    private void AddSkill(SimSkillData data, int level, bool equipped) =>
        AllSkills.Add(data.ID, new SimSkillDataInstance(Sim, data, level, equipped));

    private static List<SimMercenarySkillData> ToSkills(List<string> ids) =>
        ids.ConvertAll(id => new SimMercenarySkillData { Id = id });
}
