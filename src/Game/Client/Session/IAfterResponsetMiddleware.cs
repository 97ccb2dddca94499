namespace Brask.Client;

public interface IAfterResponsetMiddleware
{
    /// <summary>Runs on the main thread for every successful answer that is not a repeat.</summary>
    void AfterResponsetMiddleware(BaseResponseWrapper response);
}
