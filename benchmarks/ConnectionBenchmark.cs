/*
 * Measures requests from the client until their callback, on a headless host that SignedIn has
 * already signed in. PlayUntilDone paces frames like the running game and returns the work of
 * each, from which come the number of frames waited and the longest one. MeasureRequests runs
 * frames without a pause instead, to get the bare cost of a request.
 */
using System.Diagnostics;
using Brask.Client;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Server;
using Engine;

namespace Brask.Benchmarks;

/// <summary>The client's side of requests to the local server.</summary>
public static class ConnectionBenchmark
{
    private const double FrameMs = 1000.0 / 60;

    [Measure]
    public static string Frames_from_call_to_callback() => SignedIn(PlayerPreset.AfterTutorial, host =>
    {
        // Sorted, so that the index picks the percentile: of 300 counts it is number 297 from 0,
        // with two above it.
        int[] frames = [.. Enumerable.Range(0, 300).Select(_ => PlayUntilDone(host, SendHeartbeat).Count).Order()];
        return $"{frames.Average():F2} frames   p99 {frames[(int)(frames.Length * 0.99)]} frames";
    });

    [Measure]
    public static string Longest_frame_of_the_veterans_set_up() => SignedIn(PlayerPreset.Veteran, host =>
    {
        var longest = Enumerable.Range(0, 20).Select(_ =>
        {
            GameServices.RegisterAll(ClientManager.Instance!.Object);
            return PlayUntilDone(host, ClientManager.Instance.UserManager.SetUpClientServerCall).Max();
        }).ToList();
        return $"{longest.Average():F1} ms   max {longest.Max():F1} ms";
    });

    /// <summary>
    /// Read together with the row after 10,000: a higher time or heap there means that requests
    /// leave something behind.
    /// </summary>
    [Measure]
    public static string Request_after_100() => MeasureRequests(warmUp: 100);

    [Measure]
    public static string Request_after_10000() => MeasureRequests(warmUp: 10_000);

    private static string MeasureRequests(int warmUp) => SignedIn(PlayerPreset.AfterTutorial, host =>
    {
        string row = Benchmark.Steps(500, warmUp: warmUp, step: () =>
        {
            bool done = false;
            SendHeartbeat(() => done = true);
            while (!done)
                host.Frame(0);
        });
        // The forced collection leaves only what is still referenced.
        return $"{row}   heap {GC.GetTotalMemory(forceFullCollection: true) / 1e6:F1} MB";
    });

    private static void SendHeartbeat(Action done) => ClientManager.Instance!.HeartbeatCall((_, _) => done());

    internal static string SignedIn(PlayerPreset player, Func<EngineHost, string> measure)
    {
        using var host = EngineHost.Headless();
        GameStatics.ResetWithHost();
        // The sign-in needs frames to go on, so the host is played until it ends.
        var signIn = App.Run(PreparedSession.SignIn(ScreenBoot.CreateBootObject(), player.ToString(), "en"));
        PlayUntilDone(host, done => signIn.Then(_ => done()));
        return measure(host);
    }

    /// <summary>Runs frames at the game's pace.</summary>
    /// <returns>The milliseconds of work in each frame.</returns>
    internal static List<double> PlayUntilDone(EngineHost host, Action<Action> start)
    {
        List<double> frames = [];
        bool done = false;
        start(() => done = true);
        while (!done)
        {
            long frameStart = Stopwatch.GetTimestamp();
            host.Frame();
            frames.Add(Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds);
            // Sleeps for what is left of 16.7 ms: 11.7 ms after 5 ms of work, none after 20 ms. A
            // negative time would throw.
            Thread.Sleep(TimeSpan.FromMilliseconds(Math.Max(0, FrameMs - frames[^1])));
        }
        return frames;
    }
}
