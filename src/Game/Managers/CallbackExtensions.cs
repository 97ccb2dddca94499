using Brask.Client;

namespace Brask.Sarvik.Managers;

internal static class CallbackExtensions
{
    /// <summary>Calls back with either the error or the result, never both.</summary>
    public static void Complete<T>(this Action<ResponseError?, T?>? callback, ResponseError? error, T? result) where T : class =>
        callback?.Invoke(error, error == null ? result : null);
}
