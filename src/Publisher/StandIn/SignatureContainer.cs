using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace ZorvSDK.StandIn;

/// <summary>The device SDK takes the app's key as PKCS#8 and gives it back in a PKCS#12 container.</summary>
public static class SignatureContainer
{
    /// <summary>A deployment setting. Without one, each run makes its own, since the container never leaves the process.</summary>
    public static string Password { get; } =
        Environment.GetEnvironmentVariable("SARVIK_SDK_KEY_PASSWORD") ?? RandomNumberGenerator.GetHexString(8);

    /// <summary>Takes and returns Base64.</summary>
    internal static string Wrap(string pkcs8Key)
    {
        using var key = RSA.Create();
        key.ImportPkcs8PrivateKey(Convert.FromBase64String(pkcs8Key), out _);
        var request = new CertificateRequest("CN=app", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        using var certificate = request.CreateSelfSigned(DateTimeOffset.UnixEpoch, DateTimeOffset.UnixEpoch.AddYears(200));
        return Convert.ToBase64String(certificate.Export(X509ContentType.Pkcs12, Password));
    }

    /// <summary>Takes the app's private key out of its container.</summary>
    internal static RSA Open(string container)
    {
        using var certificate = X509CertificateLoader.LoadPkcs12(Convert.FromBase64String(container), Password);
        return certificate.GetRSAPrivateKey() ?? throw new CryptographicException("The app signature holds no RSA key");
    }
}
