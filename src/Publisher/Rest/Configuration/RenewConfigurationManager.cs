/*
 * Fetches configuration and maintenance information as AES-encrypted documents and opens them with
 * a policy key that arrives encrypted with RSA. Both getters give GetDocument a function that
 * sends the request and one that reads the opened document. GetDocument makes sure through
 * WithPolicyKey that the key is there before it sends. The key stays in the instance for later
 * calls; when it does not open an answer, it is dropped, fetched anew and tried once more on the
 * same answer. PrivateKey must be set before the first policy key arrives.
 */
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using PKCS1ToPKCS8Application;
using ZorvSDK.Base;

namespace ZorvSDK.Core;

/// <summary>Reads the encrypted remote configuration. Its key comes from the server, sealed for this client.</summary>
public sealed class RenewConfigurationManager
{
    /// <summary>
    /// Goes into the key request and into both document requests, so that the key and the documents
    /// are asked for under the same type.
    /// </summary>
    private const int ConfigType = 2;

    /// <summary>
    /// Null until OpenPolicyKey has succeeded. Setting it back to null is what makes GetPolicyKey
    /// ask the server again.
    /// </summary>
    private string? symmetricKey;

    public enum ServiceStatus
    {
        Playable = 1,
        UnderMaintenance,
        UpdateRequired,
        UpdateOptional,
    }

    public enum UpdateStatus
    {
        None = 1,
        Required,
        Optional,
    }

    /// <summary>Opens the policy key: an RSA key as PKCS#8 in Base64. A deployment setting.</summary>
    internal static string PrivateKey { get; set; } = Environment.GetEnvironmentVariable("SARVIK_SDK_CONFIG_KEY") ?? "";

    /// <summary>Gets the policy key, unless it is known.</summary>
    public void GetPolicyKey(ZorvCallback? callback)
    {
        // A known key is answered at once, before this method returns and without a request.
        if (symmetricKey != null)
        {
            callback?.Invoke(Reply.Build(new ReplyCommon()));
            return;
        }
        string path = $"/app-config/app/key?app_id={ConfigurationDocument.UpperAppId}&app_config_type={ConfigType}";
        ZorvHttp.Instance.GET(path, JWTHeader.Create(AccessTokenType.App), uriType: UriType.CONFIGURATION, action: (isSuccess, answer) =>
            callback?.Invoke(isSuccess
                ? DeviceAnswers.Read(() => OpenPolicyKey(answer), ErrorDomain.GET_POLICY_KEY)
                : Reply.Build(BuildErrorFromResponse(ErrorDomain.GET_POLICY_KEY, answer))));
    }

    public void GetConfiguration(string? appVersion, List<string>? customFieldKeys, ZorvCallback? callback)
    {
        string path = $"/app-config/app/policy?app_id={ConfigurationDocument.UpperAppId}&app_config_type={ConfigType}"
            + $"&app_version={ConfigurationDocument.VersionOrCurrent(appVersion)}";
        // The request goes out only after the key is there, and the second function runs only on a
        // document that could be decrypted.
        GetDocument(
            ErrorDomain.GET_CONFIGURATION, callback,
            action => ZorvHttp.Instance.GET(path, JWTHeader.Create(AccessTokenType.App), action, UriType.CONFIGURATION),
            document =>
            {
                ConfigurationDocument.ApplyAddresses(document);
                // The same field has two uses: ApplyAddresses has stored it as server setting
                // data, and here its entries also go into the environment as strings.
                if (document["zorvmobile_custom_data"] is { } customData)
                    SdkData.Instance.Environment.SetEnvironmentWithCustomData(Utils.JsonToStringDictionary(customData));
                return ConfigurationDocument.ToReply(document["custom_data"], customFieldKeys);
            });
    }

    public void GetMaintenanceInfo(string? appVersion, string? languageCode, ZorvCallback? callback)
    {
        var body = new OrderedDictionary<string, object?>
        {
            ["app_id"] = ConfigurationDocument.UpperAppId,
            ["app_version"] = ConfigurationDocument.VersionOrCurrent(appVersion),
            ["platform_type"] = 1,
            ["language_code"] = string.IsNullOrEmpty(languageCode) ? "en_US" : languageCode,
            ["check_value"] = "127.1.1.1",
            ["time_zone"] = "+00:00",
            ["app_config_type"] = ConfigType,
        };
        // The document is passed on whole, without the selection of fields that GetConfiguration
        // makes.
        GetDocument(
            ErrorDomain.GET_MAINTENANCE_INFO, callback,
            action => ZorvHttp.Instance.POST("/app-config/app/policy/maintenance", JWTHeader.Create(AccessTokenType.App), body, action, UriType.CONFIGURATION),
            new HttpReply<ReplyGetMaintenanceInfo>().SucceedDataToReply);
    }

