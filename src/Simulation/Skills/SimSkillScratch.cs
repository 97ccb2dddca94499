namespace Brask.Simulation;

/// <summary>
/// Lists that all skill controllers of one battle share, so that hits allocate nothing.
/// The next call of the operation that returned a list refills it.
/// </summary>
public sealed class SimSkillScratch
{
    private readonly Stack<List<SimMercAgentRegisters>> spareLists = new();
    private readonly Dictionary<(string SkillId, int Hit), SimComboData?> combos = [];

    public List<SimMercAgentRegisters> SkillTargets { get; } = new(8);
    public List<SimMercAgentRegisters> PatternTargets { get; } = new(8);
    public List<SimConfig_PropertyEffect> PropertyEffects { get; } = [];

    /// <summary>A copy that stays as it is while one hit sets off another. Give it back.</summary>
    public List<SimMercAgentRegisters> Borrow(List<SimMercAgentRegisters> targets)
    {
        if (!spareLists.TryPop(out var list))
            list = new(8);
        list.AddRange(targets);
        return list;
    }

    public void GiveBack(List<SimMercAgentRegisters> targets)
    {
        targets.Clear();
        spareLists.Push(targets);
    }

    public SimComboData? GetComboData(ISimGameDataProvider provider, string skillId, int hit)
    {
        if (!combos.TryGetValue((skillId, hit), out var combo))
        {
            combo = provider.GetComboData($"{skillId}_{hit}");
            combos.Add((skillId, hit), combo);
        }
        return combo;
    }
}
