using System.Diagnostics;

namespace Brask.Server;

/// <summary>
/// Runs waiting requests one after the other and shares the server's time fairly among players: whoever has used least of it
/// comes next. One who asks for ever more waits longer and longer, and nobody else does.
/// A stranger can collect hundreds of accounts and ask with all of them at once. So every other turn is that of the oldest
/// account that asks for little.
/// </summary>
internal sealed class RequestQueue
{
    /// <summary>All who aren't signed in wait in one line, which gets the time of this many players.</summary>
    private const int SharesOfUnknown = 20;

    /// <summary>In milliseconds. What takes longer was held up by the machine, for which nobody pays.</summary>
    private const double MaxCharge = 50;

    /// <summary>Who asks for little uses no more than a twentieth of the server's time.</summary>
    private const int LittleShare = 20;

    /// <summary>In milliseconds. Who has asked for little may use so much at once; a sign-in takes less.</summary>
    private const int LittleAtOnce = 100;

    /// <summary>What a player who was away has saved up, in milliseconds. Whoever has joined after a stranger's accounts would otherwise wait for all of them with each request.</summary>
    private const double MaxSavings = 100;

    /// <summary>In milliseconds for each kB. Whoever isn't signed in and sends as much as he may waits behind all who are just signing in.</summary>
    private const int DelayOfUnknown = 100;

    private const int FirstCleanUp = 1000;

    /// <summary>For how long the thread waits for another request before it ends.</summary>
    private static readonly TimeSpan maxIdleTime = TimeSpan.FromSeconds(5);

    private readonly Lock gate = new();
    private readonly Dictionary<string, Line> lines = [];
    private readonly Line unknown = new("~");

    /// <summary>The lines in which somebody waits, the oldest account first, as ids count upwards. Those who aren't signed in come last.</summary>
    private readonly SortedSet<Line> waiting = new(Comparer<Line>.Create((line, other) => string.CompareOrdinal(line.PlayerId, other.PlayerId)));

    /// <summary>Counts the waiting requests.</summary>
    private readonly SemaphoreSlim arrived = new(0);

    /// <summary>What the last line had used that came next for having used least.</summary>
    private double usedByLast = MaxSavings;

    private bool wasTurnOfOldest;

    /// <summary>With so many lines, those of absent players go.</summary>
    private int nextCleanUp = FirstCleanUp;

    private bool isRunning;

    /// <param name="playerId">Null for a client who isn't signed in.</param>
    /// <param name="cancel">Drops the request if it hasn't begun.</param>
    /// <param name="length">The request's, in characters.</param>
    /// <returns>Completes when the request has run.</returns>
    public Task Run(string? playerId, Action request, CancellationToken cancel = default, int length = 0)
    {
        // Whoever awaits it goes on elsewhere. Reading a client's next messages here would hold up everybody.
        var task = new Task(request, cancel, TaskCreationOptions.RunContinuationsAsynchronously);
        lock (gate)
        {
            var line = GetLine(playerId);
            line.Requests.Enqueue(task, Stopwatch.GetTimestamp() + (line == unknown ? length * (Stopwatch.Frequency / 1000 * DelayOfUnknown / 1000) : 0));
            if (!line.IsActive)
            {
                line.IsActive = true;
                // While nobody waits, whoever comes takes no time from others: he must not be behind those who were away.
                line.Used = waiting.Count == 0 ? usedByLast - MaxSavings : Math.Max(line.Used, usedByLast - MaxSavings);
                waiting.Add(line);
            }
            arrived.Release();
            if (isRunning)
                return task;
            isRunning = true;
        }
        // A thread of the pool would keep what follows the requests to itself, and nobody else takes it from there while thousands send.
        new Thread(RunAll) { IsBackground = true, Name = "Requests" }.Start();
        return task;
    }

    private Line GetLine(string? playerId)
    {
        if (playerId == null)
            return unknown;
        if (lines.TryGetValue(playerId, out var line))
            return line;
        if (lines.Count >= nextCleanUp)
            ForgetAbsent();
        return lines[playerId] = new(playerId);
    }

    /// <summary>Who has been away for long begins like somebody new, so hardly anything is lost with his line.</summary>
    private void ForgetAbsent()
    {
        foreach (var (playerId, line) in lines)
            if (!line.IsActive && line.Used <= usedByLast && line.AsksForLittle)
                lines.Remove(playerId);
        nextCleanUp = Math.Max(FirstCleanUp, 2 * lines.Count);
    }

    private void RunAll()
    {
        while (WaitForNext())
        {
            var (line, request) = TakeNext();
            long start = Stopwatch.GetTimestamp();
            RunUnlessCancelled(request);
            double charge = Math.Min(Stopwatch.GetElapsedTime(start).TotalMilliseconds, MaxCharge);
            lock (gate)
            {
                line.Use(line == unknown ? charge / SharesOfUnknown : charge);
                line.IsActive = line.Requests.Count > 0;
                if (line.IsActive)
                    waiting.Add(line);
            }
        }
    }

    /// <returns>False when nobody has come for a while.</returns>
    private bool WaitForNext()
    {
        while (!arrived.Wait(maxIdleTime))
        {
            lock (gate)
            {
                isRunning = waiting.Count > 0;
                if (!isRunning)
                    return false;
            }
        }
        return true;
    }

    private static void RunUnlessCancelled(Task request)
    {
        try
        {
            if (!request.IsCanceled)
                request.RunSynchronously();
        }
        catch (InvalidOperationException) when (request.IsCanceled)
        {
            // In this very moment.
        }
    }

    private (Line Line, Task Request) TakeNext()
    {
        lock (gate)
        {
            var oldest = wasTurnOfOldest ? null : waiting.FirstOrDefault(line => line.AsksForLittle);
            wasTurnOfOldest = oldest != null;
            var line = oldest ?? waiting.MinBy(line => line.Used)!;
            waiting.Remove(line);
            if (oldest == null)
                usedByLast = Math.Max(usedByLast, line.Used);
            return (line, line.Requests.Dequeue());
        }
    }

    private sealed class Line(string playerId)
    {
        /// <summary>By <see cref="Environment.TickCount64"/>.</summary>
        private double asksForMuchUntil;

        /// <summary>Or the id of an account that is just signing in, or "~" for all who aren't signed in.</summary>
        public string PlayerId => playerId;

        public bool AsksForLittle => Environment.TickCount64 >= asksForMuchUntil;

        /// <summary>The waiting requests of one player in the order in which they came, or those of all who aren't signed in.</summary>
        public PriorityQueue<Task, long> Requests { get; } = new();

        /// <summary>Whether one of its requests waits or runs.</summary>
        public bool IsActive { get; set; }

        /// <summary>In milliseconds.</summary>
        public double Used { get; set; }

        public void Use(double milliseconds)
        {
            Used += milliseconds;
            asksForMuchUntil = Math.Max(asksForMuchUntil, Environment.TickCount64 - (LittleAtOnce * LittleShare)) + (milliseconds * LittleShare);
        }
    }
}
