namespace Engine;

/// <summary>The untyped interface through which templates bind handlers to signals.</summary>
internal interface ISignal
{
    /// <summary>The handler gets the constant if there is one, else the signal's value.</summary>
    void Bind(Component target, string handler, object? constant);
}
