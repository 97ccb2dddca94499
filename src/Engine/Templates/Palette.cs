namespace Engine;

/// <summary>The colours that the style files name, for templates and for code.</summary>
public static class Palette
{
    /// <exception cref="FormatException">There is no colour of that name.</exception>
    public static Color Get(string name) =>
        Styles.Colors.TryGetValue(name, out var color)
            ? color
            : throw new FormatException($"There is no colour '{name}': write #RRGGBB, #RRGGBBAA or a name from the styles{Suggestions.Hint(name, Styles.Colors.Keys)}");

    /// <summary>A name, <c>#RRGGBB</c> or <c>#RRGGBBAA</c>. A name may be followed by its opacity: <c>ink 0.5</c>.</summary>
    internal static Color Read(string text)
    {
        if (Color.TryParse(text, out var color))
            return color;
        var words = Values.Words(text);
        return words.Length == 2 ? Get(words[0]).WithAlpha(Values.Number(words[1])) : Get(text);
    }
}
