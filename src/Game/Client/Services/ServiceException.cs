namespace Brask.Client.Service;

/// <summary>How a service's task ends when its request has failed.</summary>
public sealed class ServiceException(ResponseError error) : Exception(error.ToString())
{
    public ResponseError Error { get; } = error;
}
