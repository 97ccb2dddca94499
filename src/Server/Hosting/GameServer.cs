using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Brask.Server;

/// <summary>The local game server and content network. It listens on loopback only.</summary>
public sealed class GameServer : IAsyncDisposable, IDisposable
{
    /// <summary>What each connection may have sent before the server reads it, or not read yet. With thousands of them, a megabyte each would fill the memory.</summary>
    private const int BufferBytes = 16 << 10;

    /// <summary>Connections that may wait until the server takes them. Any more are dropped, and a friend among them tries again only seconds later, each time after twice as long.</summary>
    private const int MaxArriving = 4096;

    private readonly Dispatcher dispatcher;
    private readonly ContentNetwork contentNetwork;
    private readonly HttpTransport http;
    private WebApplication? host;

    private GameServer(ServerOptions options)
    {
        dispatcher = new(options);
        contentNetwork = new(dispatcher.Content);
        http = new(dispatcher, Faults);
    }

    /// <summary>Where the game server and the content network listen, without a trailing slash.</summary>
    public string Address { get; private set; } = "";

    public int Port => new Uri(Address).Port;
    public Routes Routes => dispatcher.Routes;
    public NetworkFaults Faults { get; } = new();

    /// <exception cref="DatabaseException">The database file can't be used.</exception>
    /// <exception cref="IOException">The port is taken, or the content is missing.</exception>
    public static async Task<GameServer> StartAsync(ServerOptions options)
    {
        var server = new GameServer(options);
        try
        {
            server.Run(World.SetUp);
            server.Run(World.LimitTimes);
            if (options.IsPublic)
                server.Run(RestoredSave.Announce);
            await server.ListenAsync(options).ConfigureAwait(false);
            return server;
        }
        catch
        {
            await server.DisposeAsync().ConfigureAwait(false);
            throw;
        }
    }

    /// <inheritdoc cref="StartAsync"/>
    public static GameServer Start(ServerOptions options) => Task.Run(() => StartAsync(options)).GetAwaiter().GetResult();

    /// <returns>Whether a server, perhaps in another process, runs on the saved game in this folder.</returns>
    public static bool IsRunning(string dataFolder) => Database.IsOpen(dataFolder);

    /// <summary>Reads or changes the stored state in a transaction, as a handler would.</summary>
    public T Run<T>(Func<ServerCall, T> work) => dispatcher.Run(work);

    /// <inheritdoc cref="Run{T}"/>
    public void Run(Action<ServerCall> work) => dispatcher.Run(call =>
    {
        work(call);
        return true;
    });

    /// <summary>For tests without the publisher SDK: a token with which "/user/login/zorvex" signs in to this account.</summary>
    public string IssueAuthnToken(string accountId) => Run(call => call.Tokens.Issue(TokenPurpose.PublisherAuthn, accountId));

    /// <summary>For tests: makes the player of a publisher account before its first sign-in.</summary>
    /// <returns>The player's id.</returns>
    public string PreparePlayer(string accountId, PlayerPreset preset) => Run(call => PublisherLinks.CreatePlayer(call, accountId, preset).Id);

    /// <summary>Cuts all connections as a crash would. Whatever was answered is on disk.</summary>
    public async ValueTask DisposeAsync()
    {
        dispatcher.Dispose();
        Faults.CutSockets();
        if (Interlocked.Exchange(ref host, null) is { } running)
        {
            await running.StopAsync(new CancellationToken(canceled: true)).ConfigureAwait(false);
            await running.DisposeAsync().ConfigureAwait(false);
        }
    }

    public void Dispose() => Task.Run(() => DisposeAsync().AsTask()).GetAwaiter().GetResult();

    /// <param name="portsToTry">The client keeps its downloads by the server's address, so the next ports are better than a random one.</param>
    private async Task ListenAsync(ServerOptions options, int portsToTry = 10)
    {
        host = CreateHost(options);
        try
        {
            await host.StartAsync().ConfigureAwait(false);
            Address = host.Urls.Single();
            dispatcher.Address = options.PublicAddress ?? Address;
        }
        catch (IOException failure) when (failure.InnerException is AddressInUseException && options.UseFreePortIfTaken)
        {
            await host.DisposeAsync().ConfigureAwait(false);
            await ListenAsync(options with { Port = portsToTry > 0 ? options.Port + 1 : 0 }, portsToTry - 1).ConfigureAwait(false);
        }
    }

    private WebApplication CreateHost(ServerOptions options)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.Services.AddSingleton<IHostLifetime, NoLifetime>();
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, options.Port, listen => listen.Use(serve => async connection =>
            {
                using var client = (ClientMemory.Share)connection.Items[typeof(ClientMemory.Share)]!;
                // It stays open until the client has read the end of his last answer.
                await using (connection)
                    await serve(connection);
            }));
            kestrel.Limits.MaxRequestBodySize = null;
            // On a slow line several requests share a few hundred bytes a second, and some wait for the others.
            kestrel.Limits.MinRequestBodyDataRate = kestrel.Limits.MinResponseDataRate = new(bytesPerSecond: 50, gracePeriod: TimeSpan.FromSeconds(20));
        });
        builder.WebHost.UseSockets(sockets =>
        {
            sockets.MaxReadBufferSize = sockets.MaxWriteBufferSize = BufferBytes;
            sockets.Backlog = MaxArriving;
        });
        builder.Services.AddSingleton<IConnectionListenerFactory>(services =>
            new ClientListener.Factory(ActivatorUtilities.CreateInstance<SocketTransportFactory>(services), dispatcher.ClientMemory));
        var app = builder.Build();
        app.UseWebSockets();
        app.Run(ServeAsync);
        return app;
    }

    private async Task ServeAsync(HttpContext context)
    {
        // A proxy sends several players' requests over one connection.
        ClientMemory.Share.Of(context).PlayerId = null;
        if (IsFromWebPage(context.Request))
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
        else if (context.Request.Path.StartsWithSegments("/socket.io"))
            await SocketConnection.AcceptAsync(context, dispatcher, Faults);
        else if (ContentNetwork.Serves(context.Request.Path))
            await http.ServeFileAsync(context, await contentNetwork.FindAsync(context.Request.Path.Value!, dispatcher.Address));
        else
            await http.ServeRequestAsync(context);
    }

    /// <summary>
    /// Only browsers send the headers Origin and Sec-Fetch-Site. Any page that the player visits could otherwise make guests
    /// here, or chat as one. A browser may still open what is meant for it, such as the terms of use.
    /// </summary>
    private bool IsFromWebPage(HttpRequest request) => request.Headers.Origin.Count > 0
        || (!ContentNetwork.Serves(request.Path) && (request.Headers.ContainsKey("Sec-Fetch-Site") || IsForAnotherHost(request)));

    /// <summary>
    /// A page whose own name was pointed at this machine counts as being on the same site, and sends neither header.
    /// Proxies pass on any name.
    /// </summary>
    private bool IsForAnotherHost(HttpRequest request) => dispatcher.Options.PublicAddress == null
        && !(Uri.TryCreate($"http://{request.Host}", UriKind.Absolute, out var address) && address.IsLoopback);

    /// <summary>The default lifetime would swallow Ctrl+C and SIGTERM, which belong to the program.</summary>
    private sealed class NoLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
