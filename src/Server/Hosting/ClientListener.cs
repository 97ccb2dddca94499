/*
 * Wraps the socket transport so that each accepted connection carries a ClientMemory.Share in its
 * Items, where GameServer's connection middleware finds it to dispose at the end and Share.Of
 * looks it up for a request.
 */
using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Brask.Server;

/// <summary>Counts each connection as soon as it is accepted, since thousands can come before the first is served.</summary>
internal sealed class ClientListener(IConnectionListener listener, ClientMemory memory) : IConnectionListener
{
    public EndPoint EndPoint => listener.EndPoint;

    public async ValueTask<ConnectionContext?> AcceptAsync(CancellationToken cancellationToken = default)
    {
        var connection = await listener.AcceptAsync(cancellationToken);
        // At null, when the listener has stopped, the right side isn't evaluated, so no share is
        // opened that nobody would dispose. Past the connection limit, Open aborts surplus
        // connections before this one is returned.
        connection?.Items[typeof(ClientMemory.Share)] = memory.Open(connection.Abort);
        return connection;
    }

    public ValueTask UnbindAsync(CancellationToken cancellationToken = default) => listener.UnbindAsync(cancellationToken);

    public ValueTask DisposeAsync() => listener.DisposeAsync();

    public sealed class Factory(IConnectionListenerFactory transport, ClientMemory memory) : IConnectionListenerFactory
    {
        /// <summary>
        /// Listeners bound here share one memory, so its limits span all endpoints.
        /// </summary>
        public async ValueTask<IConnectionListener> BindAsync(EndPoint endpoint, CancellationToken cancellationToken = default) =>
            new ClientListener(await transport.BindAsync(endpoint, cancellationToken), memory);
    }
}
