namespace Engine;

/// <summary>Reads <c>&lt;Font files="fonts/A fonts/B"/&gt;</c>. Later files are fallbacks for missing characters.</summary>
internal static class FontFile
{
    public static Font Read(XmlFile file)
    {
        var fonts = Values.Words((string?)file.Root.Attribute("files") ?? "")
            .Select(id => (Font)Values.Read(id, typeof(Font), new(file))!)
            .ToArray();
        return fonts.Length > 0 ? fonts[0].WithFallbacks(fonts.AsSpan(1)) : throw new FormatException("A font needs files");
    }
}
