using Brask.Client.Model;
using Brask.Server;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>
/// <c>--smoke</c>: fights the battle of <see cref="SimTest"/> in the window. The test passes when the battle ends without a
/// logged error, and its replay ends in the same way.
/// </summary>
public sealed class SmokeRun : ILogSink
{
    private const double MAX_SECONDS = 900;

    private readonly List<string> errors = [];
    private string result = "";

    /// <param name="folder">Keeps settings and the battle's log. Null: a folder beside the player's own.</param>
    /// <exception cref="CommandException">The test failed.</exception>
    public static void Run(string? folder)
    {
        var run = new SmokeRun();
        Log.AddSink(run);
        try
        {
            EngineHost.Run(new() { Title = "Sarvik smoke test", Folder = folder, Start = () => App.Run(run.Fight()).Then(_ => App.Quit()) });
        }
        finally
        {
            Log.RemoveSink(run);
        }
        if (run.errors.Count > 0 || run.result == "")
            throw new CommandException($"The smoke test failed. {run.errors.FirstOrDefault("The battle was not fought to its end.")}");
        Console.WriteLine($"The smoke test passed: {run.result}. {SimTest.LogFile}");
    }

    void ILogSink.Write(LogLevel level, string text, Exception? error)
    {
        if (level == LogLevel.Error)
            errors.Add(text);
    }

    private IEnumerator<Wait> Fight()
    {
        Pellam.EngineLog.Connect();
        BattleBench.Boot([]);
        VimoGameStartService.LaunchSmokeTest();
        double end = Clock.RealNow + MAX_SECONDS;
        while (BattleBench.LastReplay == null && errors.Count == 0 && Clock.RealNow < end)
        {
            // The battle waits for the player's tap on each story.
            Scenes.All<DialogController>().ForEach(static story => story.OnClickSkip());
            yield return Wait.RealSeconds(1);
        }
        if (BattleBench.LastReplay is not { } replay)
            yield break;
        var stored = SimReplay.ParseReplayJson(SimReplay.ToJson(replay))!;
        var difference = replay.SimResult.CompareSimResults(AutoBattle.Replay(stored, RecordContext.Current.Gamedata!).GetSimResult());
        if (difference == SimResultState.DesyncStatus.InSync)
            result = $"{(SimSystem.ResultTypes)replay.SimResult.MatchResult} after {replay.SimResult.TotalTicks} ticks";
        else
            errors.Add($"The replay differs in {difference}.");
    }
}
