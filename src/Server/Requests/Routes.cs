using System.Collections.Concurrent;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>The table from path to handler, for socket and HTTP alike. README.md tells how handlers are written.</summary>
public sealed class Routes
{
    private readonly ConcurrentDictionary<string, Route> byPath = [];
    private readonly Dictionary<(string Namespace, string Name), Handler> socketEvents = [];

    public IEnumerable<string> Paths => byPath.Keys;

    internal IEnumerable<(string Namespace, string Name)> SocketEvents => socketEvents.Keys;

    /// <summary>A request of a signed-in player. The handler's first parameter is a <see cref="PlayerCall"/>.</summary>
    /// <param name="storeAnswer">False for an answer that holds a token, or a large one whose request does no harm twice. A resent request then runs again.</param>
    /// <param name="bringsReplay">Lets the request be as long as a battle's replay. It arrives as a <see cref="JRaw"/>.</param>
    public void Add(string path, Delegate handler, bool storeAnswer = true, bool bringsReplay = false) =>
        Add(path, new Route(new(handler, typeof(PlayerCall)), NeedsSession: true, storeAnswer, bringsReplay));

    /// <summary>A request that needs no session. The handler's first parameter is a <see cref="ServerCall"/>. Its answer is never stored.</summary>
    public void AddOpen(string path, Delegate handler) =>
        Add(path, new Route(new(handler, typeof(ServerCall)), NeedsSession: false, StoresAnswer: false));

    /// <summary>
    /// An event of a further socket namespace, acknowledged with one object {"err", "result"}. The handler's first
    /// parameter is a <see cref="SocketCall"/>, and it checks the peer itself.
    /// </summary>
    public void AddSocketEvent(string nameSpace, string name, Delegate handler) =>
        socketEvents.Add((nameSpace, name), new(handler, typeof(SocketCall)));

    /// <summary>For tests: swaps a path's handler, or adds a path for signed-in players, until the result is disposed.</summary>
    public IDisposable Replace(string path, Delegate handler)
    {
        var original = Find(path);
        bool needsSession = original?.NeedsSession ?? true;
        var replacement = new Handler(handler, needsSession ? typeof(PlayerCall) : typeof(ServerCall));
        byPath[path] = original == null ? new(replacement, needsSession, StoresAnswer: true) : original with { Handler = replacement };
        return new Replacement(this, path, original);
    }

    /// <summary>For tests: hears the body of each request of this path, on the server's thread.</summary>
    public void Listen(string path, Action<JToken?> listener) => Find(path)!.Handler.Called += listener;

    internal Route? Find(string path) => byPath.GetValueOrDefault(path);

    internal Handler? FindSocketEvent(string nameSpace, string name) => socketEvents.GetValueOrDefault((nameSpace, name));

    internal bool HasNamespace(string nameSpace) => socketEvents.Keys.Any(key => key.Namespace == nameSpace);

    private void Add(string path, Route route)
    {
        if (!byPath.TryAdd(path, route))
            throw new InvalidOperationException($"Two features handle the path '{path}'.");
    }

    private sealed class Replacement(Routes routes, string path, Route? original) : IDisposable
    {
        public void Dispose()
        {
            if (original == null)
                routes.byPath.TryRemove(path, out _);
            else
                routes.byPath[path] = original;
        }
    }
}
