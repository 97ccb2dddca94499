using System.Collections.Concurrent;
using System.Diagnostics;

namespace Brask.Pellam;

/// <summary>Measures named stretches of code in milliseconds. A battle may be measured, but never reads it.</summary>
public static class PerformanceWatch
{
    private static readonly ConcurrentDictionary<string, long> starts = new();
    private static readonly ConcurrentDictionary<string, float> results = new();
    private static readonly ConcurrentDictionary<string, (float Total, int Count)> averages = new();

    public static IReadOnlyDictionary<string, float> Results => results;

    public static IReadOnlyDictionary<string, (float Total, int Count)> Averages => averages;

    public static void Start(string name) => starts[name] = Stopwatch.GetTimestamp();

    /// <param name="printLog">Keeps the time out of the results.</param>
    /// <param name="appendResult">Adds to the time already stored under the name.</param>
    /// <param name="removeTime">Forgets the start.</param>
    public static void Stop(string name, bool printLog = false, bool appendResult = false, bool removeTime = true)
    {
        if (FindElapsed(name) is not { } elapsed)
            return;
        if (!printLog)
            results.AddOrUpdate(name, elapsed, (_, stored) => appendResult ? stored + elapsed : elapsed);
        if (removeTime)
            starts.TryRemove(name, out _);
    }

    public static void AddAverage(string name)
    {
        if (FindElapsed(name) is { } elapsed)
            averages.AddOrUpdate(name, (elapsed, 1), (_, sum) => (sum.Total + elapsed, sum.Count + 1));
    }

    public static void ClearResults() => results.Clear();

    public static void ClearAverage(string name)
    {
        starts.TryRemove(name, out _);
        averages.TryRemove(name, out _);
    }

    private static float? FindElapsed(string name) =>
        starts.TryGetValue(name, out long start) ? (float)Stopwatch.GetElapsedTime(start).TotalMilliseconds : null;
}
