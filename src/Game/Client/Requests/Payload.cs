namespace Brask.Client;

/// <summary>A request as it travels over the socket, which has no headers of its own.</summary>
internal sealed record Payload(Dictionary<string, string> headers, object? body);
