using System.Text;

namespace Engine;

/// <summary>A typeface, and behind it those that stand in for characters it lacks.</summary>
public sealed class Font
{
    private readonly FontFace[] faces;

    /// <param name="files">TrueType or OpenType files; each fills the gaps of those before it.</param>
    /// <exception cref="InvalidDataException">One of them is no font.</exception>
    public Font(string name, params ReadOnlySpan<byte[]> files)
    {
        if (files.IsEmpty)
            throw new ArgumentException($"The font '{name}' needs a file");
        Name = name;
        faces = new FontFace[files.Length];
        for (int i = 0; i < files.Length; i++)
            faces[i] = new(name, files[i]);
    }

    private Font(string name, FontFace[] faces)
    {
        Name = name;
        this.faces = faces;
    }

    /// <summary>What texts use that name no font.</summary>
    public static Font? Default { get; set; }

    public string Name { get; }

    internal ReadOnlySpan<FontFace> Faces => faces;

    /// <summary>The same font with others behind it.</summary>
    public Font WithFallbacks(params ReadOnlySpan<Font> others)
    {
        var all = new List<FontFace>(faces);
        foreach (var other in others)
            all.AddRange(other.faces);
        return new(Name, [.. all]);
    }

    /// <summary>The first face that has the character, else the first of all, which draws a box.</summary>
    internal int FaceFor(Rune character)
    {
        for (int i = 0; i < faces.Length; i++)
            if (faces[i].Has(character.Value))
                return i;
        return 0;
    }
}
