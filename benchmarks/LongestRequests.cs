/*
 * Builds request bodies by reflection over handler parameters and times them in process against
 * one dispatcher. The constructor fills the world with a player, strangers and chat sockets, and
 * only then reads the vocabularies from it, so that their ids exist. Measure takes each route and
 * socket event, lets FillHandler make bodies from each vocabulary, and keeps the slowest body,
 * where a body counts with the best of several tries. The requests share one world, so whatever a
 * handler changes is still there for the next try.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using Brask.ChatClient;
using Brask.Client.Model;
using Brask.Server;
using Brask.SocketIO;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Benchmarks;

/// <summary>
/// Sends a server each request that it knows, as long as it may be, and tells for how long everybody else waits. What each
/// one expects is read from its handler, so a new request is measured without a line here.
/// </summary>
internal sealed class LongestRequests : IDisposable
{
    /// <summary>
    /// The least number of tries for a body, however fast the first one is.
    /// </summary>
    private const int Tries = 3;

    /// <summary>What seems slow may only not be compiled yet.</summary>
    private const int TriesIfSlow = 60;

    /// <summary>The rest is for the message around the body.</summary>
    private const int MaxLength = 63_000;

    /// <summary>
    /// Ends the descent into types that contain themselves; what lies deeper becomes an empty
    /// object.
    /// </summary>
    private const int MaxDepth = 3;

    /// <summary>
    /// What reaches OnError is dropped, since the bodies are made up and only the time counts.
    /// </summary>
    private readonly Dispatcher dispatcher = new(new() { OnError = _ => { } });
    private readonly string playerId, session;
    /// <summary>
    /// The peer in whose name Chat sends events. It sits in global channel 1, together with the
    /// first 50 of the other sockets.
    /// </summary>
    private readonly SocketPeer chatter;

    /// <summary>What lists and texts are filled with. Most requests look things up, and some only begin to work with what they find.</summary>
    private readonly Dictionary<string, string[]> vocabularies;

    /// <summary>
    /// FindBest goes on trying while the best time is above half of this.
    /// </summary>
    private readonly double goal;

    /// <param name="goal">In milliseconds.</param>
    /// <param name="strangers">So many have been here before, each with a clan of his own.</param>
    public LongestRequests(double goal, PlayerPreset preset, int strangers, int sockets)
    {
        this.goal = goal;
        Run(World.SetUp);
        (playerId, session) = dispatcher.Run(call =>
        {
            string id = PublisherLinks.CreatePlayer(call, "account", preset).Id;
            return (id, call.Tokens.Issue(TokenPurpose.Session, id));
        });
        // Strangers come in batches of 1000, each in a run of its own: 2500 make 1000, 1000 and
        // 500.
        for (int first = 0; first < strangers; first += 1000)
            Run(call => AddStrangers(call, first, Math.Min(1000, strangers - first)));
        chatter = AddSocket(playerId, 1);
        // Read only now, so that the strangers are among them.
        string[] everybody = dispatcher.Run(call => call.Summaries().Select(player => player.Id).ToArray());
        // Owners are taken from the end of the list and begin again when it is used up, so a
        // player may own several sockets. Channels hold 50 each: sockets 0 to 49 go to channel 1,
        // 50 to 99 to channel 2.
        for (int i = 0; i < sockets; i++)
            AddSocket(everybody[^(1 + (i % everybody.Length))], 1 + (i / 50));
        // A vocabulary needs at least one word, because Fill takes the first and FillList divides
        // by their number. That is why a player without talismans gets an empty text here.
        vocabularies = dispatcher.Run(call => new Dictionary<string, string[]>
        {
            ["unknown words"] = [.. Enumerable.Range(0, 20_000).Select(number => number.ToString(CultureInfo.InvariantCulture))],
            ["players"] = everybody,
            ["himself"] = [playerId],
            ["his heroes"] = [.. call.GetPlayer(playerId).Heroes.Select(hero => hero.ID)],
            ["his talismans"] = [.. call.GetPlayer(playerId).Talismans.Select(talisman => talisman.Id).DefaultIfEmpty("")],
            ["clans"] = [.. call.Store.Keys<Guild>().AsEnumerable().Reverse()],
            ["goods"] = ["sarvik.rose_pouch"],
            ["products"] = [.. call.Content.Read<List<Product>>("products").Select(product => product.ID)],
            ["campaign"] = ["CAMPAIGN"],
            ["nothing"] = [""],
        });
    }

    /// <returns>For each request its longest time in milliseconds and what it was filled with, the slowest first.</returns>
    public List<(string Path, double Time, string Words)> Measure()
    {
        // Both queries are lazy; the requests are sent when the sort below reads them, routes
        // before socket events.
        var requests = dispatcher.Routes.Paths.Select(path => MeasureRoute(path, dispatcher.Routes.Find(path)!));
        var events = dispatcher.Routes.SocketEvents.Select(chat => Measure(chat.Name, dispatcher.Routes.FindSocketEvent(chat.Namespace, chat.Name)!, body => Chat(chat.Name, body)));
        return [.. requests.Concat(events).OrderByDescending(request => request.Time)];
    }

    public void Dispose() => dispatcher.Dispose();

    /// <summary>
    /// Creates one guest in full and gives each stranger a copy of his stat, with an id and a clan
    /// of his own. The clan is named after the running number, so batches must not overlap.
    /// </summary>
    private static void AddStrangers(ServerCall call, int first, int count)
    {
        var guest = PlayerFactory.Create(call, PlayerPreset.New);
        call.Transaction.Save();
        for (int number = first; number < first + count; number++)
        {
            string id = call.NewId(), clan = $"S{number}";
            call.Store.Put(id, new User { Id = id, Nickname = $"Stranger {number}#0001" });
            // A copy, because the next line writes the clan into it.
            var stat = ServerJson.Copy(guest.Stat);
            (stat.GuildId, stat.GuildName) = (clan, $"Strangers {number}");
            call.Store.Put(id, stat);
            call.Store.Put(clan, new Guild { Id = clan, Tag = clan, Name = stat.GuildName, Leader = id, Users = new() { [id] = new() { Id = id, Status = GuildUserStatus.LEADER } } });
            call.GetPlayer(id);
        }
    }

    /// <summary>In processor time: on a busy machine it is the same.</summary>
    private static double Time(Action action)
    {
        // This counts the whole process, user and kernel time of all threads, so work that a
        // request leaves to other threads is included as far as it is done by then.
        var start = Environment.CpuUsage.TotalTime;
        action();
        return (Environment.CpuUsage.TotalTime - start).TotalMilliseconds;
    }

    /// <summary>
    /// With a length of 0 a list gets a single item, and the first token of an object is its
    /// shortest form.
    /// </summary>
    private static JToken Shortest(Type type, string[] words, int depth) => Fill(type, words, 0, depth).First();

    /// <returns>One token for each list in the type, in which this list is as long as it may be and the others are short.</returns>
    private static IEnumerable<JToken> Fill(Type type, string[] words, int length, int depth = 0)
    {
        // The order of the cases matters: a text is also a sequence of characters, and enums, Guid
        // and DateTime are value types too, so they must be caught before the general cases
        // further down.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
            return [words[0]];
        if (type.IsEnum)
            return [Enum.GetNames(type)[0]];
        if (type == typeof(Guid))
            return [Guid.NewGuid().ToString()];
        if (type == typeof(DateTime))
            return [0];
        if (type.IsValueType)
            return [JToken.FromObject(Activator.CreateInstance(type)!)];
        // A member that takes any JSON gets an empty object as well, as its type tells nothing
        // about its content.
        if (depth > MaxDepth || typeof(JToken).IsAssignableFrom(type))
            return [new JObject()];
        // The type itself is appended because GetInterfaces leaves it out when it is
        // IEnumerable<T>. For a dictionary the item is a KeyValuePair, whose second type argument
        // is the type of the values.
        var items = type.GetInterfaces().Append(type).FirstOrDefault(kind => kind.IsGenericType && kind.GetGenericTypeDefinition() == typeof(IEnumerable<>))?.GetGenericArguments()[0];
        // Tested before the plain list, since a dictionary is a sequence as well. Words repeat
        // once the vocabulary is used up, and a JObject throws on a second property of the same
        // name, hence DistinctBy. With a vocabulary of one word a single entry is left.
        if (typeof(IDictionary).IsAssignableFrom(type))
            return [new JObject(FillList(words, length, word => new JProperty(word, Shortest(items!.GetGenericArguments()[1], [word], depth + 1))).DistinctBy(member => ((JProperty)member).Name))];
        if (items != null)
            return [new JArray(FillList(words, length, word => Shortest(items, [word], depth + 1)))];
        // Only what the deserializer could set: writable, no indexer, not ignored, and under the
        // name that JsonProperty gives it.
        var members = type.GetProperties().Where(member => member.CanWrite && member.GetIndexParameters().Length == 0 && !member.IsDefined(typeof(JsonIgnoreAttribute)))
            .Select(member => (member.GetCustomAttribute<JsonPropertyAttribute>()?.PropertyName ?? member.Name, member.PropertyType));
        return FillMembers([.. members], words, length, depth + 1);
    }

    /// <summary>
    /// Yields the object with everything short, then copies of it in which one member is replaced
    /// by a long variant. With a length of 0 only the first comes.
    /// </summary>
    private static IEnumerable<JToken> FillMembers((string Name, Type Type)[] members, string[] words, int length, int depth)
    {
        var shortest = new JObject(members.DistinctBy(member => member.Name).Select(member => new JProperty(member.Name, Shortest(member.Type, words, depth))));
        yield return shortest;
        if (length == 0)
            yield break;
        // A member gets what the short form leaves over: of 63,000 characters with a short form of
        // 200, a list may fill 62,800. Plain values and containers with fewer than two entries are
        // skipped.
        foreach (var (name, type) in members)
        {
            foreach (var longest in Fill(type, words, length - shortest.ToString(Formatting.None).Length, depth).Where(token => token is JContainer { Count: > 1 }))
                yield return new JObject(shortest) { [name] = longest };
        }
    }

    /// <summary>
    /// Yields items until the length is used up, but at least one. With length 10 and the words 0,
    /// 1, 2 an item costs 4, two quotes, the digit and a comma: 6 and then 2 are left, the third
    /// would leave -2 and is dropped. The vocabulary starts again from its first word when it runs
    /// out.
    /// </summary>
    private static IEnumerable<JToken> FillList(string[] words, int length, Func<string, JToken> create)
    {
        for (int i = 0; i == 0 || length > 0; i++)
        {
            var item = create(words[i % words.Length]);
            length -= item.ToString(Formatting.None).Length + 1;
            if (i == 0 || length > 0)
                yield return item;
        }
    }

    /// <summary>
    /// The true is only there because the work given to dispatcher.Run returns a value.
    /// </summary>
    private void Run(Action<ServerCall> work) => dispatcher.Run(call =>
    {
        work(call);
        return true;
    });

    /// <summary>
    /// Gives the owner two peers, one in the default namespace and one in the chat, and returns the
    /// latter. Their callbacks do nothing, so no network is part of the time.
    /// </summary>
    private SocketPeer AddSocket(string owner, int channel)
    {
        dispatcher.Peers.Add(new(SocketFrame.DefaultNamespace, _ => { }, () => { }) { PlayerId = owner });
        var peer = new SocketPeer(ChatRoom.Namespace, _ => { }, () => { }) { PlayerId = owner };
        peer.Rooms.Add(ChatChannel.GetId(ChatRoom.Prefix, ChatType.Global, channel.ToString(CultureInfo.InvariantCulture)));
        dispatcher.Peers.Add(peer);
        return peer;
    }

    /// <summary>
    /// Measures a route like any other request and, if it brings a replay, also with two long ones;
    /// the slowest of them stands for the route.
    /// </summary>
    private (string Path, double Time, string Words) MeasureRoute(string path, Route route)
    {
        var longest = Measure(path, route.Handler, body => Send(path, body));
        // The longest is read and refused, the shorter one may be stored.
        foreach (int length in route.BringsReplay ? new[] { dispatcher.Options.MaxReplayBytes - 100, 1 << 20 } : [])
        {
            // JRaw puts the text into the body as it is. This body goes straight to Send, so
            // reading it from text is not in the time, unlike in Measure.
            double time = FindBest(new JObject { ["replay"] = new JRaw($$"""{"data":"{{new string('x', length)}}"}""") }, body => Send(path, body));
            if (time > longest.Time)
                longest = (path, time, $"a replay of {length >> 20} MB");
        }
        return longest;
    }

    /// <summary>
    /// Goes through the vocabularies and their bodies and remembers the slowest. If no time is
    /// above 0, the words stay empty.
    /// </summary>
    private (string Path, double Time, string Words) Measure(string path, Handler handler, Action<JToken> send)
    {
        (double Time, string Words) longest = (0, "");
        foreach (var (name, words) in vocabularies)
        {
            foreach (var body in FillHandler(handler, words))
            {
                // Written once outside the timing; each try then parses the same text anew.
                string json = body.ToString(Formatting.None);
                // Others wait while it is read, too.
                double time = FindBest(json, text => Read(text, send));
                if (time > longest.Time)
                    longest = (time, $"{name}, {json.Length / 1000} kB");
            }
        }
        return (path, longest.Time, longest.Words);
    }

    /// <summary>
    /// The shortest time counts, since compilation and garbage collection only add to it. With a
    /// goal of 16 ms, a body that takes 5 ms is sent 3 times; one that takes 12 ms is sent until a
    /// try needs no more than 8 ms, or 60 times.
    /// </summary>
    private double FindBest<T>(T sent, Action<T> send)
    {
        double best = double.MaxValue;
        for (int tries = 0; tries < Tries || (best > goal / 2 && tries < TriesIfSlow); tries++)
            best = Math.Min(best, Time(() => send(sent)));
        return best;
    }

    /// <summary>
    /// Makes bodies from the parameters as members of one object; a handler without any still gets
    /// an empty object. If a parameter stands for the whole body, its type is filled too, and the
    /// other parameters are then added to it in their short form.
    /// </summary>
    private static IEnumerable<JToken> FillHandler(Handler handler, string[] words)
    {
        var whole = handler.Expected.FirstOrDefault(parameter => parameter.IsDefined(typeof(BodyAttribute)));
        var members = handler.Expected.Where(parameter => parameter != whole).Select(parameter => (parameter.Name!, parameter.ParameterType));
        foreach (var body in FillMembers([.. members], words, MaxLength, 0))
            yield return body;
        // Only objects can take further members, so a body that is a list gives nothing here. The
        // added members come on top of MaxLength.
        foreach (var body in whole == null ? [] : Fill(whole.ParameterType, words, MaxLength).OfType<JObject>())
        {
            foreach (var (name, type) in members)
                body[name] = Shortest(type, words, 0);
            yield return body;
        }
    }

    /// <summary>
    /// A text that the reader refuses ends here, and the time of refusing it is what gets measured.
    /// Only the reading is inside the try, so a JsonException out of send is not swallowed.
    /// </summary>
    private static void Read(string body, Action<JToken> send)
    {
        JToken tree;
        try
        {
            tree = RequestReader.ReadTree(body);
        }
        catch (JsonException)
        {
            return;
        }
        send(tree);
    }

    /// <summary>
    /// Sends as the player, with his session and a new request id at each call, and ignores the
    /// answer.
    /// </summary>
    private void Send(string path, JToken body)
    {
        var headers = new Dictionary<string, string> { [Sessions.TokenHeader] = session, ["brask-req-id"] = Guid.NewGuid().ToString() };
        dispatcher.Handle(new(path, headers, body), _ => { });
    }

    /// <summary>
    /// Needs no session header: the sender is given by the peer.
    /// </summary>
    private void Chat(string name, JToken body) => dispatcher.HandleSocketEvent(new(name, new Dictionary<string, string>(), body), chatter, _ => { });
}
