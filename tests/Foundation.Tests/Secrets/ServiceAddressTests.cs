using Brask.Pellam;

namespace Brask.Tests.Secrets;

public sealed class ServiceAddressTests
{
    [Theory]
    [InlineData("https://game.example", "https://Game.Example./", "https://game.example:443/content/a.png", "https://name:password@game.example")]
    [InlineData("https://game.example:8443", "https://GAME.example:8443/")]
    [InlineData("http://127.0.0.1:3000", "http://localhost:3000/", "http://127.0.0.1:3000/version")]
    [InlineData("https://[::1]", "https://[0:0:0:0:0:0:0:1]:443")]
    public void One_server_has_one_address_however_it_is_written(string server, params string[] spellings) =>
        Assert.All(spellings.Append(server), spelling => Assert.Equal(server, ServiceAddress.GetServer(new(spelling))));
}
