/*
 * Keeps typefaces by family and weight, and answers lookups from the SVG renderer with the
 * registered one closest in weight.
 */
using System.Collections.Concurrent;
using SkiaSharp;
using Svg.Skia.TypefaceProviders;

namespace Engine;

/// <summary>Supplies the game's fonts for text in SVGs, since system fonts differ between machines.</summary>
internal sealed class SvgTypefaces : ITypefaceProvider
{
    public static readonly SvgTypefaces Instance = new();

    private readonly ConcurrentDictionary<(string Family, int Weight), SKTypeface> known = new();

    public void Add(SKTypeface typeface) => known[(typeface.FamilyName, typeface.FontWeight)] = typeface;

    public SKTypeface? FromFamilyName(
        string fontFamily, SKFontStyleWeight fontWeight, SKFontStyleWidth fontWidth, SKFontStyleSlant fontStyle)
    {
        // The requested text only has to contain a registered family, so a fallback list matches
        // too. For weight 600, 700 beats 400 (100 against 200 away). Width and slant are ignored;
        // no match gives null.
        SKTypeface? nearest = null;
        foreach (var ((family, weight), typeface) in known)
            if (fontFamily.Contains(family, StringComparison.OrdinalIgnoreCase)
                && (nearest is null || Math.Abs(weight - (int)fontWeight) < Math.Abs(nearest.FontWeight - (int)fontWeight)))
                nearest = typeface;
        return nearest;
    }
}
