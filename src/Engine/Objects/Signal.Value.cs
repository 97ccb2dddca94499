namespace Engine;

/// <summary>An event with a value, which templates can bind to. Listeners may be added and removed while it is raised.</summary>
public sealed class Signal<T> : SignalBase
{
    public void Add(Action<T> listener) => Listeners.Add(listener);

    public void Remove(Action<T> listener) => Listeners.Remove(listener);

    public void Raise(T value)
    {
        if (Bindings.Count > 0)
            RaiseBindings(value);
        foreach (var listener in Listeners)
        {
            if (!IsStillListening(listener))
                continue;
            try
            {
                ((Action<T>)listener)(value);
            }
            catch (Exception error)
            {
                Report(listener, error);
            }
        }
    }
}
