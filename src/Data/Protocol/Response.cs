using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>The base of answers that are written to the log as indented JSON.</summary>
public class Response
{
    private static readonly JsonSerializerSettings logSettings = new()
    {
        ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
        Formatting = Formatting.Indented,
    };

    public override string ToString() => JsonConvert.SerializeObject(this, logSettings);
}
