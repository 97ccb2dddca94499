using Brask.Pellam.Services;

namespace Brask.Tests.Services;

public class ServiceLocatorTests
{
    [Fact]
    public void A_service_is_found_by_the_type_it_was_registered_as()
    {
        var guide = new Guide();
        ServiceLocator.Register<IGuide>(guide);

        Assert.Same(guide, ServiceLocator.Get<IGuide>());
        Assert.Null(ServiceLocator.Get<Guide>());
    }

    [Fact]
    public void Unregistering_a_replaced_service_keeps_the_new_one()
    {
        var old = new Scout();
        var next = new Scout();
        ServiceLocator.Register(old);
        ServiceLocator.Register(next);

        ServiceLocator.Unregister(old);
        Assert.Same(next, ServiceLocator.Get<Scout>());

        ServiceLocator.Unregister(next);
        Assert.False(ServiceLocator.IsRegistered<Scout>());
    }

    [Fact]
    public void A_replaced_service_is_disposed_of_when_no_type_leads_to_it_any_more()
    {
        var old = new Manager();
        var next = new Manager();
        ServiceLocator.Register<IManager>(old);
        ServiceLocator.Register(old);

        ServiceLocator.Register<IManager>(next);
        Assert.Equal(0, old.Disposals);

        ServiceLocator.Register(next);
        ServiceLocator.Register(next);
        Assert.Equal((1, 0), (old.Disposals, next.Disposals));
    }

    private interface IGuide;

    private sealed class Guide : IGuide;

    private sealed class Scout;

    private interface IManager;

    private sealed class Manager : IManager, IDisposable
    {
        public int Disposals { get; private set; }

        public void Dispose() => Disposals++;
    }
}
