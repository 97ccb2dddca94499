namespace Brask.Server.Tests;

public class KnownClientsTests : ServerTest
{
    /// <summary>Friends who come back after a restart would otherwise wait among strangers.</summary>
    [Fact]
    public async Task Who_has_been_there_is_known_after_a_restart()
    {
        Options = Options with { DataFolder = TempFolder };
        string secret = new('7', 64);
        var client = await SignInAsync();
        Assert.Null((await client.RequestAsync("/zorv/sign-in", new { provider = "guest", secret })).Error);
        StopServer();

        using var database = Database.Open(TempFolder);
        var known = new KnownClients();
        known.Load(database, Clock.GetUtcNow().UtcDateTime);
        Assert.Equal(client.PlayerId, known.Find(TokenPurpose.Session, client.Headers["brask-token"]));
        Assert.NotNull(known.FindSender($$"""{"secret":"{{secret}}"}"""));
        Assert.Null(known.FindSender($$"""{"secret":"{{new string('8', 64)}}"}"""));
    }
}
