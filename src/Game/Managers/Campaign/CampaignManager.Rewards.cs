/*
 * Computes which items, heroes and talismans a preview lists for one level, or for all levels of a
 * chapter at one difficulty. The two public reward methods differ only in the levels they pass to
 * GetRewards, which joins items and heroes into one list. Talismans are left out of that list and
 * come from GetTalismansForLevel. Nothing is stored, so each call reads the game data anew.
 */
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

// Reward previews from the game data. Heroes and talismans are shown at the best that they can drop; the last entry of
// their lists is the chance of nothing.
public sealed partial class CampaignManager
{
    public List<IConsumable?> GetRewardsForChapter(string chapterID, string difficulty, bool inclideFirstTimeRewards) =>
        GetRewards(Gamedata.ChapterLevels.GetLevelForChapterAndDifficulty(chapterID, difficulty), inclideFirstTimeRewards);

    public List<IConsumable?> GetRewardsForLevel(ChapterLevelData levelData, bool inclideFirstTimeRewards) =>
        GetRewards([levelData], inclideFirstTimeRewards);

    public List<Talisman> GetTalismansForLevel(ChapterLevelData levelData)
    {
        // Evolution 1 stands in when the odds are empty or name no known evolution.
        int evo = FindHighestEvolution(levelData.RewardTalismanEvos)?.Level ?? 1;
        int rarity = GetHighestRarity(levelData.RewardTalismanRarities);
        return
        [
            .. levelData.RewardTalismans.SkipLast(1).Select(entry => new Talisman { Gid = entry.Key, Level = 1, Evo = evo, Rarity = rarity }),
        ];
    }

    /// <summary>
    /// Keeps the order of the levels, and within a level puts the first-time items before the
    /// regular ones. Items that several levels share are not merged here.
    /// </summary>
    private static List<IConsumable?> GetRewards(List<ChapterLevelData> levels, bool includeFirstTime) => Consumables.GamedataToConsumables(
        [.. levels.SelectMany(level => includeFirstTime ? level.FirstTimeRewardItems.Concat(level.RewardItems) : level.RewardItems)],
        rewardTalismans: null,
        [.. levels.SelectMany(GetRewardHeroes)]);

    private static IEnumerable<UserMercenary> GetRewardHeroes(ChapterLevelData level)
    {
        string evoId = FindHighestEvolution(level.RewardMercenaryEvos)?.Id ?? "evo_1";
        int rarity = GetHighestRarity(level.RewardMercenaryRarities);
        return level.RewardMercenaries.SkipLast(1).Select(entry => new UserMercenary { GID = entry.Key, Level = 1, EvoId = evoId, Rarity = rarity });
    }

    /// <summary>
    /// Unknown keys are dropped, and an empty rest gives null. The odds themselves are not looked
    /// at, so an entry counts whatever its value.
    /// </summary>
    private static EvolutionData? FindHighestEvolution(List<GamedataKeyValueStringInteger> odds) =>
        odds.Select(entry => Gamedata.Evolution.FindByPK(entry.Key)).OfType<EvolutionData>().MaxBy(evolution => evolution.Level);

    /// <summary>
    /// Max skips the nulls of unknown keys and gives null if nothing is left. Rarities 2, unknown
    /// and 4 give 4; an empty list gives 1.
    /// </summary>
    private static int GetHighestRarity(List<GamedataKeyValueIntegerInteger> odds) =>
        odds.Max(entry => Gamedata.Rarity.FindByPK(entry.Key)?.Rarity) ?? 1;
}
