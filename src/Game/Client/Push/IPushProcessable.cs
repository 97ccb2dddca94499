namespace Brask.Client.SocketPush;

public interface IPushProcessable
{
    /// <summary>Applies the message to the client's state.</summary>
    void ProcessPush();
}
