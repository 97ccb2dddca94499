/*
 * Keeps the newest messages in a queue guarded by stateLock, dropping the oldest once the limit is
 * passed. LogInternal adds a message only after the sink has taken it, so lines held back by a
 * switch aren't stored.
 */
namespace Brask.Pellam;

// The latest messages stay in memory.
public sealed partial class LogManager
{
    private readonly Queue<string> _storedLogs = new();
    private int _maxStoredLogs = 100;

    public static void SetMaxStoredLogs(int max)
    {
        lock (Instance.stateLock)
        {
            Instance._maxStoredLogs = max;
            Instance.DropOldest(max);
        }
    }

    /// <returns>The stored messages, newest first.</returns>
    public static List<string> GetStoredLogs()
    {
        lock (Instance.stateLock)
            return [.. Instance._storedLogs.Reverse()];
    }

    private void Store(string message)
    {
        lock (stateLock)
        {
            _storedLogs.Enqueue(message);
            DropOldest(_maxStoredLogs);
        }
    }

    private void DropOldest(int max)
    {
        // A limit of -1 acts as 0; compared directly, it would dequeue from an empty queue and
        // throw.
        while (_storedLogs.Count > Math.Max(0, max))
            _storedLogs.Dequeue();
    }
}
