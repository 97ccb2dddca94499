using System.Text.RegularExpressions;
using Brask.Client.Gamedata;

namespace Brask.Tests.GameData;

// What a player works for has to exist: something gives every item that something else costs, and enough talismans of each set.
internal sealed partial class GamedataCheck
{
    private const string TALISMANS = "talismans";

    private static readonly HashSet<string> rewardColumns = [.. """
        ft_r l_r w_items star_rewards r_reward t_gid season_r rewards r_items r_talismans daily_reward login_bonus reward Reward
        level_rewards siege_win_reward siege_lose_reward
        """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)];

    private static readonly HashSet<string> costColumns = [.. """
        awk_req req_items promo_cost a_cst r_cost revive_cost e_c refresh_cost lvl_cost entry_cost reroll Cost buffcur u_currency
        """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)];

    private readonly HashSet<string> given = [];
    private readonly Dictionary<string, string> needed = [];

    /// <summary>The server's own files sell and give away further items.</summary>
    private static IEnumerable<string> FindItemsOfServer() =>
        from file in Directory.EnumerateFiles(Path.Combine(SampleGame.Content, "server"), "*.json")
        from Match match in Regex.Matches(File.ReadAllText(file), "\"key\": \"(\\w+)")
        select match.Groups[1].Value;

    private void NoteGoal(string column, string name, string target)
    {
        if (target is not (ITEMS or TALISMANS))
            return;
        if (rewardColumns.Contains(column))
            given.Add(name);
        else if (costColumns.Contains(column))
            needed.TryAdd(name, location);
    }

    private void CheckGoals(GamedataWrapper tables)
    {
        given.UnionWith(FindItemsOfServer());
        foreach (var hero in tables.Mercenaries.Items.Where(hero => hero.AwakenTo != ""))
        {
            foreach (var item in tables.Rarity.FindByPK(hero.MinRarity)!.RequiredItems)
            {
                string name = item.Key.Replace("{0}", $"{hero.Class}").Replace("{1}", $"{hero.Affinity}").ToLowerInvariant();
                needed.TryAdd(name, $"mercenaries/{hero.ID}");
            }
        }

        errors.AddRange(needed.Where(item => !given.Contains(item.Key)).Select(item => $"{item.Value}: needs '{item.Key}', which nothing gives"));
        foreach (var set in tables.TalismanSets.Items)
        {
            int pieces = tables.Talismans.Items.Count(talisman => talisman.SetId == set.ID && given.Contains(talisman.ID));
            if (pieces < set.SetBonusCount[0])
                errors.Add($"talismansets/{set.ID}: its bonus takes {set.SetBonusCount[0]} pieces, and only {pieces} can be found");
        }
    }
}
