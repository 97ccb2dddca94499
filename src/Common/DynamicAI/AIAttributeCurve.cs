/*
 * Maps a number through a replaceable curve, linear by default.
 */
using Engine;

namespace Brask.Pellam.DynamicAI;

public sealed class AIAttributeCurve
{
    public Curve Curve = Curve.Linear;

    public float Evaluate(float n) => Curve.At(n);

    /// <summary>
    /// The cast truncates toward zero: 2.9 gives 2.
    /// </summary>
    public int Evaluate(int n) => (int)Curve.At(n);
}
