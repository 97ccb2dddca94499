namespace Engine;

/// <summary>
/// Keeps the streams filled from a thread of its own: frames get long while places change, and the music plays on.
/// The thread ends with the last stream.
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

    /// <summary>Once it returns, nobody touches the stream any more.</summary>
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
