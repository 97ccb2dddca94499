using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam;

namespace Brask.Sarvik.Managers;

/// <summary>The common course of a manager's request: store the answer or log the failure, then call back exactly once.</summary>
internal static class ManagerRequests
{
    /// <param name="store">Runs only for a successful answer with a result. One without a result counts as a failure.</param>
    public static void Run<T>(Func<Task<T?>> request, string? failureLog, Action<T>? store, Action<ResponseError?, T?>? callback) where T : class =>
        ClientUtils.RunAsync<T?>(request, Completion(failureLog, store, callback));

    /// <summary>For an answer that replaces a record which the manager holds. None undoes a newer one.</summary>
    /// <param name="again">Asks for the record when others have overtaken the answer; by default with the same request.</param>
    public static void Replace<T>(
        AnswerOrder order,
        Func<Task<T?>> request,
        string? failureLog,
        Action<T> store,
        Action<ResponseError?, T?>? callback,
        Func<Task<T?>>? again = null) where T : class => Change(order, () => order.GetLatest(request, again), failureLog, store, callback);

    /// <summary>For an answer that brings only what is new in such a record.</summary>
    public static void Change<T>(
        AnswerOrder order, Func<Task<T?>> request, string? failureLog, Action<T> store, Action<ResponseError?, T?>? callback) where T : class => Run(
            request,
            failureLog,
            answer =>
            {
                order.Changed();
                store(answer);
            },
            callback);

    /// <summary>Saves what the player has changed in such a record. Of several saves, the last one counts, whichever the server gets last.</summary>
    public static void Save<T>(AnswerOrder order, Func<Task<T?>> save, Action<ResponseError?, T?>? callback) where T : class
    {
        order.Changed();
        ClientUtils.RunAsync<T?>(() => order.GetLatest(save), callback);
    }

    /// <summary>What <see cref="Run"/> does with an answer, for a service operation that takes a callback.</summary>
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
