namespace Brask.SocketIO;

/// <summary>The packets of Engine.IO 4 (up to <see cref="Pong"/>) and of Socket.IO 5 that travel inside them.</summary>
public enum FrameKind
{
    Open,
    Close,
    Ping,
    Pong,
    Connect,
    Disconnect,
    Event,
    Ack,
    ConnectError,
}
