namespace Brask.Client.Gamedata;

public sealed partial record CastleTalentData
{
    public bool IsMaxLevel(int currentLevel) => currentLevel >= MaxLevel;

    /// <param name="conditionCheck">Tells whether the player has completed an achievement.</param>
    public bool CanUpgrade(int currentLevel, Predicate<string> conditionCheck) =>
        !IsMaxLevel(currentLevel)
        && (GetRequirementsForNextLevel(currentLevel)?.TrueForAll(conditionCheck) ?? true);

    /// <param name="conditionCheck">Tells whether the player has completed an achievement.</param>
    public bool CanBuy(Predicate<string> conditionCheck) => AchievementRequirements.TrueForAll(conditionCheck);

    /// <returns>Achievement ids; null when there is no next level or it has no requirements.</returns>
    public List<string>? GetRequirementsForNextLevel(int currentLevel) =>
        IsMaxLevel(currentLevel) ? null : LevelRequirements.GetValueOrDefault(currentLevel + 1);

    /// <returns>Null when there is no next level or it has no price.</returns>
    public List<GamedataKeyValueStringInteger>? GetCostForNextLevel(int currentLevel) =>
        IsMaxLevel(currentLevel) ? null : LevelCosts.GetValueOrDefault(currentLevel + 1);

    /// <returns>How many copies of the talent may be equipped at this level of the player.</returns>
    public int GetMaxEquipCountForLevel(int currLevel) =>
        EquipCount.FindLast(count => count.Key <= currLevel)?.GetValue() ?? 0;

    /// <returns>The level that the achievements allow; -1 when no level asks for any.</returns>
    public int GetCurrentMaxLevel(IReadOnlySet<string> completedLevelUpAchievements)
    {
        int reachable = -1;
        foreach (var (level, achievements) in LevelRequirements)
        {
            if (!achievements.TrueForAll(completedLevelUpAchievements.Contains))
                return level - 1;
            reachable = level;
        }

        return reachable;
    }

    /// <summary>
    /// Compares the levels that two sets of achievements allow. A level whose achievements are complete counts
    /// even when an earlier one is not.
    /// </summary>
    /// <param name="onComplete">Gets the level before and after.</param>
    public void GetMaxLevelsWithAchievements(
        IReadOnlySet<string> oldAchievements, IReadOnlySet<string> currentAchievements, Action<int, int>? onComplete)
    {
        int lowest = LevelRequirements.Count == 0 ? -1 : LevelRequirements.Keys.First() - 1;
        int oldMax = lowest;
        int newMax = lowest;
        foreach (var (level, achievements) in LevelRequirements)
        {
            if (achievements.TrueForAll(oldAchievements.Contains))
            {
                oldMax = Math.Max(oldMax, level);
                newMax = Math.Max(newMax, level);
            }

            if (achievements.TrueForAll(currentAchievements.Contains))
                newMax = Math.Max(newMax, level);
        }

        onComplete?.Invoke(oldMax, newMax);
    }
}
