using System.Collections;
using Engine;

namespace Brask.Pellam;

/// <summary>A step function that ends once its task has, however that ends.</summary>
public readonly struct StepFunctionWithTask<T>(Task<T> task) : IEnumerator<Wait>
{
    public Task<T> WrappedTask => task;

    /// <summary>Throws the task's exception if it failed.</summary>
    public T Result => task.GetAwaiter().GetResult();

    public Wait Current => Wait.Frame;

    object IEnumerator.Current => Current;

    public bool MoveNext() => !task.IsCompleted;

    public void Reset() => throw new NotSupportedException();

    public void Dispose()
    {
    }
}
