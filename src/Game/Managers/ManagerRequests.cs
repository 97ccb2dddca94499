using Brask.Client;
using Brask.Pellam;

namespace Brask.Sarvik.Managers;

/// <summary>The common course of a manager's request: store the answer or log the failure, then call back exactly once.</summary>
internal static class ManagerRequests
{
    /// <param name="store">Runs only for a successful answer with a result. One without a result counts as a failure.</param>
    public static void Run<T>(Func<Task<T?>> request, string? failureLog, Action<T>? store, Action<ResponseError?, T?>? callback) where T : class =>
        ClientUtils.RunAsync<T?>(request, Completion(failureLog, store, callback));

    /// <summary>The same for a service operation that takes a callback.</summary>
    public static Action<ResponseError?, T?> Completion<T>(string? failureLog, Action<T>? store, Action<ResponseError?, T?>? callback)
        where T : class => (error, result) =>
    {
        if (error == null && result != null)
        {
            ClientUtils.Guard(() => store?.Invoke(result));
            callback?.Invoke(null, result);
            return;
        }
        // A restart of the connection ends what was under way.
        if (failureLog != null && ClientManager.Instance is not { IsRestarting: true })
            LogManager.LogError(failureLog);
        callback?.Invoke(error ?? ClientUtils.ProcessingError(), null);
    };
}
