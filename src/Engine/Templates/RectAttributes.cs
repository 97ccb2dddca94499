using System.Numerics;

namespace Engine;

/// <summary>The attributes that place a rectangle: at, pivot, size, pos and inset.</summary>
internal static class RectAttributes
{
    public static readonly string[] All = ["at", "size", "pos", "inset", "pivot"];

    private static readonly Vector2 middle = new(0.5f);

    /// <summary>The anchor presets: min and max as fractions of the parent.</summary>
    private static readonly Dictionary<string, (Vector2 Min, Vector2 Max)> anchors = new()
    {
        ["top-left"] = (new(0, 1), new(0, 1)),
        ["top"] = (new(0.5f, 1), new(0.5f, 1)),
        ["top-right"] = (new(1, 1), new(1, 1)),
        ["left"] = (new(0, 0.5f), new(0, 0.5f)),
        ["center"] = (middle, middle),
        ["right"] = (new(1, 0.5f), new(1, 0.5f)),
        ["bottom-left"] = (new(0, 0), new(0, 0)),
        ["bottom"] = (new(0.5f, 0), new(0.5f, 0)),
        ["bottom-right"] = (new(1, 0), new(1, 0)),
        ["stretch"] = (new(0, 0), new(1, 1)),
        ["stretch-top"] = (new(0, 1), new(1, 1)),
        ["stretch-middle"] = (new(0, 0.5f), new(1, 0.5f)),
        ["stretch-bottom"] = (new(0, 0), new(1, 0)),
        ["stretch-left"] = (new(0, 0), new(0, 1)),
        ["stretch-center"] = (new(0.5f, 0), new(0.5f, 1)),
        ["stretch-right"] = (new(1, 0), new(1, 1)),
    };

    /// <summary>Applies the attributes in dependency order, regardless of their order in the file.</summary>
    public static void Apply(UIRect rect, IReadOnlyCollection<SetAttribute> settings)
    {
        bool placesItself = settings.Any(setting => setting is { Name: "at", IsStyle: false });
        foreach (string word in (ReadOnlySpan<string>)["at", "pivot", "size", "pos", "inset"])
            foreach (var setting in settings)
                if (setting.Name == word)
                    Apply(rect, setting, placesItself);
    }

    private static void Apply(UIRect rect, SetAttribute setting, bool placesItself)
    {
        try
        {
            var size = rect.SizeDelta;
            Set(rect, setting.Name, setting.Value);
            if (setting is { Name: "size", IsStyle: true } && placesItself)
                KeepStretched(rect, size);
        }
        catch (FormatException e)
        {
            setting.Report(e.Message);
        }
    }

    /// <summary>Ignores a style's size on an axis where the element stretches to its parent.</summary>
    private static void KeepStretched(UIRect rect, Vector2 size)
    {
        var styled = rect.SizeDelta;
        rect.SizeDelta = new(
            rect.AnchorMin.X == rect.AnchorMax.X ? styled.X : size.X,
            rect.AnchorMin.Y == rect.AnchorMax.Y ? styled.Y : size.Y);
    }

    private static void Set(UIRect rect, string word, string text)
    {
        switch (word)
        {
            case "at": SetAnchors(rect, text); break;
            case "pivot": rect.Pivot = Values.ToVector2(Values.Numbers(text, 2)); break;
            case "size": rect.SizeDelta = Values.ToVector2(Values.Numbers(text, 2)); break;
            case "pos": SetPosition(rect, text); break;
            case "inset": SetInsets(rect, Values.ToInsets(text)); break;
        }
    }

    /// <summary>Sets the anchors and a matching pivot, and zeroes the size delta on stretched axes.</summary>
    private static void SetAnchors(UIRect rect, string text)
    {
        if (!anchors.TryGetValue(text, out var corners))
        {
            if (text.Length == 0 || char.IsLetter(text[0]))
                throw new FormatException($"'{text}' is not an anchor{Suggestions.HintOrAll(text, anchors.Keys)}");
            var n = Values.Numbers(text, 4);
            corners = (new(n[0], n[1]), new(n[2], n[3]));
        }
        (rect.AnchorMin, rect.AnchorMax) = corners;
        rect.Pivot = new(PivotFor(corners.Min.X, corners.Max.X), PivotFor(corners.Min.Y, corners.Max.Y));
        rect.Position = Vector2.Zero;
        var size = rect.SizeDelta;
        rect.SizeDelta = new(corners.Min.X == corners.Max.X ? size.X : 0, corners.Min.Y == corners.Max.Y ? size.Y : 0);
    }

    /// <summary>The pivot is at the edge for edge anchors, and centred otherwise.</summary>
    private static float PivotFor(float min, float max) => min == max && min is 0 or 1 ? min : 0.5f;

    /// <summary>An optional third number is the z offset.</summary>
    private static void SetPosition(UIRect rect, string text)
    {
        var n = Values.Numbers(text, 2, 3);
        rect.Position = new(n[0], n[1]);
        if (n.Length == 3)
            rect.LocalPosition = rect.LocalPosition with { Z = n[2] };
    }

    /// <summary>Applies distances from the edges: they set the size on a stretched axis, and the position on any other.</summary>
    private static void SetInsets(UIRect rect, Insets insets)
    {
        var (min, max, pivot, position, size) = (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.Position, rect.SizeDelta);
        (position.X, size.X) = Inset(min.X, max.X, pivot.X, position.X, size.X, insets.Left, insets.Right);
        (position.Y, size.Y) = Inset(min.Y, max.Y, pivot.Y, position.Y, size.Y, insets.Bottom, insets.Top);
        (rect.Position, rect.SizeDelta) = (position, size);
    }

    private static (float Position, float Size) Inset(float min, float max, float pivot, float position, float size, float low, float high)
    {
        if (min != max)
            return (low + (-low - high) * pivot, -low - high);
        return min switch
        {
            0 => (low + size * pivot, size),
            1 => (-high - size * (1 - pivot), size),
            _ => (position, size),
        };
    }
}
