namespace Brask.Client;

/// <summary>Callbacks that see every request before each attempt and every final outcome, in the order they were added.</summary>
public sealed class ClientMiddleware
{
    private Action<RequestBuilder>? beforeRequest;
    private Action<ResponseError?, BaseResponseWrapper?>? afterResponse;

    public ClientMiddleware BeforeRequest(Action<RequestBuilder> callback)
    {
        beforeRequest += callback;
        return this;
    }

    public ClientMiddleware AfterResponse(Action<ResponseError?, BaseResponseWrapper?> callback)
    {
        afterResponse += callback;
        return this;
    }

    public void ExecuteBeforeRequest(RequestBuilder request) => beforeRequest?.Invoke(request);

    public void ExecuteAfterResponse(ResponseError? error, BaseResponseWrapper? response) => afterResponse?.Invoke(error, response);
}
