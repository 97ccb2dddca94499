/*
 * Makes sure that static services and listeners do not outlive the host, since the next host in
 * the same process would otherwise find them.
 */
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Engine;

namespace Brask.Tests.Boot;

public sealed class GameStaticsTests
{
    [Fact]
    public void Services_and_listeners_end_with_the_host()
    {
        var manager = new MemoryStream();
        using (EngineHost.Headless())
        {
            GameContent.Install();
            ServiceLocator.Register(manager);
            GameEventsManager.Instance.RegisterListener("forgotten", () => { });
        }

        // A MemoryStream cannot be read once disposed, so this tells that the host disposed the
        // service.
        Assert.False(manager.CanRead);
        Assert.Equal(0, GameEventsManager.Instance.ListenerCount);
        Assert.Contains(nameof(MemoryStream), Assert.Throws<InvalidOperationException>(ServiceLocator.Require<MemoryStream>).Message);
    }
}
