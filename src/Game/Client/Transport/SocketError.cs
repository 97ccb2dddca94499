namespace Brask.Client;

public sealed record SocketError(SocketError.Codes Code, string Message)
{
    public enum Codes
    {
        /// <summary>An attempt to connect failed.</summary>
        Internal,

        /// <summary>The server refused the namespace.</summary>
        Refused,
    }
}
