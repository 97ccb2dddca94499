/*
 * Shares two flat curves over x from 0 to 1, and an all-white gradient.
 */
using Engine;

/// <summary>The default curves of tracks.</summary>
internal static class FXCurves
{
    public static readonly Curve Zero = Curve.Straight((0, 0), (1, 0));
    public static readonly Curve One = Curve.Straight((0, 1), (1, 1));
    public static readonly Gradient White = new((0, Color.White));
}
