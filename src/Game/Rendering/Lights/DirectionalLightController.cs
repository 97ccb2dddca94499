using System.Numerics;
using Engine;

namespace Brask;

/// <summary>One directional light of a set of render globals. It shines along its object's forward axis.</summary>
public sealed class DirectionalLightController : Component
{
    private static readonly Vector4 turnedOff = new(-100);

    /// <summary>The alpha is how much of the colour is mixed into the faces that the light reaches.</summary>
    public Color color = Color.White;

    public string label = "";
    public float intensity = 1;
    public bool applyIntensityToDirection;
    public bool isTurnedOff;

    private UniformName shaderProperty_direction, shaderProperty_color;
    private bool initialized;

    public void SetShaderPropertyNames(string directionName, string colorName) =>
        (shaderProperty_direction, shaderProperty_color, initialized) = (directionName, colorName, true);

    /// <summary>The table of globals uploads only what changed, so the light keeps no copies of its own.</summary>
    public void UpdateDirectionalLight()
    {
        if (!initialized)
            return;
        if (isTurnedOff)
        {
            ShaderGlobals.Set(shaderProperty_color, turnedOff);
            return;
        }
        var direction = Vector3.Normalize(Vector3.Transform(-Vector3.UnitZ, Transform.LocalRotation));
        ShaderGlobals.Set(shaderProperty_direction, applyIntensityToDirection ? direction * intensity : direction);
        ShaderGlobals.Set(shaderProperty_color, new Vector4(color.R, color.G, color.B, color.A) * intensity);
    }

    protected override void OnDestroy() => color = Color.Black;
}
