namespace Engine;

/// <summary>An event that templates can bind to. Listeners may be added and removed while it is raised.</summary>
public sealed class Signal : SignalBase
{
    public void Add(Action listener) => Listeners.Add(listener);

    public void Remove(Action listener) => Listeners.Remove(listener);

    public void Raise()
    {
        RaiseBindings(null);
        foreach (var listener in Listeners)
        {
            if (!IsStillListening(listener))
                continue;
            try
            {
                ((Action)listener)();
            }
            catch (Exception error)
            {
                Report(listener, error);
            }
        }
    }
}
