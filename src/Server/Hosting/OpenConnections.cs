using System.Net;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.AspNetCore.Http;

namespace Brask.Server;

/// <summary>
/// Keeps in bounds how many connections are open. Each takes one of the files that the system lets a program open, and
/// once there is none left, .NET ends the server.
/// </summary>
/// <param name="transport">Accepts them. Each counts from then on, since thousands can come before the first is served.</param>
internal sealed class OpenConnections(int max, IConnectionListenerFactory transport) : IConnectionListenerFactory
{
    /// <summary>Where no file tells how many a program may open. On macOS .NET allows itself 10,240, and Windows has no such limit.</summary>
    private const int UsualMaxFiles = 10_000;

    private readonly Lock gate = new();

    /// <summary>The oldest first.</summary>
    private readonly LinkedList<Place> open = [];

    /// <returns>Half as many as the system allows files, since the server needs some hundred itself. Ten thousand are enough for anybody.</returns>
    public static int FindMax()
    {
        const string limits = "/proc/self/limits", name = "Max open files";
        string? row = File.Exists(limits) ? File.ReadLines(limits).FirstOrDefault(row => row.StartsWith(name, StringComparison.Ordinal)) : null;
        int maxFiles = int.TryParse(row?[name.Length..].Split(' ', StringSplitOptions.RemoveEmptyEntries)[0], out int found) ? found : UsualMaxFiles;
        return Math.Min(maxFiles / 2, 10_000);
    }

    /// <summary>Remembers whose connection it is.</summary>
    public static void SetClient(HttpContext context, ClientMemory.Share client)
    {
        if (context.Features.Get<IConnectionItemsFeature>()?.Items[typeof(Place)] is Place place)
            place.Client = client;
    }

    public async ValueTask<IConnectionListener> BindAsync(EndPoint endpoint, CancellationToken cancellationToken = default) =>
        new Listener(this, await transport.BindAsync(endpoint, cancellationToken));

    public async Task ServeAsync(ConnectionContext connection, ConnectionDelegate serve)
    {
        try
        {
            await serve(connection);
        }
        finally
        {
            var node = ((Place)connection.Items[typeof(Place)]!).Node;
            lock (gate)
                node.List?.Remove(node);
        }
    }

    private void Add(ConnectionContext connection)
    {
        var place = new Place(connection);
        connection.Items[typeof(Place)] = place;
        List<Place> surplus;
        lock (gate)
        {
            open.AddLast(place.Node);
            surplus = open.Count > max ? TakeSurplus() : [];
        }
        surplus.ForEach(old => old.Connection.Abort());
    }

    /// <summary>
    /// The oldest connections of the player who has most, so many that the next search is far away. Of equals it is the youngest
    /// account. All who aren't signed in count as one player with half of the places for himself: a stranger with hundreds of
    /// accounts must leave a friend, who has come after the others, the time to sign in.
    /// </summary>
    private List<Place> TakeSurplus()
    {
        var greediest = open.GroupBy(place => place.Client?.PlayerId).MaxBy(player => (player.Count() - (player.Key == null ? max / 2 : 0), player.Key))!;
        List<Place> surplus = [.. greediest.Take((max / 10) + 1)];
        surplus.ForEach(place => open.Remove(place.Node));
        return surplus;
    }

    private sealed class Listener(OpenConnections connections, IConnectionListener listener) : IConnectionListener
    {
        public EndPoint EndPoint => listener.EndPoint;

        public async ValueTask<ConnectionContext?> AcceptAsync(CancellationToken cancellationToken = default)
        {
            var connection = await listener.AcceptAsync(cancellationToken);
            if (connection != null)
                connections.Add(connection);
            return connection;
        }

        public ValueTask UnbindAsync(CancellationToken cancellationToken = default) => listener.UnbindAsync(cancellationToken);

        public ValueTask DisposeAsync() => listener.DisposeAsync();
    }

    private sealed class Place
    {
        public Place(ConnectionContext connection) => (Connection, Node) = (connection, new(this));

        public ConnectionContext Connection { get; }
        public LinkedListNode<Place> Node { get; }

        /// <summary>Null until the first request.</summary>
        public ClientMemory.Share? Client { get; set; }
    }
}
