namespace Brask.Client;

/// <summary>An envelope with the record that was asked for.</summary>
public class ResponseWrapper<T> : BaseResponseWrapper
{
    public T? result { get; set; }
}
