namespace Engine;

/// <summary>A handler that a template bound to a signal. It survives copying: target and all.</summary>
/// <param name="Constant">What the handler gets in place of the signal's value.</param>
internal sealed record Binding(Component Target, string Handler, object? Constant = null, bool HasConstant = false)
{
    public Binding CopyWith(Copier copier) => this with { Target = copier.Find(Target) };

    public void Call(object? value) =>
        Target.Class.FindHandler(Handler)?.Call(Target, HasConstant ? Constant : value);
}
