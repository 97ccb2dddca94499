/*
 * Builds DER elements from octets, text or other elements, and holds the array helpers they need.
 * Text is first turned into octets; nested elements are written out with GetBytes and joined by
 * Concatenate. Each builder ends in an AsnType made of a tag and content. Missing input is handled
 * by kind: an integer becomes zero, an object identifier null, and an empty sequence is refused.
 */
using System.Globalization;

namespace PKCS1ToPKCS8Application;

// The builders of DER elements (ITU-T X.690).
public static partial class RSAKeyUtils
{
    private const byte IntegerTag = 2;
    private const byte BitStringTag = 3;
    private const byte OctetStringTag = 4;
    private const byte NullTag = 5;
    private const byte OidTag = 6;
    /// <summary>
    /// Type number 16 with the bit 0x20 that marks an element made of others: 0x10 + 0x20 = 0x30.
    /// </summary>
    private const byte SequenceTag = 0x30;

    /// <summary>
    /// One shared array that goes into elements without a copy, so its octet must not be changed.
    /// </summary>
    private static readonly byte[] ZERO = [0];
    private static readonly byte[] EMPTY = [];

    public static AsnType CreateNull() => new(NullTag, ZERO);

    /// <summary>
    /// Takes the octets as they are, and DER reads a set first bit as a minus sign: 80 means -128.
    /// CreateIntegerPos puts a zero in front, and 00 80 means 128.
    /// </summary>
    public static AsnType CreateInteger(byte[]? octets) => new(IntegerTag, OrZero(octets));

    /// <summary>Keeps a number positive whose first bit is set.</summary>
    public static AsnType CreateIntegerPos(byte[]? octets) =>
        CreateInteger(octets is [>= 0x80, ..] ? Concatenate(ZERO, octets) : Duplicate(octets));

    /// <param name="oid">Numbers between dots or blanks, read up to the first that is none.</param>
    /// <returns>Null if there is no number.</returns>
    public static AsnType? CreateOid(string? oid)
    {
        var numbers = new List<ulong>();
        foreach (string piece in (oid ?? "").Split('.', ' '))
        {
            // Without number styles only digits pass, so a sign or an empty piece ends the
            // reading: "1.2.x.4" gives 1 and 2.
            if (!ulong.TryParse(piece, NumberStyles.None, CultureInfo.InvariantCulture, out ulong number))
                break;
            numbers.Add(number);
        }
        if (numbers.Count == 0)
            return null;
        // DER packs the first two numbers into one octet: 1.2 gives 1 * 40 + 2 = 42. A result
        // above 255 throws an OverflowException instead of being cut.
        byte first = checked((byte)(numbers.Count > 1 ? (numbers[0] * 40) + numbers[1] : numbers[0]));
        // The two packed numbers are skipped and the rest follow in base 128, so 1.2.840 becomes
        // 2A 86 48.
        return CreateOid([first, .. numbers.Skip(2).SelectMany(InBase128)]);
    }

    /// <returns>Null without octets.</returns>
    public static AsnType? CreateOid(byte[]? octets) => IsEmpty(octets) ? null : new AsnType(OidTag, octets);

    /// <exception cref="ArgumentException">There is no value.</exception>
    public static AsnType CreateSequence(IReadOnlyList<AsnType>? values) =>
        IsEmpty(values) ? throw new ArgumentException("A sequence requires at least one value.") : new AsnType(SequenceTag, Concatenate(values));

    /// <summary>
    /// A missing element becomes a single zero octet here, whereas the overload for octets passes
    /// its argument on unchanged.
    /// </summary>
    public static AsnType CreateOctetString(AsnType? value) => new(OctetStringTag, OrZero(value?.GetBytes()));

    public static AsnType CreateOctetString(IReadOnlyList<AsnType>? values) => new(OctetStringTag, OrZero(Concatenate(values)));

    public static AsnType CreateOctetString(byte[]? octets) => new(OctetStringTag, octets);

    /// <param name="hex">Two digits for each octet, read up to the first pair that is none.</param>
    public static AsnType CreateOctetString(string? hex) => CreateOctetString((hex ?? "")
        .Chunk(2)
        .TakeWhile(pair => pair.Length == 2 && pair.All(char.IsAsciiHexDigit))
        .Select(pair => byte.Parse(pair, NumberStyles.HexNumber, CultureInfo.InvariantCulture))
        .ToArray());

