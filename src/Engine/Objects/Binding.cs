namespace Engine;

/// <summary>A handler that a template bound to a signal. Bindings are cloned with their tree.</summary>
/// <param name="Constant">If set, it is passed instead of the signal's value.</param>
internal sealed record Binding(Component Target, string Handler, object? Constant)
{
    public void Call(object? value) => Target.Class.FindHandler(Handler)?.Call(Target, Constant ?? value);
}
