using Engine;

namespace Brask.Client;

/// <summary>Follows the clan's messages on the game socket.</summary>
public sealed class ChatManager : Component
{
    private static ChatManager? _instance;

    public static ChatManager? Instance => _instance.Live();

    public void ResetChatConnection()
    {
    }

    public void OnReconnect()
    {
    }

    protected override void OnCreate() => _instance = this;
}
