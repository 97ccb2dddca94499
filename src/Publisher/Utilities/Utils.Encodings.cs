using System.Buffers.Text;
using System.Globalization;
using System.Text;

namespace ZorvSDK.Core;

// Dictionaries and lists cross the bridge as one text: a line for each entry, values in Base64.
public static partial class Utils
{
    public static string EncodingBase64String(string inputText) => Base64Encode(inputText);

    public static string Base64Encode(string plainText) => Convert.ToBase64String(Encoding.UTF8.GetBytes(plainText));

    public static string Base64Decode(string base64EncodedData) => Encoding.UTF8.GetString(Convert.FromBase64String(base64EncodedData));

    public static string Base64ForUrlEncode(string plainText) => Base64ForUrlEncode(Encoding.UTF8.GetBytes(plainText));

    public static string Base64ForUrlEncode(byte[] data) => Base64Url.EncodeToString(data);

    /// <summary>A null value is sent as an empty text.</summary>
    public static string StringDictionaryToString(IReadOnlyDictionary<string, string?>? dic) =>
        Lines(dic, entry => $"{entry.Key}={Base64Encode(entry.Value ?? "")}");

    public static string LongDictionaryToString(IReadOnlyDictionary<string, long>? dic) =>
        Lines(dic, entry => $"{entry.Key}={Base64Encode(entry.Value.ToString(CultureInfo.InvariantCulture))}");

    public static string StringListToString(IEnumerable<string>? strList) => Lines(strList, Base64Encode);

    public static string StringListToBase64String(IEnumerable<string>? strList) => StringListToString(strList);

    public static string EnumListToString<TEnum>(IEnumerable<TEnum>? enumList) where TEnum : struct, Enum =>
        Lines(enumList, member => Base64Encode(member.WireName()));

    /// <summary>The member's name in lower case, as the device SDK expects it.</summary>
    internal static string WireName(this Enum member) => member.ToString().ToLowerInvariant();

    private static string Lines<T>(IEnumerable<T>? entries, Func<T, string> line) =>
        string.Join('\n', (entries ?? []).Select(line)).Trim();
}
