namespace Brask.Client;

public static class UINetworkErrorHandler
{
    /// <summary>Does nothing: the answer middleware has shown the error before any callback sees it.</summary>
    public static void Display(ResponseError? error)
    {
    }
}
