namespace Brask.Events;

/// <summary>One owner's listeners on the event bus. Disposing it unregisters them all.</summary>
public sealed class EventListeners : IDisposable
{
    private readonly List<Subscription> subscriptions = [];
    private bool disposed;

    /// <summary>Listening twice with the same method registers it once.</summary>
    public void Listen(string id, Action listener) => Add(id, listener, withPayload: null);

    public void Listen(string id, Action<object?> listener) => Add(id, listener, listener);

    /// <summary>Skips broadcasts whose payload is not a <typeparamref name="T"/>.</summary>
    public void Listen<T>(string id, Action<T> listener) => Add(id, listener, payload =>
    {
        if (payload is T typed)
            listener(typed);
    });

    public void StopListening(string id)
    {
        foreach (var subscription in subscriptions)
            if (subscription.Id == id)
                subscription.Unregister();
        subscriptions.RemoveAll(subscription => subscription.Id == id);
    }

    public void Dispose()
    {
        disposed = true;
        foreach (var subscription in subscriptions)
            subscription.Unregister();
        subscriptions.Clear();
    }

    private void Add(string id, Delegate listener, Action<object?>? withPayload)
    {
        if (disposed || subscriptions.Exists(known => known.Id == id && known.Listener.Equals(listener)))
            return;
        var subscription = new Subscription(id, listener, withPayload);
        subscription.Register();
        subscriptions.Add(subscription);
    }

    // A broadcast walks a copy of its listeners, so one that ends in the middle of it needs a flag to stay silent.
    private sealed class Subscription(string id, Delegate listener, Action<object?>? withPayload)
    {
        private GameEventsManager? bus;

        public string Id => id;

        public Delegate Listener => listener;

        public void Register()
        {
            bus = GameEventsManager.Instance;
            if (withPayload == null)
                bus.RegisterListener(id, Invoke);
            else
                bus.RegisterListener(id, InvokeWithPayload);
        }

        public void Unregister()
        {
            bus?.UnregisterListener(id, Invoke);
            bus?.UnregisterListener(id, InvokeWithPayload);
            bus = null;
        }

        private void Invoke()
        {
            if (bus != null)
                ((Action)listener)();
        }

        private void InvokeWithPayload(object? payload)
        {
            if (bus != null)
                withPayload!(payload);
        }
    }
}
