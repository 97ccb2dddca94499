using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Makes operations awaitable. The continuation runs inside the call that reports the end.</summary>
public readonly struct OperationAwaiter(Operation operation) : ICriticalNotifyCompletion
{
    public bool IsCompleted => operation.Notified;

    public void OnCompleted(Action continuation) => operation.Then(_ => continuation());

    public void UnsafeOnCompleted(Action continuation) => OnCompleted(continuation);

    public Ending GetResult()
    {
        operation.ThrowIfFailed();
        return operation.Ending;
    }
}