    public static AsnType CreateBitString(AsnType? value) => CreateBitString(value?.GetBytes());

    public static AsnType CreateBitString(IReadOnlyList<AsnType>? values) => CreateBitString(Concatenate(values));

    public static AsnType CreateBitString(byte[]? octets) => CreateBitString(octets, 0);

    /// <exception cref="ArgumentException">More than 7 bits are unused.</exception>
    public static AsnType CreateBitString(byte[]? octets, uint unusedBits)
    {
        if (unusedBits > 7)
            throw new ArgumentException("Unused bits must be less than 8.");
        // The first content octet of a bit string counts the unused bits at its end: A8 with 3
        // unused bits is stored as 03 A8.
        return new AsnType(BitStringTag, IsEmpty(octets) ? null : Concatenate([(byte)unusedBits], octets));
    }

    /// <param name="bits">Digits 0 and 1. If eight that belong together hold anything else, the reading ends before them.</param>
    public static AsnType CreateBitString(string? bits)
    {
        bits ??= "";
        // The outer remainder turns 8 into 0 when the digits already fill whole octets: 5 digits
        // need 3 more, 8 digits none.
        int unusedBits = (8 - (bits.Length % 8)) % 8;
        // Filled with zeros on the right, as the unused bits are the last ones: "10101" becomes
        // 10101000, which is A8.
        var groups = (bits + new string('0', unusedBits)).Chunk(8).ToList();
        var octets = groups.TakeWhile(group => group.All(bit => bit is '0' or '1')).Select(group => Convert.ToByte(new string(group), 2)).ToArray();
        // The filling sits in the last group. If the reading stopped before it, the octets taken
        // are all full and the count is 0.
        return CreateBitString(octets, octets.Length == groups.Count ? (uint)unusedBits : 0);
    }

    public static byte[] Concatenate(IEnumerable<AsnType?>? values) => Concatenate(values?.Select(value => value?.GetBytes()));

    public static byte[] Concatenate(byte[]? first, byte[]? second) => Concatenate([first, second]);

    /// <summary>
    /// A null list gives an empty array, and a null member adds nothing.
    /// </summary>
    public static byte[] Concatenate(IEnumerable<byte[]?>? values) => [.. (values ?? []).SelectMany(octets => octets ?? EMPTY)];

    /// <summary>
    /// Gives a copy, so later changes to the source do not reach the element built from it.
    /// </summary>
    public static byte[] Duplicate(byte[]? octets) => octets?.ToArray() ?? EMPTY;

    /// <summary>
    /// Null and empty both count as empty, because a null result is not equal to true either.
    /// </summary>
    public static bool IsEmpty<T>(IEnumerable<T>? values) => values?.Any() != true;

    public static bool IsEmpty(AsnType? value) => value is null;

    /// <summary>
    /// Having no octets is not the same as zero: an empty array gives false, 00 00 gives true.
    /// </summary>
    public static bool IsZero(byte[]? octets) => !IsEmpty(octets) && octets!.All(octet => octet == 0);

    public static byte[] Compliment1s(byte[]? octets) => Array.ConvertAll(octets ?? EMPTY, octet => (byte)~octet);

    /// <summary>
    /// Hands back the same array and not a copy, or the shared ZERO if there is nothing in it.
    /// </summary>
    private static byte[] OrZero(byte[]? octets) => IsEmpty(octets) ? ZERO : octets!;

    // The highest bit of each octet tells that another follows.
    private static IEnumerable<byte> InBase128(ulong number)
    {
        // The groups of 7 bits come lowest first, but DER wants the highest first, and a stack
        // turns them round. For 840 it takes 48, then 840 >> 7 = 6 with the top bit set, 86, and
        // yields 86 48. Zero skips the loop and gives one octet 00.
        var octets = new Stack<byte>([(byte)(number & 0x7F)]);
        while ((number >>= 7) > 0)
            octets.Push((byte)(number | 0x80));
        return octets;
    }
}
