/*
 * Builds message bodies as plain strings for the login and for locally made errors. The request
 * methods pass name and text pairs to Element, which escapes the texts and keeps the pairs in the
 * given order. Secrets first go through Encrypt, which yields Base64. The result becomes the body
 * given to StsMessage.Build, where its UTF-8 length is written into the headers.
 */
using System.Globalization;
using System.Security;
using System.Text;
using System.Xml;
using ZorvSDK.Core;

namespace ZorvSDK.Sts;

/// <summary>Writes the XML bodies of the client's own messages.</summary>
public static class StsMessageBodyFactory
{
    private const string EmptyRequest = "<Request></Request>\r\n";

    public static string ForStsConnect(
        int connType, int processId, int productType, int appIndex, string address, int programId, int build) => Element(
        "Connect",
        ("ConnType", Number(connType)),
        ("Process", Number(processId)),
        ("ProductType", Number(productType)),
        ("AppIndex", Number(appIndex)),
        ("Address", address),
        ("Program", Number(programId)),
        ("Build", Number(build)));

    public static string ForAuthLoginTokenStart(byte[] clientRandom) =>
        Element("Request", ("ClientRand", Convert.ToBase64String(clientRandom)));

    /// <param name="authProviderCode">Not sent: the service reads the provider from the token.</param>
    public static string ForAuthTokenKeyData(byte[] premasterSecret, byte[] serverPublicKey, string authProviderCode, string authnToken) => Element(
        "Request",
        ("PremasterSecret", Encrypt(premasterSecret, serverPublicKey)),
        ("AuthnToken", Encrypt(Encoding.UTF8.GetBytes(authnToken), serverPublicKey)),
        ("AppId", SdkData.Instance.AppId ?? ""));

    public static string ForAuthLoginFinish() => EmptyRequest;

    /// <summary>
    /// Readable has to run before the escaping, because Escape leaves a control character such as
    /// U+0001 in place and the body could then not be parsed as XML.
    /// </summary>
    public static string ForError(int code, string message) =>
        $"<Error code=\"{Number(code)}\" text=\"{SecurityElement.Escape(Readable(message))}\" />";

    // A failure may quote characters that XML can't hold.
    private static string Readable(string text) => string.Concat(
        text.EnumerateRunes().Select(rune => rune.IsBmp && !XmlConvert.IsXmlChar((char)rune.Value) ? Rune.ReplacementChar : rune));

    /// <summary>
    /// Only the texts are escaped, so the names must already be valid XML names. The closing line
    /// end is part of the body and counts in its "l:" header.
    /// </summary>
    private static string Element(string name, params ReadOnlySpan<(string Name, string Text)> children)
    {
        var element = new StringBuilder($"<{name}>\n");
        foreach (var (child, text) in children)
            element.Append($"<{child}>{SecurityElement.Escape(text)}</{child}>\n");
        return element.Append($"</{name}>\r\n").ToString();
    }

    private static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// The whole secret is treated as one number that must be below the key's modulus, so a token
    /// that is too long throws CryptographicException instead of being split.
    /// </summary>
    private static string Encrypt(byte[] secret, byte[] serverPublicKey) =>
        Convert.ToBase64String(Utils.EncryptDataByRSA(secret, serverPublicKey));
}
