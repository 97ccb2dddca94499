using Brask.Client.Model;

namespace Brask.Client.Service;

/// <summary>
/// The base of the classes that turn one server request into one method. Each helper has a callback form and a task
/// form, which fails with a <see cref="ServiceException"/>. A silent request runs in the background and shows no popup.
/// </summary>
/// <param name="client">Without one, every call goes through the connection manager's current client.</param>
public class BaseService(Client? client = null)
{
    /// <summary>For <see cref="PostOnce{T}(string, string?, object?, double)"/>: a player who tries again doesn't wait that long.</summary>
    protected const double RetrySeconds = 60;

    /// <summary>The last request of <see cref="PostOnce{T}(string, string?, object?, double)"/> whose answer was lost.</summary>
    private (string Key, string RequestId, double Time) unanswered;

    public Client Client => client ?? ClientManager.CurrentClient;

    protected bool DefaultSilent { get; init; }

    protected void DefaultPostHelper(string path, object? body, Action<ResponseError?>? callback, bool? silent = null) =>
        Request(path, body, silent).Post<BaseResponseWrapper>((error, _) => callback?.Invoke(error));

    protected Task DefaultPostHelper(string path, object? body, bool? silent = null) =>
        AsTask<object>(done => DefaultPostHelper(path, body, error => done(error, null), silent));

    protected void DefaultPostHelper<T>(string path, object? body, Action<ResponseError?, T?>? callback, bool? silent = null) =>
        Request(path, body, silent).Post(Unwrap(callback));

    protected Task<T?> DefaultPostHelper<T>(string path, object? body, bool? silent = null) =>
        AsTask<T>(done => DefaultPostHelper(path, body, done, silent));

    /// <summary>
    /// For what costs something. When its answer gets lost and the player asks for the same again, it goes under its old id: the
    /// server doesn't carry it out once more, but answers what it has done.
    /// </summary>
    /// <param name="subject">Tells apart what is asked for on one path.</param>
    /// <param name="repeatSeconds">Who asks for the same later than that wants it once more.</param>
    protected Task<T?> PostOnce<T>(string path, string? subject, object? body, double repeatSeconds = double.MaxValue) =>
        AsTask<T>(done => PostOnce(path, subject, body, done, repeatSeconds));

    /// <inheritdoc cref="PostOnce{T}(string, string?, object?, double)"/>
    protected void PostOnce<T>(string path, string? subject, object? body, Action<ResponseError?, T?>? callback, double repeatSeconds = double.MaxValue)
    {
        string key = path + subject;
        bool isRepeated = unanswered.Key == key && RecordContext.Current.Now - unanswered.Time < repeatSeconds;
        string requestId = isRepeated ? unanswered.RequestId : RequestIds.Next();
        unanswered = default;
        Client.At(path, requestId).Body(body).Post(Unwrap<T>((error, result) =>
        {
            if (error is { IsConnectionLost: true })
                unanswered = (key, requestId, RecordContext.Current.Now);
            callback?.Invoke(error, result);
        }));
    }

    protected void DefaultGetHelper(string path, Action<ResponseError?>? callback, bool? silent = null) =>
        DefaultGetHelper(path, null, callback, silent);

    protected void DefaultGetHelper(string path, object? body, Action<ResponseError?>? callback, bool? silent = null) =>
        Request(path, body, silent).Get<BaseResponseWrapper>((error, _) => callback?.Invoke(error));

    // A delegate is an object too: without the priority, the task form below could take the callback for a body.
    [System.Runtime.CompilerServices.OverloadResolutionPriority(1)]
    protected void DefaultGetHelper<T>(string path, Action<ResponseError?, T?>? callback, bool? silent = null) =>
        DefaultGetHelper(path, body: null, callback, silent);

    protected void DefaultGetHelper<T>(string path, object? body, Action<ResponseError?, T?>? callback, bool? silent = null) =>
        Request(path, body, silent).Get(Unwrap(callback));

    /// <summary>Without a body, write <c>body: null</c>.</summary>
    protected Task<T?> DefaultGetHelper<T>(string path, object? body, bool? silent = null) =>
        AsTask<T>(done => DefaultGetHelper(path, body, done, silent));

    /// <summary>Hands the envelope's result to a callback; for requests that a service builds itself.</summary>
    protected static Action<ResponseError?, ResponseWrapper<T>?> Unwrap<T>(Action<ResponseError?, T?>? callback) =>
        (error, response) => callback?.Invoke(error, response == null ? default : response.result);

    private RequestBuilder Request(string path, object? body, bool? silent)
    {
        var request = Client.At(path).Body(body);
        return silent ?? DefaultSilent ? request.Background() : request;
    }

    /// <summary>For operations that exist only in the callback form.</summary>
    public static Task<T?> AsTask<T>(Action<Action<ResponseError?, T?>> call)
    {
        var completion = new TaskCompletionSource<T?>();
        call((error, result) => _ = error == null ? completion.TrySetResult(result) : completion.TrySetException(new ServiceException(error)));
        return completion.Task;
    }
}
