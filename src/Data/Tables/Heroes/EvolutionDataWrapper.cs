namespace Brask.Client.Gamedata;

public sealed class EvolutionDataWrapper : BaseGameData<EvolutionData, string>
{
    /// <summary>-1 until first computed.</summary>
    public int MaxEvo { get; private set; } = -1;

    /// <returns>-1 for an empty table.</returns>
    public int GetMaxEvo()
    {
        if (MaxEvo == -1)
            foreach (var row in Items)
                MaxEvo = Math.Max(MaxEvo, row.Level);
        return MaxEvo;
    }

    /// <returns>The first evolution whose heroes can use the skill of this number; empty when none can.</returns>
    public string GetRequiredEvolutionIdForSkill(int skill) => FindForSkill(skill)?.Id ?? "";

    /// <returns>0 when no evolution opens the skill.</returns>
    public int GetRequiredEvolutionLevelForSkill(int skill) => FindForSkill(skill)?.Level ?? 0;

    private EvolutionData? FindForSkill(int skill) =>
        Items.Find(evolution => evolution.SkillsAvailable?.Contains(skill) == true);
}
