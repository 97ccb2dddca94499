namespace Brask.Client;

/// <summary>The answer to a request on the chat socket.</summary>
public sealed class BaseResponse<T>
{
    public ResponseError? Err { get; set; }
    public T? Result { get; set; }
}
