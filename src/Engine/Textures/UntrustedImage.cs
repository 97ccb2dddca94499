using SkiaSharp;

namespace Engine;

/// <summary>Checks an image from outside before it is decoded. An SVG can take any time and memory, so it is refused.</summary>
internal static class UntrustedImage
{
    private const int MAX_SIDE = 4096;

    /// <returns>The file itself.</returns>
    /// <exception cref="InvalidDataException">It is neither PNG nor JPEG, or too large.</exception>
    public static byte[] Check(byte[] file, string name)
    {
        if (file is not ([0x89, (byte)'P', (byte)'N', (byte)'G', ..] or [0xFF, 0xD8, 0xFF, ..]))
            throw new InvalidDataException($"'{name}' is neither a PNG nor a JPEG image");
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"'{name}' is damaged");
        return codec.Info is { Width: <= MAX_SIDE, Height: <= MAX_SIDE }
            ? file
            : throw new InvalidDataException($"'{name}' is {codec.Info.Width}x{codec.Info.Height}; the limit is {MAX_SIDE} a side");
    }
}
