/*
 * Names the connection's stages; DISCONNECTED is zero, hence a new listener's default.
 */
namespace Brask.Client;

public enum ConnectionState
{
    DISCONNECTED = 0,
    CONNECTING = 1,
    CONNECTED = 2,
}
