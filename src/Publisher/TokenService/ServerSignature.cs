using System.Security.Cryptography;

namespace ZorvSDK.Sts;

/// <summary>Proves that a public key comes from the real token service, before the player's token is encrypted with it.</summary>
internal static class ServerSignature
{
    /// <summary>A deployment setting: the service's RSA verification key, as the Base64 of its SubjectPublicKeyInfo.</summary>
    public static string TrustedKey { get; set; } = Environment.GetEnvironmentVariable("SARVIK_TOKEN_SERVICE_KEY") ?? "";

    /// <summary>The signature covers the client's random bytes and the key, so that an old answer can't be used again.</summary>
    /// <exception cref="CryptographicException">The key can't be trusted.</exception>
    public static void Verify(byte[] clientRandom, byte[] serverPublicKey, byte[] signature)
    {
        if (TrustedKey.Length == 0)
            throw new CryptographicException("SARVIK_TOKEN_SERVICE_KEY is not set, so the token service can't be trusted");

        using var key = RSA.Create();
        key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(TrustedKey), out _);
        byte[] signed = [.. clientRandom, .. serverPublicKey];
        if (!key.VerifyData(signed, signature, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1))
            throw new CryptographicException("The token service's signature is wrong");
    }
}
