using System.Numerics;

namespace Engine;

/// <summary>A named uniform value.</summary>
internal struct ShaderValue
{
    public int Name;

    /// <summary>Unique for every change of any value, so equal stamps mean equal values.</summary>
    public long Stamp;

    /// <summary>A number, vector, colour, or a keyword as 0 or 1.</summary>
    public Vector4 Vector;

    public Texture? Texture;

    /// <summary>Reused on changes, so that an animated matrix allocates nothing.</summary>
    public MatrixValue? Matrix;
}
