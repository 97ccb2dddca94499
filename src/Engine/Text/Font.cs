using System.Text;

namespace Engine;

/// <summary>A typeface with fallbacks for missing characters.</summary>
public sealed class Font
{
    private readonly FontFace[] faces;

    private Font(string name, FontFace[] faces)
    {
        Name = name;
        this.faces = faces;
    }

    /// <summary>The font of texts that name none.</summary>
    public static Font? Default { get; set; }

    public string Name { get; }

    internal ReadOnlySpan<FontFace> Faces => faces;

    /// <summary>Reads a TrueType or OpenType file.</summary>
    /// <exception cref="InvalidDataException">It is not a font.</exception>
    internal static Font Read(AssetFile file) => new(file.Id, [new(file)]);

    /// <summary>Returns this font with further fallbacks.</summary>
    public Font WithFallbacks(params ReadOnlySpan<Font> others)
    {
        var all = new List<FontFace>(faces);
        foreach (var other in others)
            all.AddRange(other.faces);
        return new(Name, [.. all]);
    }

    /// <summary>
    /// The first face that has the character. What none has is left to the last, as of the game's faces only that one draws a box for it;
    /// tabs and the like stay invisible in the first.
    /// </summary>
    internal int FaceFor(Rune character)
    {
        for (int i = 0; i < faces.Length; i++)
            if (faces[i].Has(character.Value))
                return i;
        return Rune.IsControl(character) ? 0 : faces.Length - 1;
    }
}
