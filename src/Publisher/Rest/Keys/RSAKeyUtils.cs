using System.Security.Cryptography;

namespace PKCS1ToPKCS8Application;

/// <summary>Reads and writes RSA keys in their binary encodings.</summary>
public static partial class RSAKeyUtils
{
    private const string RsaEncryption = "1.2.840.113549.1.1.1";

    /// <returns>Null if the octets hold no such key. The same holds for the other readers.</returns>
    public static RSA? DecodePrivateKeyInfo(byte[] pkcs8) => Import(key => key.ImportPkcs8PrivateKey(pkcs8, out _));

    public static RSA? DecodeRSAPrivateKey(byte[] pkcs1) => Import(key => key.ImportRSAPrivateKey(pkcs1, out _));

    /// <returns>Parameters without members if the octets hold no such key.</returns>
    public static RSAParameters DecodeRSAPrivateKeyToRSAParam(byte[] pkcs1)
    {
        using var key = DecodeRSAPrivateKey(pkcs1);
        return key?.ExportParameters(includePrivateParameters: true) ?? default;
    }

    /// <param name="publicKey">In X.509 form.</param>
    public static RSA? DecodePublicKey(byte[] publicKey) => Import(key => key.ImportSubjectPublicKeyInfo(publicKey, out _));

    public static byte[] PrivateKeyToPKCS8(byte[] pkcs1) => PrivateKeyToPKCS8(DecodeRSAPrivateKeyToRSAParam(pkcs1));

    public static byte[] PrivateKeyToPKCS8(RSAParameters key)
    {
        byte[]?[] numbers = [key.Modulus, key.Exponent, key.D, key.P, key.Q, key.DP, key.DQ, key.InverseQ];
        var pkcs1 = CreateSequence([CreateInteger(ZERO), .. numbers.Select(CreateNumber)]);
        return new AsnMessage(CreateSequence([CreateInteger(ZERO), CreateAlgorithm(), CreateOctetString(pkcs1)]).GetBytes(), "PKCS#8").GetBytes();
    }

    public static byte[] PublicKeyToX509(RSAParameters key)
    {
        var numbers = CreateSequence([CreateNumber(key.Modulus), CreateNumber(key.Exponent)]);
        return new AsnMessage(CreateSequence([CreateAlgorithm(), CreateBitString(numbers)]).GetBytes(), "X.509").GetBytes();
    }

    /// <summary>Reads the head of an INTEGER and its leading zeros.</summary>
    /// <returns>The octets that are left of it; 0 if another element follows.</returns>
    public static int GetIntegerSize(BinaryReader reader)
    {
        if (reader.ReadByte() != IntegerTag)
            return 0;
        int size = reader.ReadByte() switch
        {
            0x82 => (reader.ReadByte() << 8) | reader.ReadByte(),
            0x81 => reader.ReadByte(),
            byte length => length,
        };
        while (size > 0 && reader.ReadByte() == 0)
            size--;
        if (size > 0)
            reader.BaseStream.Seek(-1, SeekOrigin.Current);
        return size;
    }

    public static bool CompareBytearrays(byte[] a, byte[] b) => a.AsSpan().SequenceEqual(b);

    // RSAParameters pads its numbers with zeros, which DER forbids.
    private static AsnType CreateNumber(byte[]? number) => CreateIntegerPos(number.AsSpan().TrimStart((byte)0).ToArray());

    private static AsnType CreateAlgorithm() => CreateSequence([CreateOid(RsaEncryption)!, CreateNull()]);

    private static RSA? Import(Action<RSA> import)
    {
        var key = RSA.Create();
        try
        {
            import(key);
            return key;
        }
        catch (CryptographicException)
        {
            key.Dispose();
            return null;
        }
    }

    public static class Helpers
    {
        public static int DecodeIntegerSize(BinaryReader reader) => GetIntegerSize(reader);

        public static bool CompareBytearrays(byte[] a, byte[] b) => RSAKeyUtils.CompareBytearrays(a, b);

        /// <summary>Puts zeros in front until the octets have that size. -1 leaves them as they are.</summary>
        public static byte[] AlignBytes(byte[] octets, int size) =>
            octets.Length < size ? Concatenate(new byte[size - octets.Length], octets) : octets;
    }
}
