using System.Globalization;

namespace Engine;

/// <summary>Parses markup tags, and escapes text that must not be parsed.</summary>
public static class RichText
{
    // These are Unicode noncharacters, which valid text never contains.
    private const char QUOTE_START = '\uFDD0', QUOTE_END = '\uFDD1';

    /// <summary>The placeholder character of an inline sprite.</summary>
    internal const char SPRITE_CHARACTER = '\uFFFC';

    /// <summary>The named colours of colour tags. The game may replace them.</summary>
    public static Dictionary<string, Color> Colors { get; } = new()
    {
        ["black"] = new(0, 0, 0),
        ["blue"] = new(0, 0, 1),
        ["green"] = new(0, 1, 0),
        ["grey"] = new(0.5f, 0.5f, 0.5f),
        ["orange"] = new(1, 0.5f, 0),
        ["purple"] = new(0.63f, 0.13f, 0.94f),
        ["red"] = new(1, 0, 0),
        ["white"] = new(1, 1, 1),
        ["yellow"] = new(1, 1, 0),
    };

    private static readonly Stack<Color> openColors = new();
    private static readonly Stack<float> openSizes = new();

    /// <summary>Finds an inline sprite by sheet name and index.</summary>
    internal static Func<string, int, Sprite?>? FindSprite { get; set; }

    /// <summary>Escapes player-written text for use inside markup, so that its tags have no effect.</summary>
    public static string Quote(string text) =>
        Unquoted(text) is var plain && plain.AsSpan().IndexOfAny('<', '>') >= 0 ? $"{QUOTE_START}{plain}{QUOTE_END}" : plain;

    private static string Unquoted(string text) =>
        text.AsSpan().IndexOfAny(QUOTE_START, QUOTE_END) < 0
            ? text
            : text.Replace($"{QUOTE_START}", "", StringComparison.Ordinal).Replace($"{QUOTE_END}", "", StringComparison.Ordinal);

    /// <summary>Splits markup into plain text and styled spans.</summary>
    internal static void Read(ReadOnlySpan<char> text, bool literal, List<char> shown, List<TextSpan> spans)
    {
        shown.Clear();
        spans.Clear();
        openColors.Clear();
        openSizes.Clear();
        spans.Add(default);
        bool quoted = false;
        for (int i = 0; i < text.Length; i++)
        {
            char c = text[i];
            if (c is QUOTE_START or QUOTE_END)
                quoted = c == QUOTE_START;
            else if (c == '<' && !quoted && !literal && ReadTag(text[i..], shown, spans) is > 0 and int length)
                i += length - 1;
            else if (c != '\r')
                shown.Add(c);
        }
    }

    /// <summary>Applies the tag at the start of the text and returns its length, or 0 if there is none.</summary>
    private static int ReadTag(ReadOnlySpan<char> text, List<char> shown, List<TextSpan> spans)
    {
        int end = text.IndexOf('>');
        if (end < 0)
            return 0;
        var tag = text[1..end];
        if (tag.StartsWith("color=") && FindColor(tag[6..]) is { } color)
            openColors.Push(color);
        else if (tag.StartsWith("size=") && ReadNumber(tag[5..]) is > 0 and float size)
            openSizes.Push(size);
        else if (tag.SequenceEqual("/color"))
            openColors.TryPop(out _);
        else if (tag.SequenceEqual("/size"))
            openSizes.TryPop(out _);
        else if (!ReadSprite(tag, shown, spans))
            return 0;
        BeginSpan(shown.Count, null, spans);
        return end + 1;
    }

    private static void BeginSpan(int start, Sprite? sprite, List<TextSpan> spans)
    {
        var span = new TextSpan(start, openSizes.TryPeek(out float size) ? size : 0, openColors.TryPeek(out var color) ? color : null, sprite);
        if (spans[^1].Start == start)
            spans[^1] = span;
        else
            spans.Add(span);
    }

    private static Color? FindColor(ReadOnlySpan<char> value) =>
        Colors.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(value, out var named) || Color.TryParse(value, out named) ? named : null;

    /// <summary>Reads <c>sprite="sheet" index=3</c>; the number may be quoted.</summary>
    private static bool ReadSprite(ReadOnlySpan<char> tag, List<char> shown, List<TextSpan> spans)
    {
        if (!tag.StartsWith("sprite=\""))
            return false;
        var rest = tag[8..];
        int quote = rest.IndexOf('"');
        if (quote < 0)
            return false;
        var sheet = rest[..quote];
        rest = rest[(quote + 1)..].TrimStart(' ');
        if (!rest.StartsWith("index="))
            return false;
        rest = rest[6..];
        if (rest is ['"', .. var inner, '"'])
            rest = inner;
        if (!int.TryParse(rest, NumberStyles.None, CultureInfo.InvariantCulture, out int index))
            return false;
        if (FindSprite?.Invoke(sheet.ToString(), index) is { } sprite)
        {
            BeginSpan(shown.Count, sprite, spans);
            shown.Add(SPRITE_CHARACTER);
        }
        return true;
    }

    private static float ReadNumber(ReadOnlySpan<char> value) =>
        float.TryParse(value, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out float number) ? number : 0;
}
