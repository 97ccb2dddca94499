using HarfBuzzSharp;
using SkiaSharp;

namespace Engine;

/// <summary>One font file: shaped by HarfBuzz, drawn by Skia, both from the same bytes.</summary>
internal sealed class FontFace
{
    private static int count;

    private readonly SKData data;
    private readonly Coverage[] coverage = new Coverage[0x10000];

    private enum Coverage : byte
    {
        Unknown, Present, Missing,
    }

    /// <exception cref="InvalidDataException">The file is not a font.</exception>
    public FontFace(AssetFile file)
    {
        // A font has megabytes, of which few are ever used: a file on disk is mapped into memory instead of read.
        data = file.DiskPath is { } path ? SKData.Create(path) : SKData.CreateCopy(file.ReadBytes());
        Typeface = SKTypeface.FromData(data, 0) ?? throw new InvalidDataException($"'{file.Id}' is not a font file");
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
        SvgTypefaces.Instance.Add(Typeface);
    }

    public int Id { get; }
    public SKTypeface Typeface { get; }
    public HarfBuzzSharp.Font Shaper { get; }
    public int UnitsPerEm { get; }

    /// <summary>The height above the baseline, as a fraction of the font size.</summary>
    public float Ascent { get; }

    /// <summary>The depth below the baseline, as a fraction of the font size.</summary>
    public float Descent { get; }

    public float LineGap { get; }

    /// <summary>Whether it has a glyph for the character. Results are cached.</summary>
    public bool Has(int character)
    {
        if (character >= coverage.Length)
            return Shaper.TryGetNominalGlyph(character, out _);
        ref var cached = ref coverage[character];
        if (cached == Coverage.Unknown)
            cached = Shaper.TryGetNominalGlyph(character, out _) ? Coverage.Present : Coverage.Missing;
        return cached == Coverage.Present;
    }
}
