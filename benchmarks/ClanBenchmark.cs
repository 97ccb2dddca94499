using System.Diagnostics;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

/// <summary>The lists of the clan's window with 50 rows, without a window.</summary>
public static class ClanBenchmark
{
    private const int ROWS = 50;

    /// <summary>The longest frame while they appear. The goal is 50 ms.</summary>
    [Measure]
    public static string FiftyClans() => Measure<GuildsListController>(GuildMainController.SearchClan, list =>
        list.Init(new() { GuildsList = [.. Enumerable.Repeat(ServiceLocator.Require<GuildManager>().CurrentGuild!, ROWS)] }));

    /// <summary>The longest frame while they appear. The goal is 50 ms.</summary>
    [Measure]
    public static string FiftyMembers() => Measure<PlayerListController>(GuildMainController.ClanInfo, list =>
        list.Init(new() { PlayerListConfigs = PlayerListController.UserInfoToCellConfigs([.. Enumerable.Repeat(UserInfo.GetLocalUserInfo()!, ROWS)]) }));

    /// <param name="fill">Gives the list new rows.</param>
    private static string Measure<T>(Action open, Action<T> fill) where T : Component
    {
        using var host = HubRun.Open();
        open();
        HubRun.WaitFor<T>(host);
        var list = Scenes.All<T>()[0];
        string appearing = HubRun.Times(() =>
        {
            fill(list);
            return Enumerable.Range(0, 10).Max(_ => Time(host));
        });
        return $"appearing {appearing}   flung {CanvasBenchmark.Fling(host, list.GetInChildren<ScrollArea>()!)}";
    }

    private static TimeSpan Time(EngineHost host)
    {
        long start = Stopwatch.GetTimestamp();
        host.Frame();
        return Stopwatch.GetElapsedTime(start);
    }
}
