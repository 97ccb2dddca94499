namespace Brask.Client;

/// <summary>The chat's connection and channels.</summary>
public sealed class MessagingManager
{
    public void AuthAndConnectToChatServer(Action<ResponseError?>? callback) => callback?.Invoke(null);

    public void Close()
    {
    }
}
