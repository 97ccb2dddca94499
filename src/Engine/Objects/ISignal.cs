namespace Engine;

/// <summary>How templates bind handlers to any kind of signal.</summary>
internal interface ISignal
{
    /// <summary>The handler gets the constant if there is one, else the signal's value.</summary>
    void Bind(Component target, string handler, object? constant);
}
