using Brask.Client.Service;
using Brask.Pellam;

namespace Brask.Client;

/// <summary>Runs a service's task for a caller that wants a callback. The callback comes exactly once, whatever fails.</summary>
public static class ClientUtils
{
    public static void RunAsync(Func<Task> work, Action<ResponseError?>? callback = null) => RunAsync(
        async () =>
        {
            await work();
            return true;
        },
        callback == null ? null : (error, _) => callback(error));

    /// <param name="callback">Runs where the work resumes: on the main thread for work that was started there.</param>
    public static void RunAsync<T>(Func<Task<T>> work, Action<ResponseError?, T?>? callback) => _ = RunAndCallBack(work, callback);

    // Not "async void": a test runner would wait for ever for a request that is still open when its test ends.
    private static async Task RunAndCallBack<T>(Func<Task<T>> work, Action<ResponseError?, T?>? callback)
    {
        T? result = default;
        ResponseError? error = null;
        try
        {
            result = await work();
        }
        catch (Exception failure)
        {
            error = (failure as ServiceException)?.Error ?? ProcessingError();
            if (callback == null || failure is not ServiceException)
                LogManager.LogError(failure);
        }
        Guard(() => callback?.Invoke(error, result));
    }

    /// <summary>The error for a request that failed in the client's own code.</summary>
    public static ResponseError ProcessingError() => new("ID_ERROR_PROCESSING_REQUEST");

    /// <summary>Logs an exception of one callback or step, so that the following ones still run.</summary>
    internal static void Guard(Action action)
    {
        try
        {
            action();
        }
        catch (Exception failure)
        {
            LogManager.LogError(failure);
        }
    }
}
