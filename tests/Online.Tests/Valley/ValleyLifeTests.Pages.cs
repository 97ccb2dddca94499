/*
 * Walks the player through the game's screens and records what they show. ReadNotices clears
 * whatever lies in front of the hub, then LookAround opens each unlocked page with its tabs and
 * contests. Both pass through Read, which turns broken texts into faults and, when a diary is
 * kept, appends the visible labels to a second file. Settle comes before each reading, so that a
 * screen is not read halfway through a change.
 */
using System.Text.RegularExpressions;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Tests.Valley;

// What the player reads.
public sealed partial class ValleyLifeTests
{
    /// <summary>
    /// A page without a row in the unlock table counts as open; the others need the player's level.
    /// </summary>
    private static readonly Feature[] pages =
    [
        Feature.LoginRewards, Feature.News, Feature.Achievements, Feature.Quests, Feature.Store, Feature.Gacha, Feature.DailyDungeon, Feature.PitOfDespair,
        Feature.CastleSiege, Feature.Coliseum, Feature.Clans, Feature.Mailbox,
    ];

    [GeneratedRegex(@"\s+")]
    private static partial Regex Spaces { get; }

    private void ReadNotices()
    {
        Settle();
        while (Front is not HubUIController)
        {
            Read(Front!.GetType().Name);
            // The boards still date from the previous visit, as FollowRankings runs later in the
            // day. They tell whether he held a rank before he went away.
            if (Shows(Texts.Localize("ID_SIEGE_SEASON_MISSED")) && boards.Values.Any(board => board is { OwnRank: > 0 } && board.Season.StartsWith("siege", StringComparison.Ordinal)))
                AddFault("A siege season in which he has fought is said to have ended without him.");
            PressKey(Key.Escape);
            Frame(30);
            Settle();
        }
        Read("Hub");
    }

    private void LookAround()
    {
        foreach (var page in pages.Where(page => Tables.FeatureUnlock.FindByPK($"{page}") is not { } row || row.LevelRequirement <= Stat.Level))
        {
            GoToFeature(page);
            Settle();
            Read($"{page}");
            if (page == Feature.LoginRewards && Press("_ClaimButton"))
                Settle();
            ReadTabs($"{page}");
            // Only the quest page gives a range that is not empty. The cells are looked up again
            // at each turn, because the list has been left and shown again since.
            foreach (int contest in Enumerable.Range(0, page == Feature.Quests ? FindCells<QuestListCell>().Count : 0))
            {
                Tap(FindCells<QuestListCell>()[contest].GetInChildren<Control>()!);
                Settle();
                Read($"contest {contest}");
                ReadTabs($"contest {contest}");
                PressKey(Key.Escape);
                Settle();
            }
        }
        GoHome();
    }

    private void ReadTabs(string page)
    {
        // Starts at the second tab, since the caller has just read the first.
        for (int tab = 1; tab < Scenes.All<TopBarTabButton>().Count; tab++)
        {
            if (Scenes.All<TopBarTabButton>()[tab].Get<Control>() is not { } button || !ScreenState.CanReach(button))
                continue;
            Tap(button);
            Settle();
            Read($"{page}, tab {tab + 1}");
        }
    }

    private void Read(string page)
    {
        foreach (string fault in ScreenState.FindBrokenTexts())
            AddFault($"{page}: {fault}");
        if (diaryFile != null)
            File.AppendAllText(diaryFile + ".pages", $"{Now:MM-dd HH:mm} {page}: {Spaces.Replace(string.Join(" | ", ScreenState.Labels.Select(label => label.ShownText)), " ")}\n");
    }
}
