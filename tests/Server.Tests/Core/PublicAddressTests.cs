/*
 * Checks that with a PublicAddress set, the server list, the version, the chat token and the
 * client's set-up all name that address and not the local one, which clients beyond the proxy
 * couldn't reach.
 */
namespace Brask.Server.Tests;

public class PublicAddressTests : ServerTest
{
    [Fact]
    public async Task Behind_a_proxy_clients_are_told_only_its_address()
    {
        const string Proxy = "https://sarvik.example";
        Options = Options with { PublicAddress = Proxy };
        var client = await SignInAsync();

        string[] answers =
        [
            await client.Http.GetStringAsync("/servers/android/1.0.0.json"),
            await client.Http.GetStringAsync("/version"),
            ServerJson.Write((await client.RequestAsync("/chat/MessagingToken")).Envelope),
            ServerJson.Write((await client.HttpAsync("/user/set-up-client")).Envelope),
        ];

        Assert.All(answers, answer => Assert.Contains(Proxy, answer));
        Assert.All(answers, answer => Assert.DoesNotContain("127.0.0.1", answer));
        // The server itself still listens locally, where the proxy has to find it.
        Assert.StartsWith("http://127.0.0.1:", Server.Address);
    }
}
