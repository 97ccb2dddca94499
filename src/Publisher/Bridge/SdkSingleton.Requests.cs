using ZorvSDK.Base;

namespace ZorvSDK.Core;

// The call shapes from which the facades build their operations.
public abstract partial class SdkSingleton<T>
{
    /// <summary>Starts a request whose answer is a <typeparamref name="TReply"/>. Add its parameters, then send it.</summary>
    protected ApiManager Request<TReply>(ErrorDomain domain, ZorvCallback? callback) where TReply : IHttpMessageBody, new() =>
        new(callback, typeof(TReply), domain, this);

    /// <summary>Starts a request that has no callback. Its failures only reach the debug log.</summary>
    protected ApiManager Request(ErrorDomain domain) => Request<ReplyCommon>(domain, null);

    /// <summary>Calls an asynchronous method with object name, callback name and callback id.</summary>
    protected void Send(ApiManager request, string method, bool needsSdkInitialized = true) =>
        SendValues(request, method, [], needsSdkInitialized);

    /// <summary>As <see cref="Send"/>, followed by the request's parameters as JSON text.</summary>
    protected void SendParams(ApiManager request, string method, bool needsSdkInitialized = true) =>
        Execute(request, () => CallAsynchronous(request, method, request.ToAndroid()), needsSdkInitialized);

    /// <summary>As <see cref="Send"/>, followed by plain values. The request's parameters are only checked.</summary>
    protected void SendValues(ApiManager request, string method, object?[] values, bool needsSdkInitialized = true) =>
        Execute(request, () => CallAsynchronous(request, method, values), needsSdkInitialized);

    /// <summary>Answers inside the call, for operations that this platform lacks.</summary>
    protected static void AnswerAtOnce(ApiManager request, Reply reply) => Execute(request, () => request.ExecuteCallback(reply));

    /// <summary>Runs the body once the request has passed its checks.</summary>
    /// <returns>False if a check or the body failed.</returns>
    protected static bool Execute(ApiManager request, Action body, bool needsSdkInitialized = true)
    {
        request.Procedure = (_, _) => body();
        return request.CallProcedure(needsSdkInitialized);
    }

    /// <returns>The body's result, or false if the request failed.</returns>
    protected static bool QueryBool(ApiManager request, Func<bool> body, bool needsSdkInitialized = true)
    {
        request.ReturnBoolProcedure = (_, _) => body();
        return request.CallProcedure(needsSdkInitialized);
    }

    /// <returns>The body's result, or the type's default if the request failed.</returns>
    protected static TResult? Query<TResult>(ApiManager request, Func<TResult?> body, bool needsSdkInitialized = true)
    {
        request.ReturnObjectProcedure = (_, _) => body();
        request.CallProcedure<TResult>(needsSdkInitialized, out var result);
        return result is null ? default : result.Value;
    }

    protected void CallAsynchronous(ApiManager request, string method, params object?[] values) =>
        CallJavaMethod(method, [SceneObjectName, CallbackName, request.GetCallbackId(), .. values]);
}
