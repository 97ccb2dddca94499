using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZorvSDK.Core;

/// <summary>Why an SDK operation failed.</summary>
public sealed partial class Error
{
    private static readonly HashSet<string> StandardMembers =
        ["error", "text", "line", "module", "product", "server", "domain", "code", "message", "extras"];

    /// <summary>The <see cref="ErrorDomain"/> of the operation.</summary>
    public int Domain { get; set; }

    /// <summary>An <see cref="ErrorCode"/>, or a code of the platform's server.</summary>
    public int Code { get; set; }

    public string? Message { get; set; }

    /// <summary>Further data, as JSON text.</summary>
    public string? Extras { get; set; }

    public static Error Build(ErrorDomain domain, ErrorCode code, string? message) => Build(domain, (int)code, message);

    public static Error Build(ErrorDomain domain, int code, string? message) =>
        new() { Domain = (int)domain, Code = code, Message = message };

    public static Error FromJson(string json) => FromJson(SdkJson.Parse(json));

    /// <summary>Reads the device SDK's form ("code", "message") and the REST servers' form ("error", "text").</summary>
    public static Error FromJson(JToken json)
    {
        var error = json.AsObject();
        return new Error
        {
            Domain = error["domain"]?.AsInt() ?? 0,
            Code = (error["code"] ?? error["error"])?.AsInt() ?? 0,
            Message = (error["message"] ?? error["text"]).OrNull()?.AsText(),
            Extras = error["extras"].OrNull()?.ToString(Formatting.None),
        };
    }

    /// <returns>The members that are not part of every error, as a JSON object; null if there are none.</returns>
    public static string? GetExtrasFromQvJson(JToken json)
    {
        var extras = new JObject(json.AsObject().Properties().Where(member => !StandardMembers.Contains(member.Name)));
        return extras.HasValues ? extras.ToString(Formatting.None) : null;
    }

    /// <summary>Safe to log: secrets are masked.</summary>
    public override string ToString() => LogSecrets.Mask($"[Error: Domain={Domain}, Code={Code}, Message={Message}, Extras={Extras}]");
}
