namespace Engine;

/// <summary>The styles and named colours of the installed <c>styles</c> folder, loaded on first use.</summary>
internal static class Styles
{
    public const string FOLDER = "styles";

    private static Dictionary<string, Style>? styles;
    private static readonly Dictionary<string, Color> colors = [];

    public static IReadOnlyDictionary<string, Color> Colors
    {
        get
        {
            Read();
            return colors;
        }
    }

    public static bool Has(string name) => Read().ContainsKey(name);

    /// <summary>A style's attributes, those of the style it builds on first.</summary>
    public static IEnumerable<SetAttribute> Get(string name)
    {
        var chain = new Stack<Style>();
        for (string? at = name; at is not null; at = chain.Peek().Base)
        {
            if (!Read().TryGetValue(at, out var style))
                throw new FormatException($"There is no style '{at}'{Suggestions.Hint(at, Read().Keys)}");
            if (chain.Contains(style))
                throw new FormatException($"The style '{at}' builds on itself");
            chain.Push(style);
        }
        return chain.SelectMany(style => style.Settings);
    }

    /// <summary>For the content test: validates all styles, even unused ones.</summary>
    public static void Check()
    {
        foreach (var style in Read().Values)
            try
            {
                Get(style.Name);
            }
            catch (FormatException e)
            {
                ContentErrors.Report(style.At with { Message = e.Message });
            }
    }

    /// <summary>Clears the cache after the installed resources have changed.</summary>
    public static void Reset()
    {
        styles = null;
        colors.Clear();
    }

    private static Dictionary<string, Style> Read()
    {
        if (styles is not null)
            return styles;
        styles = [];
        foreach (var file in Assets.LoadAll<StyleFile>(FOLDER))
        {
            foreach (var (name, color, at) in file.Colors)
                if (!colors.TryAdd(name, color))
                    ContentErrors.Report(at);
            foreach (var style in file.Styles)
                if (!styles.TryAdd(style.Name, style))
                    ContentErrors.Report(style.At);
        }
        return styles;
    }
}
