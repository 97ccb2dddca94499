/*
 * Tells what a star asks for and what it pays, by its index from 0. Objectives are read directly
 * from StarObjectives, while rewards are parsed from StarRewardsString at the first GetStarReward
 * call and kept.
 */
namespace Brask.Client.Gamedata;

public sealed partial record ChapterLevelData
{
    private List<List<GamedataKeyValueStringInteger>>? starRewards;

    /// <returns>The name of the battle statistic that the star counts.</returns>
    public string GetStarObjective(int index) => StarObjectives.ElementAtOrDefault(index)?.Key ?? "";

    public int GetStarValue(int index) => StarObjectives.ElementAtOrDefault(index)?.GetValue() ?? 0;

    /// <returns>Null for a star that the level doesn't have.</returns>
    public List<GamedataKeyValueStringInteger>? GetStarReward(int index) =>
        (starRewards ??= StarRewardsString.ConvertAll(ParseStarReward)).ElementAtOrDefault(index);

    /// <summary>
    /// "a:100,b:5" gives a with 100 and b with 5. Empty pieces are dropped, so an empty text gives
    /// an empty list. A piece without a colon passes null to ParseInt as its amount.
    /// </summary>
    private static List<GamedataKeyValueStringInteger> ParseStarReward(string text)
    {
        var rewards = new List<GamedataKeyValueStringInteger>();
        foreach (string piece in text.Trim().Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] reward = piece.Split(':', 2);
            rewards.Add(new(reward[0], GamedataNumbers.ParseInt(reward.ElementAtOrDefault(1))));
        }

        return rewards;
    }
}
