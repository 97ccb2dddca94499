namespace Engine;

/// <summary>What all effects together make of a figure: their tints lie over one another in their order.</summary>
internal static class BodyPaint
{
    private static readonly UniformName coat = "coat";
    private static readonly UniformName eroded = "erode";
    private static readonly UniformName top = "figureTop";

    private static readonly List<Layer> layers = [];

    /// <param name="IsNew">Somebody painted in this frame.</param>
    private record struct Layer(Model Model, Color Color, float Erode, bool IsNew);

    /// <param name="color">Covers the figure as far as it is opaque.</param>
    /// <param name="erode">1 hides it.</param>
    public static void Add(Model model, Color color, float erode)
    {
        int at = 0;
        while (at < layers.Count && layers[at].Model != model)
            at++;
        if (at == layers.Count)
            layers.Add(new(model, Color.Clear, 0, true));
        var below = layers[at];
        layers[at] = new(model, Over(color, below.Color), MathF.Max(erode, below.Erode), true);
    }

    /// <summary>Shows what was added since the last frame. Whom nobody painted looks as before.</summary>
    public static void Apply()
    {
        for (int i = layers.Count - 1; i >= 0; i--)
        {
            var (model, color, erode, isNew) = layers[i];
            if (model.Live() is { Figure: { } figure })
            {
                var block = model.Overrides();
                block.Set(coat, color);
                block.Set(eroded, erode);
                block.Set(top, figure.Mesh.Bounds.Max.Y);
            }
            if (isNew)
                layers[i] = new(model, Color.Clear, 0, false);
            else
                layers.RemoveAt(i);
        }
    }

    public static void Reset() => layers.Clear();

    private static Color Over(Color upper, Color lower)
    {
        float alpha = upper.A + lower.A * (1 - upper.A);
        return alpha == 0 ? Color.Clear : Color.Lerp(lower, upper, upper.A / alpha).WithAlpha(alpha);
    }
}
