using Brask.Client;

namespace Brask.Sarvik.UI;

// Server calls behind a loading view.
public abstract partial class UIComponentBase
{
    /// <summary>
    /// Starts a manager's operation and blocks input behind a loading view until it answers. An answer that arrives
    /// after this component was destroyed, or after its window began to close, is dropped.
    /// </summary>
    /// <param name="call">Starts the operation and hands it the callback.</param>
    /// <param name="onError">Only for what the screen must undo: the connection has already shown the error.</param>
    protected internal void CallServer<T>(
        Action<Action<ResponseError?, T?>> call,
        Action<T>? onSuccess = null,
        Action<ResponseError>? onError = null,
        LoadingViewType view = LoadingViewType.SERVER)
    {
        var loading = WindowsManager.HoldLoading(view);
        bool answered = false;
        try
        {
            call(OnAnswer);
        }
        catch
        {
            loading.Dispose();
            throw;
        }

        void OnAnswer(ResponseError? error, T? result)
        {
            if (answered)
                return;
            answered = true;
            loading.Dispose();
            if (Destroyed || GetInParents<WindowController>() is { IsClosing: true })
                return;
            if (error == null)
                onSuccess?.Invoke(result!);
            else
                onError?.Invoke(error);
        }
    }

    /// <summary>The same for an operation whose callback takes only the error.</summary>
    protected internal void CallServer(
        Action<Action<ResponseError?>> call,
        Action? onSuccess = null,
        Action<ResponseError>? onError = null,
        LoadingViewType view = LoadingViewType.SERVER) =>
        CallServer<object>(done => call(error => done(error, null)), _ => onSuccess?.Invoke(), onError, view);
}
