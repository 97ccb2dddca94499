using Newtonsoft.Json;

namespace Brask.Server;

/// <summary>
/// What a request answers, as it is stored for a resend. The envelope's records are only named here and read afresh
/// each time, so that a late answer never puts an old state over a newer one.
/// </summary>
internal sealed class Answer
{
    public string ResponseId { get; set; } = Guid.NewGuid().ToString();
    public string? ResultJson { get; set; }
    public EnvelopeParts Parts { get; set; }

    /// <summary>Item quantities that the client adds to its inventory itself, from the drops in the result.</summary>
    public Dictionary<string, int> ItemsAddedByClient { get; set; } = [];

    [JsonIgnore] public string? SessionToken { get; set; }
}
