using Brask.Client.Model;

namespace Brask.Client.SocketPush;

/// <summary>A change that the server reports without being asked. Each kind applies itself.</summary>
public abstract class SocketPushMessagePayload(SocketPushMessageType type)
    : BasePayload<SocketPushMessagePayload, SocketPushMessageType>(type), IPushProcessable
{
    public abstract void ProcessPush();
}
