/*
 * Holds the data to the promise that goals can be reached: it compares what players want with the
 * names that some reward hands out. Those names come from the reward columns met while the tables
 * are walked and from the server's JSON files, so CheckGoals has to run after that walk. What it
 * finds is added to the shared error list.
 */
using System.Text.RegularExpressions;
using Brask.Client.Gamedata;

namespace Brask.Tests.GameData;

// What a player works for has to exist: something gives every item, every hero and enough talismans of each set.
internal sealed partial class GamedataCheck
{
    private static readonly HashSet<string> rewardColumns = [.. """
        ft_r l_r w_items star_rewards r_reward t_gid m_gid season_r rewards r_items r_talismans daily_reward login_bonus reward Reward
        level_rewards siege_win_reward siege_lose_reward
        """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>
    /// CheckName adds to this whenever a checked column is one of rewardColumns; the column's name
    /// decides, not its table.
    /// </summary>
    private readonly HashSet<string> given = [];

    /// <summary>What the server's own files sell and give away. Heroes are followed by their stars and rarity.</summary>
    private static IEnumerable<string> FindRewardsOfServer() =>
        from file in Directory.EnumerateFiles(Path.Combine(SampleGame.Content, "server"), "*.json")
        from Match match in Regex.Matches(File.ReadAllText(file), """(?<!"recipe_name": )"(\w+)[":]""")
        select match.Groups[1].Value;

    private void CheckGoals(GamedataWrapper tables)
    {
        // The first entry with an empty key must be the last of the list. An empty list passes, as
        // -1 equals 0 - 1, but a filled list without such an entry fails.
        foreach (var level in tables.ChapterLevels.Items)
            foreach (var odds in new[] { level.RewardTalismans, level.RewardMercenaries })
                if (odds.FindIndex(entry => entry.Key == "") != odds.Count - 1)
                    errors.Add($"levels/{level.ID}: t_gid and m_gid end with the chance of nothing, which previews leave out");
        given.UnionWith(FindRewardsOfServer());
        foreach (var item in tables.Items.Items.Where(item => item is { Type: "RECIPE", IsHidden: false } && !given.Contains(item.ID)))
            errors.Add($"items/{item.ID}: nothing gives it");
        foreach (var hero in tables.Mercenaries.Items.Where(hero => (hero.IsIdol || hero.AwakenTo != "") && !given.Contains(hero.ID)))
            errors.Add($"mercenaries/{hero.ID}: nothing gives it");
        foreach (var set in tables.TalismanSets.Items)
        {
            // Counts different talismans of the set, so a piece given in several places counts
            // once.
            int pieces = tables.Talismans.Items.Count(talisman => talisman.SetId == set.ID && given.Contains(talisman.ID));
            if (pieces < set.SetBonusCount[0])
                errors.Add($"talismansets/{set.ID}: its bonus takes {set.SetBonusCount[0]} pieces, and only {pieces} can be found");
        }
    }
}
