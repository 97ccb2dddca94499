using HarfBuzzSharp;
using SkiaSharp;

namespace Engine;

/// <summary>One font file: shaped by HarfBuzz, drawn by Skia, both from the same bytes.</summary>
internal sealed class FontFace
{
    private static int count;

    private readonly SKData data;

    /// <exception cref="InvalidDataException">The bytes are no font.</exception>
    public FontFace(string name, ReadOnlySpan<byte> bytes)
    {
        data = SKData.CreateCopy(bytes);
        Typeface = SKTypeface.FromData(data, 0) ?? throw new InvalidDataException($"'{name}' is no font file");
        var face = new Face(new Blob(data.Data, (int)data.Size, MemoryMode.ReadOnly), 0);
        Shaper = new HarfBuzzSharp.Font(face);
        Shaper.SetFunctionsOpenType();
        UnitsPerEm = face.UnitsPerEm;
        Shaper.SetScale(UnitsPerEm, UnitsPerEm);
        Shaper.TryGetHorizontalFontExtents(out var extents);
        Ascent = extents.Ascender / (float)UnitsPerEm;
        Descent = -extents.Descender / (float)UnitsPerEm;
        LineGap = extents.LineGap / (float)UnitsPerEm;
        Id = Interlocked.Increment(ref count);
    }

    public int Id { get; }
    public SKTypeface Typeface { get; }
    public HarfBuzzSharp.Font Shaper { get; }
    public int UnitsPerEm { get; }

    /// <summary>From the baseline up, in parts of the font size.</summary>
    public float Ascent { get; }

    /// <summary>From the baseline down, in parts of the font size.</summary>
    public float Descent { get; }

    public float LineGap { get; }

    public bool Has(int character) => Shaper.TryGetNominalGlyph(character, out _);
}
