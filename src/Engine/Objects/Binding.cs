namespace Engine;

/// <summary>A handler that a template bound to a signal. It travels with copies.</summary>
/// <param name="Constant">What the handler gets in place of the signal's value.</param>
internal sealed record Binding(Component Target, string Handler, object? Constant)
{
    public void Call(object? value) => Target.Class.FindHandler(Handler)?.Call(Target, Constant ?? value);
}
