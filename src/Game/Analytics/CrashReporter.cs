using System.Collections.Concurrent;
using Brask.Pellam;

namespace Brask;

/// <summary>Stands in for the crash reporter: nothing leaves the machine. Works from any thread.</summary>
public static class CrashReporter
{
    private static readonly ConcurrentDictionary<string, string> keys = [];

    /// <summary>Raised with the name, reason and stack of each report.</summary>
    public static event Action<string, string, string>? Recorded;

    /// <summary>What would be attached to a report.</summary>
    public static IReadOnlyDictionary<string, string> Keys => keys;

    public static void SetKey(string key, string value) => keys[key] = value;

    public static void SetUserIdentifier(string userId) => SetKey("User", userId);

    public static void RecordCustomException(string name, string reason, string stack)
    {
        LogManager.Log($"Crash report: {name}");
        Recorded?.Invoke(name, reason, stack);
    }
}
