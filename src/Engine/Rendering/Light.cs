using System.Numerics;

namespace Engine;

/// <summary>
/// A directional or point light. Unless the game sets the light uniforms in <see cref="ShaderGlobals"/>, shaders get the
/// first directional light and the point lights nearest to the camera.
/// </summary>
public sealed class Light : Component
{
    public Vector3 Direction => Transform.Forward;

    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;

    /// <summary>The range of a point light; 0 makes it a directional light.</summary>
    public float Range { get; set; }

    protected override void OnEnable() => Lights.Add(this);

    protected override void OnDisable() => Lights.Remove(this);

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var light = (Light)copy;
        light.Color = Color;
        light.Intensity = Intensity;
        light.Range = Range;
    }
}
