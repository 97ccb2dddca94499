using System.Threading.Channels;
using System.Threading.RateLimiting;

namespace Brask.Server;

/// <summary>
/// Writes the server's lines on a thread of its own. A terminal that stands still, as it does while its text is being selected,
/// would otherwise hold up all players, and a stranger could fill the disk on which the host keeps the log.
/// </summary>
public sealed class ServerLog : IDisposable
{
    /// <summary>At once; after that, one line a second.</summary>
    private const int MaxLines = 500;
    private static readonly TimeSpan interval = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan patienceAtEnd = TimeSpan.FromSeconds(1);

    private readonly Channel<string> lines = Channel.CreateBounded<string>(MaxLines);
    private readonly TokenBucketRateLimiter places = new(new() { TokenLimit = MaxLines, TokensPerPeriod = 1, ReplenishmentPeriod = interval });
    private readonly Task writing;
    private int leftOut;

    public ServerLog(TextWriter output) => writing = Task.Run(() => WriteAllAsync(output));

    /// <summary>Never waits. What comes too fast is counted instead.</summary>
    public void Write(string line)
    {
        using var place = places.AttemptAcquire();
        if (!place.IsAcquired || !lines.Writer.TryWrite(line))
            Interlocked.Increment(ref leftOut);
    }

    public void Dispose()
    {
        lines.Writer.TryComplete();
        writing.Wait(patienceAtEnd);
        places.Dispose();
    }

    private async Task WriteAllAsync(TextWriter output)
    {
        await foreach (string line in lines.Reader.ReadAllAsync())
        {
            try
            {
                if (Interlocked.Exchange(ref leftOut, 0) is > 0 and var count)
                    output.WriteLine($"({count} lines were left out.)");
                output.WriteLine(line);
            }
            catch (IOException)
            {
                // The disk is full, or nobody reads any longer. The game goes on.
            }
        }
    }
}
