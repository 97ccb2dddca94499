using System.Buffers.Binary;
using System.Diagnostics.CodeAnalysis;

namespace PKCS1ToPKCS8Application;

public static partial class RSAKeyUtils
{
    /// <summary>A DER element under construction.</summary>
    public sealed class AsnType(byte tag, byte[]? octets)
    {
        private byte[]? length;

        /// <param name="length">Used as it is.</param>
        public AsnType(byte tag, byte[] length, byte[]? octets) : this(tag, octets) => (Raw, this.length) = (true, length);

        public bool Raw { get; set; }

        public byte Tag => tag;

        public byte[] Length => length ?? EMPTY;

        [AllowNull]
        public byte[] Octets { get => octets ?? EMPTY; set => octets = value; }

        public byte[] GetBytes()
        {
            if (!Raw)
                SetLength();
            return [Tag, .. Length, .. Octets];
        }

        /// <summary>A NULL has none: its only octet stands in the length's place.</summary>
        public void SetLength()
        {
            byte[] size = new byte[4];
            BinaryPrimitives.WriteInt32BigEndian(size, Octets.Length);
            byte[] significant = [.. size.SkipWhile(octet => octet == 0)];
            length = Tag == NullTag ? EMPTY : Octets.Length < 0x80 ? [size[3]] : [(byte)(0x80 | significant.Length), .. significant];
        }
    }

    /// <summary>A finished encoding and the name of its format.</summary>
    public sealed class AsnMessage(byte[]? octets, string format)
    {
        public int Length => GetBytes().Length;

        public byte[] GetBytes() => octets ?? EMPTY;

        public string GetFormat() => format;
    }
}
