using System.Numerics;

namespace Engine;

/// <summary>A value for shaders under its name.</summary>
internal struct ShaderValue
{
    public int Name;

    /// <summary>Differs with every change of any value: who has seen it has seen the value.</summary>
    public long Stamp;

    /// <summary>A number, vector, colour, or a keyword as 0 or 1.</summary>
    public Vector4 Vector;

    public Texture? Texture;

    /// <summary>Kept when it changes, so that a moving one allocates nothing.</summary>
    public MatrixValue? Matrix;
}
