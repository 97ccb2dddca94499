/*
 * Builds the value of the Authorization header: a fixed header and the claims, each in URL-safe
 * Base64, signed with the app's RSA key. Claims settles the token type and reads the session at
 * the moment of signing. The key comes from GetAppKey, which opens it on first use and shares it
 * between all instances.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using ZorvSDK.Base;
using ZorvSDK.StandIn;

namespace ZorvSDK.Core;

/// <summary>The signed token (RFC 7519) that authorises one REST request.</summary>
public sealed class JWTHeader(AccessTokenType accessTokenType)
{
    /// <summary>
    /// RS256 stands for RSA with SHA-256 and PKCS#1 v1.5 padding, so this text and the SignData
    /// call must change together.
    /// </summary>
    private const string Algorithm = """{"alg":"RS256","typ":"JWT"}""";

    // Opening the container takes longer than signing, so the key stays open.
    private static (string Signature, RSA Key)? appKey;

    public JWTHeader() : this(AccessTokenType.Session)
    {
    }

    public AccessTokenType AccessTokenType { get; set; } = accessTokenType;

    /// <summary>Becomes the token's claim "request".</summary>
    public Dictionary<string, object?> RequestParameters { get; set; } = [];

    public static JWTHeader Create(AccessTokenType accessTokenType) => new(accessTokenType);

    /// <returns>The value of the header "Authorization". It holds the time, so it is made when the request is sent.</returns>
    public string GetAuthorizationString()
    {
        // The signature covers exactly this text, so it is built once and used both for signing
        // and in the result.
        string signed = $"{Utils.Base64ForUrlEncode(Algorithm)}.{Utils.Base64ForUrlEncode(SdkJson.Write(Claims()))}";
        byte[] signature = GetAppKey().SignData(Encoding.UTF8.GetBytes(signed), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        return $"JWT {signed}.{Utils.Base64ForUrlEncode(signature)}";
    }

    private OrderedDictionary<string, object?> Claims()
    {
        bool hasSession = Session.Instance.IsReady();
        // The choice is written back to the property, so a header first used without a session
        // stays an app token when used again.
        if (AccessTokenType == AccessTokenType.Unknown)
            AccessTokenType = hasSession ? AccessTokenType.Session : AccessTokenType.App;

        var claims = new OrderedDictionary<string, object?>
        {
            ["iat"] = DateTimeOffset.UtcNow.ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture),
            ["iss"] = SdkData.Instance.AppId,
        };
        // Depends on the session alone: an app token carries the session's id too if one is ready.
        if (hasSession)
            claims["access_token"] = Session.Instance.Id;
        claims["typ"] = AccessTokenType.WireName();
        claims["request"] = RequestParameters;
        return claims;
    }

    /// <summary>
    /// The key belongs to the cache, so callers must not dispose it.
    /// </summary>
    private static RSA GetAppKey()
    {
        string signature = ZorvMobileSdk.Instance.GetAppSignature() ?? throw new InvalidOperationException("The device SDK has no app signature");
        if (appKey?.Signature != signature)
        {
            // Reached when the app signature differs from the cached one. The field is cleared
            // before the new container is opened, so that a failure there does not leave a
            // disposed key behind.
            appKey?.Key.Dispose();
            appKey = null;
            appKey = (signature, SignatureContainer.Open(signature));
        }
        return appKey.Value.Key;
    }
}
