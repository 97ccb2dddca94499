using System.Security.Cryptography;
using static PKCS1ToPKCS8Application.RSAKeyUtils;

namespace ZorvSDK.Tests.Rest;

public sealed class RSAKeyUtilsTests
{
    private static readonly RSA Key = RSA.Create(2048);

    [Fact]
    public void Keys_survive_every_conversion()
    {
        byte[] pkcs1 = Key.ExportRSAPrivateKey();
        Assert.Equal(Key.ExportPkcs8PrivateKey(), PrivateKeyToPKCS8(pkcs1));
        Assert.Equal(Key.ExportSubjectPublicKeyInfo(), PublicKeyToX509(Key.ExportParameters(false)));

        using var opened = DecodePrivateKeyInfo(PrivateKeyToPKCS8(pkcs1))!;
        Assert.Equal(pkcs1, opened.ExportRSAPrivateKey());
        using var opened1 = DecodeRSAPrivateKey(pkcs1)!;
        Assert.Equal(pkcs1, opened1.ExportRSAPrivateKey());
        using var publicKey = DecodePublicKey(Key.ExportSubjectPublicKeyInfo())!;
        Assert.Equal(Key.ExportRSAPublicKey(), publicKey.ExportRSAPublicKey());
    }

    [Fact]
    public void Padding_stays_out_of_the_written_key() => Assert.Equal(
        PrivateKeyToPKCS8(new RSAParameters { D = [5] }), PrivateKeyToPKCS8(new RSAParameters { D = [0, 0, 5] }));

    [Fact]
    public void What_is_no_key_gives_none()
    {
        byte[] otherAlgorithm = Key.ExportPkcs8PrivateKey();
        otherAlgorithm[19] ^= 1;
        byte[][] inputs = [[], [0x30, 0x05, 2, 1, 0, 5, 0], otherAlgorithm, Key.ExportPkcs8PrivateKey()[..500]];

        Assert.All(inputs, input =>
        {
            Assert.Null(DecodePrivateKeyInfo(input));
            Assert.Null(DecodePublicKey(input));
            Assert.Null(DecodeRSAPrivateKeyToRSAParam(input).Modulus);
        });
    }

    [Fact]
    public void Elements_are_encoded_as_DER()
    {
        (AsnType? Element, string Octets)[] cases =
        [
            (CreateNull(), "0500"),
            (CreateIntegerPos([0x80]), "02020080"),
            (CreateIntegerPos(null), "020100"),
            (CreateOid("1.2.840.113549.1.1.1"), "06092A864886F70D010101"),
            (CreateOid("1.2.x.4"), "06012A"),
            (CreateOctetString("0aFFg0"), "04020AFF"),
            (CreateOctetString(Array.Empty<byte>()), "0400"),
            (CreateBitString(Array.Empty<byte>()), "0300"),
            (CreateBitString("101"), "030205A0"),
            (CreateBitString(CreateNull()), "0303000500"),
            (CreateSequence([CreateNull(), CreateNull()]), "300405000500"),
        ];

        Assert.All(cases, row => Assert.Equal(row.Octets, Convert.ToHexString(row.Element!.GetBytes())));
        Assert.Null(CreateOid("x"));
        Assert.Equal([0x81, 0xC8], CreateOctetString(new byte[200]).GetBytes()[1..3]);
        Assert.Equal([0x82, 0x01, 0x2C], CreateOctetString(new byte[300]).GetBytes()[1..4]);
        Assert.Throws<ArgumentException>(() => CreateSequence([]));
        Assert.Throws<ArgumentException>(() => CreateBitString([1], 8));
    }
}
