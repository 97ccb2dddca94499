namespace Engine;

/// <summary>What all signals share: listeners in their order, and the bindings that templates made.</summary>
public abstract class SignalBase : ISignal
{
    private protected readonly SnapshotList<Delegate> Listeners = new();
    private protected readonly SnapshotList<Binding> Bindings = new();

    /// <summary>True if anybody would hear it.</summary>
    public bool HasListeners => Listeners.Count + Bindings.Count > 0;

    void ISignal.Bind(Component target, string handler, object? constant) =>
        Bindings.Add(new Binding(target, handler, constant));

    /// <summary>Hands the bindings of templates to the signal of a copy. Other listeners stay behind.</summary>
    internal void CopyTo(SignalBase copy, Copier copier)
    {
        foreach (var binding in Bindings)
            copy.Bindings.Add(binding with { Target = copier.Find(binding.Target) });
    }

    /// <summary>For signals within a record.</summary>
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

    /// <summary>False, and forgotten, if the listener was taken off meanwhile or its component is gone.</summary>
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
