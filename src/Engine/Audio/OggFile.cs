using System.Buffers.Binary;

namespace Engine;

/// <summary>Reads the length of an OGG Vorbis file without an audio device.</summary>
internal static class OggFile
{
    private static ReadOnlySpan<byte> Page => "OggS"u8;

    private static ReadOnlySpan<byte> Head => "\u0001vorbis"u8;

    /// <summary>In seconds.</summary>
    /// <exception cref="FormatException">The file is something else, or cut off.</exception>
    public static float ReadLength(ReadOnlySpan<byte> file)
    {
        int head = file.StartsWith(Page) ? file[..Math.Min(file.Length, 64)].IndexOf(Head) : -1;
        int last = file.LastIndexOf(Page);
        if (head < 0 || file.Length < last + 14 || file.Length < head + 16)
            throw new FormatException("This is not an OGG Vorbis file");
        int rate = BinaryPrimitives.ReadInt32LittleEndian(file[(head + 12)..]);
        // Each page stores the total sample count at its end.
        long samples = BinaryPrimitives.ReadInt64LittleEndian(file[(last + 6)..]);
        return rate > 0 && samples > 0 ? (float)samples / rate : throw new FormatException("There is no sound in this file");
    }
}
