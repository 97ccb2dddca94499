namespace Brask.Server.Tests;

/// <summary>A real server on a test clock, started when first used. An exception in a handler fails the test.</summary>
public abstract class ServerTest : IDisposable
{
    private readonly List<TestClient> clients = [];
    private GameServer? server;
    private string? tempFolder;

    protected ServerTest() => Options = new() { Clock = Clock, Seed = 1, OnError = Errors.Add };

    protected TestClock Clock { get; } = new();
    protected List<string> Errors { get; } = [];

    /// <summary>Changes count from the next start of the server.</summary>
    protected ServerOptions Options { get; set; }

    protected GameServer Server => server ??= GameServer.Start(Options);
    protected string TempFolder => tempFolder ??= Directory.CreateTempSubdirectory("sarvik-server").FullName;

    public void Dispose()
    {
        clients.ForEach(client => client.Dispose());
        StopServer();
        if (tempFolder != null)
            Directory.Delete(tempFolder, recursive: true);
        GC.SuppressFinalize(this);
        Assert.True(Errors.Count == 0, string.Join('\n', Errors));
    }

    protected void StopServer()
    {
        server?.Dispose();
        server = null;
    }

    protected async Task<TestClient> ConnectAsync()
    {
        var client = new TestClient(Server);
        clients.Add(client);
        await client.ConnectAsync();
        return client;
    }

    /// <summary>Connects and signs in; an account that is new gets a player of the preset.</summary>
    protected async Task<TestClient> SignInAsync(string account = "account", PlayerPreset preset = PlayerPreset.New, string language = "en")
    {
        if (Server.Run(call => PublisherLinks.FindPlayer(call, account) == null))
            Server.PreparePlayer(account, preset);
        var client = await ConnectAsync();
        await client.SignInAsync(account, language);
        return client;
    }

    /// <summary>Reads or changes the client's player in the database.</summary>
    protected T WithPlayer<T>(TestClient client, Func<Player, T> work) => Server.Run(call =>
    {
        var player = call.GetPlayer(client.PlayerId);
        using var scope = player.UseAsRecordOwner();
        return work(player);
    });

    /// <inheritdoc cref="WithPlayer{T}"/>
    protected void WithPlayer(TestClient client, Action<Player> work) => WithPlayer(client, player =>
    {
        work(player);
        return true;
    });
}
