using System.Numerics;

namespace Engine;

/// <summary>A position or three angles, with one curve per component.</summary>
internal readonly record struct VectorCurve(Curve X, Curve Y, Curve Z)
{
    private static readonly Curve still = Curve.Straight((0, 0));

    public static readonly VectorCurve Zero = new(still, still, still);

    /// <summary>An upper bound of its length.</summary>
    public float MaxLength => new Vector3(X.MaxAbsValue, Y.MaxAbsValue, Z.MaxAbsValue).Length();

    public Vector3 At(float seconds) => new(X.At(seconds), Y.At(seconds), Z.At(seconds));
}
