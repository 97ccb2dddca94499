using System.Buffers.Binary;
using System.Numerics;
using System.Security.Cryptography;

namespace ZorvSDK.Sts;

/// <summary>The cryptography of the token service's login.</summary>
public static class Utils
{
    private const int MinExponent = 65537;

    /// <summary>The address that the client tells the service. The device's own ones stay private.</summary>
    public static string localIPAddress { get; set; } = "192.168.0.2";

    public static byte[] GenerateRandomBytes(int length) => RandomNumberGenerator.GetBytes(length);

    public static byte[] Combine(byte[] first, byte[] second) => [.. first, .. second];

    /// <summary>Derives the keys of both directions from what the two sides exchanged.</summary>
    public static (byte[] Server, byte[] Client) CreateRC4EncryptKey(byte[] serverRandomKey, byte[] clientRandomKey, byte[] premasterSecret)
    {
        ArgumentNullException.ThrowIfNull(serverRandomKey, "serverRand");
        ArgumentNullException.ThrowIfNull(clientRandomKey, "clientRand");
        ArgumentNullException.ThrowIfNull(premasterSecret, "preMasterSecretData");

        byte[] masterSecret = Expand(premasterSecret, clientRandomKey, serverRandomKey, 48);
        byte[] keys = Expand(masterSecret, serverRandomKey, clientRandomKey, 288);
        return (Server: keys[160..], Client: keys[32..160]);
    }

    /// <summary>Raw RSA without padding, as the service expects it. All numbers have their least significant byte first.</summary>
    /// <param name="serverPublicKey">Exponent and modulus, each after its length in four bytes.</param>
    /// <exception cref="CryptographicException">The result would be readable for others, or not for the service.</exception>
    public static byte[] EncryptDataByRSA(byte[] source, byte[] serverPublicKey)
    {
        ReadOnlySpan<byte> key = serverPublicKey;
        var exponent = ReadNumber(ref key);
        var modulus = ReadNumber(ref key);
        var message = new BigInteger(source, isUnsigned: true);
        if (exponent < MinExponent)
            throw new CryptographicException("The exponent of the token service's key is too small");
        if (message >= modulus)
            throw new CryptographicException($"{source.Length} bytes are too long for the token service's key");
        return BigInteger.ModPow(message, exponent, modulus).ToByteArray(isUnsigned: true);
    }

    private static BigInteger ReadNumber(ref ReadOnlySpan<byte> key)
    {
        if (key.Length < 4 || BinaryPrimitives.ReadUInt32LittleEndian(key) is var length && length > key.Length - 4)
            throw new CryptographicException("The token service's key is incomplete");
        var number = new BigInteger(key.Slice(4, (int)length), isUnsigned: true);
        key = key[(4 + (int)length)..];
        return number;
    }

    private static byte[] Expand(byte[] secret, byte[] firstSeed, byte[] secondSeed, int length)
    {
        List<byte> output = [];
        for (int block = 0; output.Count < length; block++)
        {
            // B, CC, DDD and so on.
            byte[] label = [.. Enumerable.Repeat((byte)('B' + block % 26), block % 26 + 1)];
            byte[] inner = SHA256.HashData([.. label, .. secret, .. firstSeed, .. secondSeed]);
            output.AddRange(MD5.HashData([.. secret, .. inner]));
        }
        return [.. output.Take(length)];
    }
}
