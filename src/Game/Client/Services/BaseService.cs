namespace Brask.Client.Service;

/// <summary>
/// The base of the classes that turn one server request into one method. Each helper has a callback form and a task
/// form, which fails with a <see cref="ServiceException"/>. A silent request runs in the background and shows no popup.
/// What costs or gives something is posted with "once: true" (<see cref="RequestBuilder.MeantOnce"/>).
/// </summary>
/// <param name="client">Without one, every call goes through the connection manager's current client.</param>
public class BaseService(Client? client = null)
{
    public Client Client => client ?? ClientManager.CurrentClient;

    protected bool DefaultSilent { get; init; }

    protected void DefaultPostHelper(string path, object? body, Action<ResponseError?>? callback, bool? silent = null, bool once = false) =>
        Request(path, body, silent, once).Post<BaseResponseWrapper>((error, _) => callback?.Invoke(error));

    protected Task DefaultPostHelper(string path, object? body, bool? silent = null, bool once = false) =>
        AsTask<object>(done => DefaultPostHelper(path, body, error => done(error, null), silent, once));

    protected void DefaultPostHelper<T>(string path, object? body, Action<ResponseError?, T?>? callback, bool? silent = null, bool once = false) =>
        Request(path, body, silent, once).Post(Unwrap(callback));

    protected Task<T?> DefaultPostHelper<T>(string path, object? body, bool? silent = null, bool once = false) =>
        AsTask<T>(done => DefaultPostHelper(path, body, done, silent, once));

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

    private RequestBuilder Request(string path, object? body, bool? silent, bool once = false)
    {
        var request = Client.At(path).Body(body);
        if (once)
            request.MeantOnce();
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
