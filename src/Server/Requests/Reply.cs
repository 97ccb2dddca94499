using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>The outcome of a request: an error, or the data to send.</summary>
internal sealed record Reply(ResponseError? Error, JToken? Data = null);