    public JToken DecryptResponse(JToken answer, string key)
    {
        // The ciphertext is Base64 under "value". The key is used as the UTF-8 bytes of its text,
        // so that text must give 16, 24 or 32 bytes, the lengths AES accepts.
        byte[] cipherText = Convert.FromBase64String(answer.AsObject().Require("value").AsText());
        return SdkJson.Parse(Encoding.UTF8.GetString(DecryptAES(cipherText, Encoding.UTF8.GetBytes(key))));
    }

    /// <summary>The server uses the key as initialisation vector too; of a longer one, its first block.</summary>
    public byte[] DecryptAES(byte[] cipherText, byte[] key)
    {
        using var aes = Aes.Create();
        aes.Key = key;
        // BlockSize counts bits, so 128 / 8 = 16 bytes of the key serve as the vector; a 32-byte
        // key gives its first half. A key shorter than 16 bytes has already been refused by the
        // assignment above.
        return aes.DecryptCbc(cipherText, key.AsSpan(0, aes.BlockSize / 8));
    }

    /// <param name="privateKey">In PKCS#8 form.</param>
    public byte[] DecryptRSA(byte[] cipherText, byte[] privateKey)
    {
        // The RSA key lives for this one call and is disposed with it. A null from the decoder
        // becomes a CryptographicException that names the setting to look at.
        using var rsa = RSAKeyUtils.DecodePrivateKeyInfo(privateKey) ?? throw new CryptographicException("SARVIK_SDK_CONFIG_KEY holds no RSA key");
        // The padding has to match the one with which the server seals the key.
        return rsa.Decrypt(cipherText, RSAEncryptionPadding.Pkcs1);
    }

    /// <summary>An answer that names no error, such as a page of a server on the way, becomes the message itself.</summary>
    public Error BuildErrorFromResponse(ErrorDomain domain, string answer) =>
        SdkJson.FindObject(answer) is { } json && json["error"]?.FindInt() is { } code
            ? Error.Build(domain, code, json["text"].FindText() ?? "")
            : Error.Build(domain, ErrorCode.ERR_NETWORK_ERROR, answer);

    private Reply OpenPolicyKey(string answer)
    {
        byte[] sealedKey = Convert.FromBase64String(SdkJson.ParseObject(answer).Require("value").AsText());
        // Zero characters at the end would count towards the AES key length, so they are cut: 32
        // characters and one zero would make 33 bytes, which AES refuses. The field is assigned
        // last, so a failure on the way leaves it unchanged.
        symmetricKey = Encoding.UTF8.GetString(DecryptRSA(sealedKey, Convert.FromBase64String(PrivateKey))).TrimEnd('\0');
        return Reply.Build(new ReplyCommon());
    }

    /// <summary>
    /// Runs the steps in order: get the key, send, decrypt, read. A failed request is reported
    /// under the given domain and keeps the key, since it says nothing about whether the key fits.
    /// </summary>
    private void GetDocument(ErrorDomain domain, ZorvCallback? callback, Action<ZorvHttp.ResponseAction> send, Func<JObject, Reply> read)
    {
        WithPolicyKey(callback, () => send((isSuccess, answer) =>
        {
            if (!isSuccess)
                callback?.Invoke(Reply.Build(BuildErrorFromResponse(domain, answer)));
            else if (FindDocument(answer) is { } document)
                Answer(document);
            else
            {
                // The server may have changed the key since.
                symmetricKey = null;
                // Decrypts the answer already received and does not send the request again. A
                // second failure gives Answer a null, which ends in an error, so there is one
                // retry and no loop.
                WithPolicyKey(callback, () => Answer(FindDocument(answer)));
            }
        }));

        void Answer(JObject? document) => callback?.Invoke(document is null
            ? Reply.Build(Error.Build(domain, ErrorCode.ERR_INVALID_RESPONSE_DATA, "The configuration cannot be decrypted"))
            : DeviceAnswers.Read(() => read(document), domain));
    }

    /// <summary>
    /// Continues with the next step only when the key is known. Otherwise the caller gets the code
    /// and message of the key request under GET_POLICY_KEY, whichever document it asked for.
    /// </summary>
    private void WithPolicyKey(ZorvCallback? callback, Action next) => GetPolicyKey(reply =>
    {
        if (reply.IsSucceed)
            next();
        else
            callback?.Invoke(Reply.Build(Error.Build(ErrorDomain.GET_POLICY_KEY, reply.Error.Code, reply.Error.Message)));
    });

    /// <returns>Null if the policy key does not open the answer.</returns>
    private JObject? FindDocument(string answer)
    {
        // The listed exceptions are how a key that does not fit shows itself: failed padding, a
        // wrong key length, or decrypted bytes that are no JSON. Broken Base64 gives null in the
        // same way. Other exceptions pass through.
        try
        {
            return DecryptResponse(SdkJson.Parse(answer), symmetricKey ?? "").AsObject();
        }
        catch (Exception error) when (error is CryptographicException or JsonException or FormatException or ArgumentException)
        {
            return null;
        }
    }
}
