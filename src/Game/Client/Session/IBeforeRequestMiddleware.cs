namespace Brask.Client;

public interface IBeforeRequestMiddleware
{
    /// <summary>Runs before every attempt, on the sending thread.</summary>
    void BeforeRequestMiddleWare(RequestBuilder request);
}
