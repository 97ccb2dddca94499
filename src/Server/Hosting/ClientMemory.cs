using System.Diagnostics;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.AspNetCore.Http;

namespace Brask.Server;

/// <summary>Keeps in bounds what all clients together make the server hold: connections, answers that they don't read, and requests that are arriving or waiting.</summary>
/// <param name="max">In characters or bytes: it is a rough measure.</param>
/// <param name="maxConnections">Each takes one of the files that the system lets a program open. Once there is none left, .NET ends the server.</param>
internal sealed class ClientMemory(long max, int maxConnections)
{
    private readonly long max = max;
    private readonly Lock gate = new();
    private readonly HashSet<Share> shares = [];
    private long held;

    /// <param name="cut">Ends the client's connection.</param>
    public Share Open(Action cut)
    {
        var share = new Share(this, cut);
        List<Share> surplus;
        lock (gate)
        {
            shares.Add(share);
            surplus = shares.Count > maxConnections ? FindSurplus() : [];
        }
        surplus.ForEach(old => old.Cut());
        return share;
    }

    /// <summary>
    /// The oldest connections of the player who has most, so many that the next search is far away. Of equals it is the youngest
    /// account. All who aren't signed in count as one player with half of the places for himself: a stranger with hundreds of
    /// accounts must leave a friend, who has come after the others, the time to sign in.
    /// </summary>
    private List<Share> FindSurplus() =>
        [.. shares.GroupBy(share => share.PlayerId).MaxBy(player => (player.Count() - (player.Key == null ? maxConnections / 2 : 0), player.Key))!
            .OrderBy(share => share.Since).Take((maxConnections / 10) + 1)];

    /// <summary>
    /// The largest connections of the players who hold most, so many that the next search is far away. A stranger with thousands
    /// of small ones must not crowd out a friend with a single long request; all who aren't signed in count as one player.
    /// Who holds far less than the others stays: he may be a friend who is just signing in.
    /// </summary>
    private List<Share> FindGreediest()
    {
        long freed = 0, little = held / shares.Count(share => share.Held > 0) / 4;
        return [.. shares.Where(share => share.Held >= little).GroupBy(share => share.PlayerId)
            .OrderByDescending(player => player.Sum(share => share.Held))
            .SelectMany(player => player.OrderByDescending(share => share.Held))
            .TakeWhile(share => (freed += share.Held) - share.Held < max / 4)];
    }

    /// <summary>What one connection holds. Past the common limit, the greediest are cut off, not whoever comes next.</summary>
    public sealed class Share(ClientMemory memory, Action cut) : IDisposable
    {
        private readonly CancellationTokenSource cutOff = new();

        /// <summary>In ticks of the stopwatch.</summary>
        public long Since { get; } = Stopwatch.GetTimestamp();

        /// <summary>Null for a client who isn't signed in.</summary>
        public string? PlayerId { get; set; }

        public long Held { get; private set; }

        /// <summary>Is cancelled when the client is cut. Its requests that still wait for their turn go then, and what they hold with them.</summary>
        public CancellationToken CutOff => cutOff.Token;

        /// <returns>That of the connection over which the request has come.</returns>
        public static Share Of(HttpContext context) => (Share)context.Features.Get<IConnectionItemsFeature>()!.Items[typeof(Share)]!;

        public void Add(long length)
        {
            List<Share>? greediest = null;
            lock (memory.gate)
            {
                if (!memory.shares.Contains(this))
                    return;
                Held += length;
                memory.held += length;
                if (length > 0 && memory.held > memory.max)
                    greediest = memory.FindGreediest();
                // At once, or all who add something while the connections are ended would have the next greediest cut.
                greediest?.ForEach(share => share.Close());
            }
            greediest?.ForEach(share => share.Disconnect());
        }

        public void Cut()
        {
            if (Close())
                Disconnect();
        }

        public void Dispose() => Close();

        private void Disconnect()
        {
            cutOff.Cancel();
            try
            {
                cut();
            }
            catch (ObjectDisposedException)
            {
                // It has ended in this very moment. Whoever made the server cut it must not suffer for that.
            }
        }

        /// <returns>Whether it was still open.</returns>
        private bool Close()
        {
            lock (memory.gate)
            {
                bool wasOpen = memory.shares.Remove(this);
                if (wasOpen)
                    memory.held -= Held;
                return wasOpen;
            }
        }
    }
}
