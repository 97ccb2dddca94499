using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>A named event that the client has not acknowledged.</summary>
internal sealed record PendingEvent(string Id, string Name, JToken Payload);
