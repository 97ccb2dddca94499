namespace Brask.Client;

/// <param name="ReconnectionAttempts">How often a lost or failed connection is tried again before the channel gives up.</param>
/// <param name="TimeoutMs">How long one attempt may take until the server has confirmed the namespace.</param>
public sealed record SocketOptions(int ReconnectionAttempts, int TimeoutMs);
