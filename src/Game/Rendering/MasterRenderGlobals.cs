/*
 * Offers one scene-wide table of erosion colours, two for each of five affinities, through the
 * Instance created last. Instance can be null, for example before OnCreate has run, so callers
 * have to check it.
 */
using Engine;

namespace Brask;

/// <summary>Holds the erosion colours of every affinity.</summary>
public sealed class MasterRenderGlobals : Component
{
    /// <summary>
    /// The shared starting value of all the colours, which applies until a colour is given its own.
    /// </summary>
    private static readonly Color grey = new(0.4f, 0.4f, 0.4f, 1);
    private static MasterRenderGlobals? instance;

    public Color _FireOneErosionColor = grey, _FireTwoErosionColor = grey;
    public Color _WaterOneErosionColor = grey, _WaterTwoErosionColor = grey;
    public Color _WindOneErosionColor = grey, _WindTwoErosionColor = grey;
    public Color _HolyOneErosionColor = grey, _HolyTwoErosionColor = grey;
    public Color _EvilOneErosionColor = grey, _EvilTwoErosionColor = grey;

    public static MasterRenderGlobals? Instance => instance.Live();

    protected override void OnCreate() => instance = this;
}
