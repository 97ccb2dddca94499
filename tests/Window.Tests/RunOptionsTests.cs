using Brask.Sarvik.App;
using Brask.Sarvik.DevTools;

namespace Brask.Tests.Window;

public sealed class RunOptionsTests
{
    [Theory]
    [InlineData("https://example.org", "https://example.org", "")]
    [InlineData("https://ann:cat@example.org", "https://example.org", "ann:cat")]
    [InlineData("https://ann:c@t/#1?@example.org/", "https://example.org", "ann:c@t/#1?")]
    [InlineData("ann:cat@localhost:3000", "http://127.0.0.1:3000", "ann:cat")]
    public void A_servers_address_may_hold_any_password(string typed, string server, string login)
    {
        var options = RunOptions.Parse(["--connect", typed]);
        Assert.Equal((server, login), (options.ServerAddress, options.ServerLogin));
    }

    [Theory]
    [InlineData("--connect", "https://ann:secret@no host")]
    [InlineData("--conect", "https://ann:secret@example.org")]
    public void No_message_shows_a_password(string name, string value) =>
        Assert.DoesNotContain("secret", Assert.Throws<CommandException>(() => RunOptions.Parse([name, value])).Message);
}
