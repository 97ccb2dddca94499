namespace Engine;

/// <summary>The base class of signals: ordered listeners and template bindings.</summary>
public abstract class SignalBase : ISignal
{
    private protected readonly SnapshotList<Delegate> Listeners = new();
    private protected readonly SnapshotList<Binding> Bindings = new();

    void ISignal.Bind(Component target, string handler, object? constant) =>
        Bindings.Add(new Binding(target, handler, constant));

    /// <summary>Copies the template bindings to a clone's signal. Other listeners are not copied.</summary>
    internal void CopyTo(SignalBase copy, Copier copier)
    {
        foreach (var binding in Bindings)
            copy.Bindings.Add(binding with { Target = copier.Find(binding.Target) });
    }

    /// <summary>Clones a signal that is stored in a record.</summary>
    internal SignalBase Copy(Copier copier)
    {
        var copy = (SignalBase)Activator.CreateInstance(GetType())!;
        CopyTo(copy, copier);
        return copy;
    }

    private protected void RaiseBindings(object? value)
    {
        foreach (var binding in Bindings)
        {
            if (binding.Target.Destroyed)
                Bindings.Remove(binding);
            else
                binding.Call(value);
        }
    }

    /// <summary>
    /// Returns false if the listener was removed meanwhile, or if its component was destroyed, which also removes it.
    /// </summary>
    private protected bool IsStillListening(Delegate listener)
    {
        if (listener.Target is not EngineObject { Destroyed: true })
            return Listeners.IndexOf(listener) >= 0;
        Listeners.Remove(listener);
        return false;
    }

    private protected static void Report(Delegate listener, Exception error) =>
        Log.Error($"{listener.Target ?? listener.Method.DeclaringType}: {listener.Method.Name} failed", error);
}
