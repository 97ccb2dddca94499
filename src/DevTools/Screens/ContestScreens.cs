using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;

namespace Brask.Sarvik.DevTools;

/// <summary>Contests as the local server has them.</summary>
public static class ContestScreens
{
    [SampleScreen(Player = "Veteran")]
    public static void ContestRewards() => WithContest("lamp_race", contest =>
    {
        var tables = ServiceLocator.Require<IGamedataProvider>().Gamedata!;
        WindowsManager.Open<QuestRewardListController>(Const.QUEST_REWARDS_PREFAB, UILayer.POPUP)?.Init(new()
        {
            EventId = contest.ID,
            Milestones = [.. tables.QuestEventMilestones.FindMultipleByPK(contest.GamedataID)],
            RankedRewards = [.. tables.QuestEventPayouts.FindMultipleByPK(contest.GamedataID)],
            MilestonePoints = [215, 215, 215],
            CurrentMilestoneIndex = 2,
            PointsNeeded = 0,
            MinimumPoints = 50,
        });
    });

    [SampleScreen(Player = "Veteran")]
    public static void ContestRanks() => WithContest("lamp_race", contest => WindowsManager.Open<QuestRewardListController>(Const.QUEST_REWARDS_PREFAB, UILayer.POPUP)?.Init(new()
    {
        EventId = contest.ID,
        RankedRewards = [.. ServiceLocator.Require<IGamedataProvider>().Gamedata!.QuestEventPayouts.FindMultipleByPK(contest.GamedataID)],
        PointsNeeded = 20,
        MinimumPoints = 50,
    }));

    private static void WithContest(string id, Action<QuestEvent> show) =>
        ServiceLocator.Require<GiftsNewsManager>().GetGiftsAndNews((_, _) =>
            ServiceLocator.Require<QuestEventsManager>().GetAllQuestEventsWithoutCache((_, answer) =>
                show(answer!.QuestEvents.Find(contest => contest.GamedataID == id)!)));
}
