namespace Engine;

/// <summary>How an <see cref="Image"/> fills its rectangle.</summary>
public enum ImageKind
{
    /// <summary>Stretched over it.</summary>
    Simple,

    /// <summary>Corners keep their size, edges and middle stretch.</summary>
    Sliced,

    /// <summary>Like <see cref="Sliced"/>, with edges and middle repeated.</summary>
    Tiled,

    /// <summary>Shown up to an amount.</summary>
    Filled,
}
