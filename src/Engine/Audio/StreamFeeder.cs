namespace Engine;

/// <summary>
/// Refills stream buffers on its own thread, so that music survives long frames. The thread ends with the last stream.
/// </summary>
internal static class StreamFeeder
{
    private const int INTERVAL_MS = 50;

    private static readonly List<StreamVoice> streams = [];
    private static bool isRunning;

    public static void Add(StreamVoice stream)
    {
        lock (streams)
        {
            streams.Add(stream);
            if (isRunning)
                Monitor.Pulse(streams);
            else
                new Thread(Run) { IsBackground = true, Name = "Music" }.Start();
            isRunning = true;
        }
    }

    /// <summary>After this returns, the thread no longer touches the stream.</summary>
    public static void Remove(StreamVoice stream)
    {
        lock (streams)
            streams.Remove(stream);
    }

    private static void Run()
    {
        lock (streams)
        {
            while (streams.Count > 0)
            {
                foreach (var stream in streams)
                    stream.Feed();
                Monitor.Wait(streams, INTERVAL_MS);
            }
            isRunning = false;
        }
    }
}
