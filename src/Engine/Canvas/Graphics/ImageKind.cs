namespace Engine;

/// <summary>How an <see cref="Image"/> fills its rectangle.</summary>
public enum ImageKind
{
    /// <summary>Stretches the sprite.</summary>
    Simple,

    /// <summary>Corners keep their size, edges and middle stretch.</summary>
    Sliced,

    /// <summary>Like <see cref="Sliced"/>, with edges and middle repeated.</summary>
    Tiled,

    /// <summary>Shows only a fraction, like a progress bar.</summary>
    Filled,
}
