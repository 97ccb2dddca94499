using System.Diagnostics;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>Runs requests one after the other, each in a transaction of its own.</summary>
internal sealed partial class Dispatcher : IDisposable
{
    private const int InternalErrorCode = 500;

    /// <summary>No clock that shows an earlier time is right.</summary>
    private static readonly DateTime firstRelease = new(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private static readonly TimeSpan slowWorkRetryDelay = TimeSpan.FromSeconds(3);

    private readonly Lock gate = new();
    private readonly Database database;
    private readonly AnswerLog answers;
    private readonly HashSet<string> reportedDamage = [];

    private DateTime now;
    private TimeSpan setBack;
    private long lastTimestampMs;
    private bool disposed;

    public Dispatcher(ServerOptions options)
    {
        Options = options;
        Content = ServerContent.Load(options.ContentFolder);
        Random = options.Seed is { } seed ? new(seed) : new();
        foreach (var feature in Features)
            feature.MapRoutes(Routes);
        database = Database.Open(options.DataFolder, options.OnError, options.Clock);
        answers = new(database);
        ClientMemory = new(options.MaxClientMemory, options.MaxConnections);
        NewPlayers = options.IsPublic ? new() : null;
        var stored = new DocumentStore(database, ReportDamage);
        Players.Load(stored);
        Clans.Load(stored);
        KnownClients.Load(database);
        // A computer that has lost the date starts in 1970 or so. The saved game goes on from its last change.
        if (options.Clock.GetUtcNow() < firstRelease)
            now = stored.FindWhole<LastChange>("")?.Time ?? firstRelease;
    }

    public ServerOptions Options { get; }
    public ServerContent Content { get; }
    public Random Random { get; }
    public IReadOnlyList<ServerFeature> Features { get; } = ServerFeature.CreateAll();
    public Routes Routes { get; } = new();
    public SocketPeers Peers { get; } = new();
    public PlayerDirectory Players { get; } = new();
    public ClanDirectory Clans { get; } = new();
    public SlowLanes SlowLanes { get; } = new();
    public string Address { get; set; } = "";

    /// <summary>Null where only the owner's game comes.</summary>
    public NewPlayerLimit? NewPlayers { get; }

    /// <summary>By player: the records that somebody else's request has changed since his last answer.</summary>
    public Dictionary<string, EnvelopeParts> UnsentChanges { get; } = [];

    /// <param name="send">Gets the reply after the commit and before any push. It must not block.</param>
    public void Handle(Request request, Action<Reply> send) => Respond(request, send, call =>
    {
        long start = Stopwatch.GetTimestamp();
        var route = Routes.Find(request.Path) ?? throw Refusal.NotFound();
        var answer = route.NeedsSession ? RunForPlayer(route, request, call) : Invoke(route.Handler, request, call);
        var envelope = Envelope.Create(answer, call, call.Transaction.Caller, NextTimestampMs());
        envelope["p_ms"] = (float)Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        return envelope;
    });

    public void HandleSocketEvent(Request request, SocketPeer peer, Action<Reply> send) => Respond(request, send, call =>
    {
        var handler = Routes.FindSocketEvent(peer.Namespace, request.Path) ?? throw Refusal.NotFound();
        return new JRaw(Invoke(handler, request, new SocketCall(call.Transaction, peer)).ResultJson ?? "{}");
    });

    /// <summary>Runs work that no request asked for.</summary>
    public T Run<T>(Func<ServerCall, T> work)
    {
        lock (gate)
        {
            var (result, transaction) = Commit(null, call =>
            {
                var result = work(call);
                call.Transaction.Save();
                return result;
            });
            transaction.AfterCommit.ForEach(action => action());
            return result;
        }
    }

    /// <summary>Tells each damage once.</summary>
    public void ReportDamage(string damage)
    {
        if (reportedDamage.Add(damage))
            Options.OnError(damage);
    }

    public void Dispose()
    {
        lock (gate)
        {
            disposed = true;
            CancelScheduled();
            NewPlayers?.Dispose();
            SlowLanes.Dispose();
            database.Dispose();
        }
    }

    private static Answer Invoke(Handler handler, Request request, ServerCall call)
    {
        object? result = handler.Invoke(call, request.Body);
        call.Transaction.Save();
        call.Transaction.Answer.ResultJson = result == null ? null : ServerJson.Write(result);
        return call.Transaction.Answer;
    }

    private Answer RunForPlayer(Route route, Request request, ServerCall call)
    {
        var player = Sessions.Authenticate(call);
        using var scope = player.UseAsRecordOwner();
        string? key = route.StoresAnswer && call.Header("brask-req-id") is { Length: > 0 } id ? $"{request.Path} {id}" : null;
        if (key != null && answers.Find(player.Id, key) is { } earlier)
            return earlier;

        var playerCall = new PlayerCall(call.Transaction, player);
        foreach (var feature in Features)
            feature.BeforeRequest(playerCall);
        var answer = Invoke(route.Handler, request, playerCall);
        if (key != null)
            answers.Add(player.Id, key, answer, call.Now);
        return answer;
    }

    private void Respond(Request request, Action<Reply> send, Func<ServerCall, JToken> work)
    {
        lock (gate)
        {
            // The connection is about to be cut; the client will send the request again.
            if (disposed)
                return;
            JToken data;
            Transaction transaction;
            try
            {
                // What is answered must last.
                if (database.IsDamaged)
                    throw new Refusal(Options.IsPublic ? "ID_ERROR_SERVER_SAVE_DAMAGED" : "ID_ERROR_SAVE_DAMAGED", InternalErrorCode);
                (data, transaction) = Commit(request, work);
            }
            catch (SlowWork slow)
            {
                Task.Run(() => FinishAsync(slow, request, send, work));
                return;
            }
            catch (Exception failure)
            {
                send(new(ToError(failure, request.Path)));
                return;
            }
            send(new(null, data));
            transaction.AfterCommit.ForEach(action => action());
        }
    }

    /// <summary>Runs the work that a request has left its handler for, and then the request once more.</summary>
    private async Task FinishAsync(SlowWork slow, Request request, Action<Reply> send, Func<ServerCall, JToken> work)
    {
        try
        {
            using var turn = await SlowLanes.Players.AcquireAsync(slow.PlayerId);
            using var place = turn.IsAcquired ? await slow.Lane.AcquireAsync() : turn;
            if (!place.IsAcquired)
                throw Refusal.TryLater(slowWorkRetryDelay);
            request.SlowResults.Add(slow.Run());
        }
        // The lanes close with the server. The client will send this request again, too.
        catch (ObjectDisposedException) when (disposed)
        {
            return;
        }
        catch (Exception failure)
        {
            send(new(ToError(failure, request.Path)));
            return;
        }
        Respond(request, send, work);
    }

    private (T Result, Transaction Transaction) Commit<T>(Request? request, Func<ServerCall, T> work)
    {
        MoveClock();
        var call = new ServerCall(new Transaction(this, database, now, request));
        using var scope = RecordContext.Use(new ServerRecordContext(call, null));
        using var sql = database.Begin();
        var result = work(call);
        sql.Commit();
        return (result, call.Transaction);
    }

    /// <summary>When the computer's clock is put back, the server's goes on from where it was until the next start, as the clients' do.</summary>
    private void MoveClock()
    {
        var clock = Options.Clock.GetUtcNow().UtcDateTime + setBack;
        if (clock < now)
            setBack += now - clock;
        else
            now = clock;
    }

    /// <summary>No two answers share a time: the client tells by it which of them holds the newer records.</summary>
    private long NextTimestampMs() => lastTimestampMs = Math.Max(lastTimestampMs + 1, (long)(now - DateTime.UnixEpoch).TotalMilliseconds);

    private ResponseError ToError(Exception failure, string path)
    {
        if (failure is Refusal refusal)
            return refusal.ToError();
        Options.OnError($"The server failed at '{path}': {failure}");
        return new(Database.IsFull(failure) ? ResponseError.DISK_FULL : "ID_ERROR_PROCESSING_REQUEST") { statusCode = InternalErrorCode };
    }
}
