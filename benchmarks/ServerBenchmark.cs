/*
 * Starts a real server on a temporary folder, logs a player in over a WebSocket and times requests
 * that wait for their answer. Measure and the purchase benchmark open a Session, which owns
 * folder, server and socket, and repeat its Request. The calls block, so one request is under way
 * at a time and the next message received is taken as its answer.
 */
using System.Net.WebSockets;
using Brask.Server;
using Brask.SocketIO;
using Newtonsoft.Json.Linq;

namespace Brask.Benchmarks;

/// <summary>Round trips over the socket to a server with its database on disk. The bytes are those of the measuring thread.</summary>
public static class ServerBenchmark
{
    [Measure]
    public static string Heartbeat() => Measure(PlayerPreset.Veteran, 2000, session => session.Request("/user/heartbeat"));

    [Measure]
    public static string Purchase() => Measure(PlayerPreset.Veteran, 2000, session => session.Request(Session.BuyPath));

    [Measure]
    public static string Hero_change_of_a_new_player() => Measure(PlayerPreset.New, 1000, session => session.Request(Session.HeroPath));

    [Measure]
    public static string Hero_change_of_the_veteran() => Measure(PlayerPreset.Veteran, 300, session => session.Request(Session.HeroPath));

    [Measure]
    public static string Set_up_of_the_veteran() => Measure(PlayerPreset.Veteran, 500, session => session.Request("/user/set-up-client"));

    /// <summary>
    /// Both measurements use the same session, the shorter one first. The second therefore starts
    /// on top of the 600 purchases of the first and adds 10,000 more before it measures. The heap
    /// is read after the steps, as the text is put together from left to right.
    /// </summary>
    [Measure]
    public static string Purchase_after_100_and_after_10000()
    {
        using var session = new Session(PlayerPreset.Veteran);
        return $"{After(100)}  |{After(10_000)}";

        string After(int requests) =>
            $"{Benchmark.Steps(500, () => session.Request(Session.BuyPath), requests)}, heap {GC.GetTotalMemory(forceFullCollection: true) / 1e6:F1} MB";
    }

    private static string Measure(PlayerPreset preset, int count, Action<Session> request)
    {
        using var session = new Session(preset);
        // The warm-up is as long as the measurement, so a count of 2000 sends 4000 requests.
        return Benchmark.Steps(count, () => request(session), warmUp: count);
    }

    private sealed class Session : IDisposable
    {
        public const string BuyPath = "/benchmark/buy";
        public const string HeroPath = "/benchmark/hero";

        private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("sarvik-benchmark");
        private readonly ClientWebSocket socket = new() { Options = { Proxy = null } };
        /// <summary>
        /// Sent with each request; login adds the token, and Request replaces the id.
        /// </summary>
        private readonly JObject headers = [];
        private readonly GameServer server;

        public Session(PlayerPreset preset)
        {
            // Pings are an hour apart because Exchange would take one for the answer to a request.
            server = GameServer.Start(new() { DataFolder = folder.FullName, NewPlayers = preset, PingInterval = TimeSpan.FromHours(1) });
            // Adds one Xp to the first hero of the party, a small change whose cost depends on the
            // player it belongs to.
            server.Routes.Replace(HeroPath, (PlayerCall call) => ++call.Player.MainParty[0].Xp);
            server.Routes.Replace(BuyPath, (PlayerCall call) =>
            {
                // Takes 1 for each purchase, so the player must own enough for the longest run,
                // 11,100 purchases.
                call.Player.Pay(ItemKeys.Soft, 1);
                return call.Player.Grant("item_lamp_oil");
            });
            socket.ConnectAsync(new(server.Address.Replace("http", "ws") + SocketCodec.PathAndQuery), default).Wait();
            // The server speaks first; its greeting must be read here, or each later answer would
            // be off by one.
            Receive();
            Exchange(new(FrameKind.Connect));
            // The login needs this token and returns the session's own, which the requests after
            // it carry.
            headers["authntoken"] = server.IssueAuthnToken("account");
            headers["brask-token"] = SocketCodec.Decode(Request("/user/login/zorvex")).Arguments[1]["headers"]!["token"];
        }

        /// <summary>
        /// Accepts only an acknowledgement of number 1, the number the event is sent with, whose
        /// first argument is null. Anything else is thrown with its text, so a failing request ends
        /// the benchmark instead of being timed.
        /// </summary>
        public string Request(string path)
        {
            headers["brask-req-id"] = Guid.NewGuid().ToString();
            string answer = Exchange(SocketFrame.Event(SocketFrame.DefaultNamespace, 1, path, new JObject { ["headers"] = headers }.ToString()));
            return answer.StartsWith("431[null", StringComparison.Ordinal) ? answer : throw new InvalidOperationException(answer);
        }

        /// <summary>
        /// The server must be closed before the folder is deleted, as its database lies in it.
        /// </summary>
        public void Dispose()
        {
            socket.Dispose();
            server.Dispose();
            folder.Delete(recursive: true);
        }

        private string Exchange(SocketFrame frame)
        {
            socket.SendTextAsync(SocketCodec.Encode(frame), default).Wait();
            return Receive();
        }

        private string Receive() => socket.ReceiveTextAsync(int.MaxValue, default).Result!;
    }
}
