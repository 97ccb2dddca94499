/*
 * Turns the top-level members of a JSON object into escaped query parameters, keeping their order;
 * any other JSON leaves the address as it was.
 */
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Client;

/// <summary>Writes the body of a GET into its address.</summary>
internal static class QueryString
{
    /// <param name="bodyJson">Members that are null are left out.</param>
    public static string Append(string url, string bodyJson)
    {
        // Otherwise Json.NET would parse date-like strings into dates, and their text could change
        // on the way into the address.
        using var reader = new JsonTextReader(new StringReader(bodyJson)) { DateParseHandling = DateParseHandling.None };
        if (JToken.Load(reader) is not JObject body)
            return url;

        var text = new StringBuilder(url);
        char separator = url.Contains('?') ? '&' : '?';
        foreach (var member in body.Properties().Where(member => member.Value.Type != JTokenType.Null))
        {
            text.Append(separator).Append(Uri.EscapeDataString(member.Name)).Append('=').Append(Uri.EscapeDataString(ToText(member.Value)));
            separator = '&';
        }
        return text.ToString();
    }

    /// <summary>
    /// Strings lose their JSON quotes and true becomes "True"; an array stays compact JSON, so
    /// [1,2] is sent as %5B1%2C2%5D.
    /// </summary>
    private static string ToText(JToken value) =>
        value.Type is JTokenType.String or JTokenType.Boolean ? value.ToString() : value.ToString(Formatting.None);
}
