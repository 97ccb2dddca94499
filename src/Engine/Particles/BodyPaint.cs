namespace Engine;

/// <summary>Combines the tints and dissolves that effects apply to figures, layered in order.</summary>
internal static class BodyPaint
{
    private static readonly UniformName coat = "coat";
    private static readonly UniformName eroded = "erode";
    private static readonly UniformName top = "figureTop";

    private static readonly List<Layer> layers = [];

    /// <param name="IsNew">It was applied in this frame.</param>
    private record struct Layer(Model Model, Color Color, float Erode, bool IsNew);

    /// <param name="color">The tint; its alpha is the strength.</param>
    /// <param name="erode">The dissolve amount; 1 hides the figure.</param>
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

    /// <summary>Applies the layers added since the last frame, and restores figures that no longer have any.</summary>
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
