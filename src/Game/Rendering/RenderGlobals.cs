using Engine;

namespace Brask;

/// <summary>A scene's lighting and post-processing values.</summary>
public sealed partial class RenderGlobals : Component
{
    private static RenderGlobals? instance;

    public Light? CharacterDirectionalLight1_Diffuse, CharacterDirectionalLight1_Specular, CharacterDirectionalLight2_Diffuse;

    /// <summary>The set in force.</summary>
    public static RenderGlobals? Instance => instance.Live();

    protected override void OnEnable() => instance = this;

    public void ResetLensFlares() { }
}
