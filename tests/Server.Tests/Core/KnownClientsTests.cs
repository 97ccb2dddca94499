/*
 * Checks that clients who signed in before a restart are known after it, and that a damaged
 * identity doesn't keep the server from starting. Both tests store identities through requests,
 * stop the server to free the folder, and then build a Dispatcher on the same Options.
 */
namespace Brask.Server.Tests;

public class KnownClientsTests : ServerTest
{
    /// <summary>Friends who come back after a restart would otherwise wait among strangers.</summary>
    [Fact]
    public async Task Who_has_been_there_is_known_after_a_restart_and_an_identity_that_was_replaced_is_not()
    {
        Options = Options with { DataFolder = TempFolder };
        string secret = new('7', 64), replaced = new('8', 64);
        var client = await SignInAsync();
        Assert.Null((await client.RequestAsync("/zorv/sign-in", new { provider = "guest", secret = replaced })).Error);
        // Renewing hands the account from the old secret to the next one, so after the restart
        // only the next one may be found.
        Assert.Null((await client.RequestAsync("/zorv/renew", new { provider = "guest", secret = replaced, next = secret })).Error);
        StopServer();

        using var restarted = new Dispatcher(Options);
        Assert.Equal(client.PlayerId, restarted.KnownClients.Find(TokenPurpose.Session, client.Headers["brask-token"]));
        Assert.NotNull(restarted.KnownClients.FindSender($$"""{"secret":"{{secret}}"}"""));
        Assert.Null(restarted.KnownClients.FindSender($$"""{"secret":"{{replaced}}"}"""));
    }

    /// <summary>The player's own saved game is opened in the same way.</summary>
    [Theory]
    [InlineData("substr(json, 1, 40)")]
    [InlineData("json_remove(json, '$.gameAccountId')")]
    public async Task A_damaged_identity_ends_no_start(string damage)
    {
        Options = Options with { DataFolder = TempFolder };
        Assert.Null((await (await ConnectAsync()).RequestAsync("/zorv/sign-in", new { provider = "guest", secret = new string('7', 64) })).Error);
        StopServer();
        // The first damage leaves broken JSON, the second valid JSON without the account's id.
        using (var database = Database.Open(TempFolder))
            database.Execute($"UPDATE documents SET json = {damage} WHERE kind = ?1", nameof(PublisherUser));
        // Otherwise the copy could bring the whole identity back, and the start would never meet
        // the damaged one.
        File.Delete(Path.Combine(TempFolder, Database.FileName + ".copy"));

        new Dispatcher(Options).Dispose();
    }
}
