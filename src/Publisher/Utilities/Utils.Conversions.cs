/*
 * Turns dictionaries, JSON and loosely typed values into the forms that other SDK code passes on.
 * JSON text is parsed first and then handled by the token overload, and a list of types is reduced
 * to full names for the string overload. A missing input is accepted: it gives null, an empty
 * dictionary or a passed check.
 */
using System.Collections;
using System.Globalization;
using Newtonsoft.Json.Linq;
using ZorvSDK.Base;

namespace ZorvSDK.Core;

public static partial class Utils
{
    /// <summary>
    /// The value sits under one member, Values, so the root is a JSON object even for a list or a
    /// plain number.
    /// </summary>
    public static string ToJsonForNative(object? sourceObject) => SdkJson.Write(new { Values = sourceObject });

    /// <summary>Booleans become "1" and "0"; null stays null.</summary>
    public static Dictionary<string, string?>? ConvertToStringStringDictionary(IReadOnlyDictionary<string, object?>? dic) =>
        dic?.ToDictionary(entry => entry.Key, entry => entry.Value switch
        {
            null => null,
            bool flag => flag ? "1" : "0",
            var value => Convert.ToString(value, CultureInfo.InvariantCulture),
        });

    public static Dictionary<string, string?> JsonToStringDictionary(string? jsonString) =>
        jsonString is null ? [] : JsonToStringDictionary(SdkJson.Parse(jsonString));

    public static Dictionary<string, string?> JsonToStringDictionary(JToken jsonData) =>
        jsonData.AsObject().Properties().ToDictionary(member => member.Name, member => member.Value.OrNull()?.AsText());

    /// <summary>
    /// The casts unbox without converting: a boxed long read as int throws, and so does a null read
    /// as a plain value type.
    /// </summary>
    public static Dictionary<TKey, TValue?> ToDictionary<TKey, TValue>(object objAttached) where TKey : notnull
    {
        var source = (IDictionary)objAttached;
        return source.Keys.Cast<TKey>().ToDictionary(key => key, key => (TValue?)source[key]);
    }

    /// <summary>
    /// Types must match exactly, since only full names are compared: a value of a derived class
    /// fails when just its base class is listed.
    /// </summary>
    public static bool VerifyValueTypeFromDictionary(IReadOnlyDictionary<string, object?>? dic, IEnumerable<Type> allowedTypes) =>
        VerifyValueTypeFromDictionary(dic, allowedTypes.Select(type => type.FullName));

    /// <summary>A null value has no type, so it is never allowed.</summary>
    public static bool VerifyValueTypeFromDictionary(IReadOnlyDictionary<string, object?>? dic, IEnumerable<string?> allowedTypes) =>
        dic is null || dic.Values.All(value => value != null && allowedTypes.Contains(value.GetType().FullName));

    internal static string? NullIfEmpty(this string? text) => text is "" ? null : text;

    /// <summary>The template that a campaign's values fit. It may be one that <see cref="CampaignTemplateType"/> doesn't name.</summary>
    internal static CampaignTemplateType GetCampaignTemplateType(CampaignViewType viewType, uint templateNo) =>
        (CampaignTemplateType)unchecked(((uint)viewType * 1000) + templateNo);
}
