using Engine;

namespace Brask.Pellam;

/// <summary>Converts between step functions and tasks.</summary>
public static class StepFunctionTaskHelper
{
    /// <summary>
    /// The task completes or fails with the step function. It is cancelled if the step function is stopped, or its host is
    /// destroyed or inactive.
    /// </summary>
    public static async Task StartStepFunctionAsync(this Component host, IEnumerator<Wait> stepFunction)
    {
        var handle = host.Run(stepFunction);
        await handle.Task;
        if (handle.Ending != Ending.Finished)
            throw new TaskCanceledException($"{host} was not active and did not start the step function");
    }

    public static Task StartStepFunctionAsync(this Component host, Wait wait)
    {
        return host.StartStepFunctionAsync(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return wait;
        }
    }

    public static StepFunctionWithTask<T> AsStepFunction<T>(this Task<T> task) => new(task);

    /// <summary>The result is always empty.</summary>
    public static StepFunctionWithTask<object?> AsStepFunction(this Task task)
    {
        return new StepFunctionWithTask<object?>(WithResult());

        async Task<object?> WithResult()
        {
            await task.ConfigureAwait(false);
            return null;
        }
    }
}
