using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>An event that the client has not acknowledged, or a push that it has missed.</summary>
internal sealed record PendingEvent(string Id, string Name, JToken Payload);
