/*
 * Keeps erosion settings on a persistent object and publishes some of them to the shaders.
 * OnCreate makes the newest component the shared instance and calls SetShaderGlobals at once.
 */
using Engine;

namespace Brask;

/// <summary>Holds the colours in which characters of each affinity dissolve. It lives for the whole run.</summary>
public sealed class MasterRenderGlobals : Component
{
    private static readonly Color grey = new(0.4f, 0.4f, 0.4f, 1);
    private static MasterRenderGlobals? instance;

    public Texture? _ErosionTexture;
    public float _ErosionSear, _ErosionMul;

    public Color _FireOneErosionColor = grey, _FireTwoErosionColor = grey;
    public Color _WaterOneErosionColor = grey, _WaterTwoErosionColor = grey;
    public Color _WindOneErosionColor = grey, _WindTwoErosionColor = grey;
    public Color _HolyOneErosionColor = grey, _HolyTwoErosionColor = grey;
    public Color _EvilOneErosionColor = grey, _EvilTwoErosionColor = grey;

    public static MasterRenderGlobals? Instance => instance.Live();

    /// <summary>
    /// Copies the current values, so a later change to these fields reaches the shaders only
    /// through another call. The affinity colours aren't among them; they are only held here.
    /// </summary>
    public void SetShaderGlobals()
    {
        ShaderGlobals.Set("_ErosionTex", _ErosionTexture);
        ShaderGlobals.Set("_ErosionSear", _ErosionSear);
        ShaderGlobals.Set("_ErosionMul", _ErosionMul);
    }

    protected override void OnCreate()
    {
        instance = this;
        Object.Persist();
        SetShaderGlobals();
    }
}
