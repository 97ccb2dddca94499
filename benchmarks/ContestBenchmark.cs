using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

/// <summary>The contests, without a window. The goal is 50 ms from each tap to the first whole frame, which needs the server's answer.</summary>
public static class ContestBenchmark
{
    [Measure]
    public static string ListFromTheHub()
    {
        using var host = HubRun.Open();
        return HubRun.Times(() => HubRun.TimeOpening<QuestListCell>(host, QuestListWindowController.Contests));
    }

    [Measure]
    public static string ContestFromTheList()
    {
        using var host = HubRun.Open();
        QuestListWindowController.Contests();
        HubRun.WaitFor<QuestListCell>(host);
        return HubRun.Times(() => HubRun.TimeOpening<QuestObjectiveCell>(host, () => Scenes.All<QuestListCell>()[0].OnClickCell()));
    }

    /// <summary>The open list while its countdowns run. The goal is 0 bytes a frame: minutes pass between two changes of a text.</summary>
    [Measure]
    public static string IdleList()
    {
        using var host = HubRun.Open();
        QuestListWindowController.Contests();
        HubRun.WaitFor<QuestListCell>(host);
        var cost = new FrameCost();
        for (int frame = 0; frame < 600; frame++)
        {
            cost.Count(frame);
            host.Frame();
        }
        return cost.ToString();
    }
}
