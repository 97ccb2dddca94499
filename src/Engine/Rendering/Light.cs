using System.Numerics;

namespace Engine;

/// <summary>
/// A light that the game may write into <see cref="ShaderGlobals"/>. Where it doesn't, the engine tells the shaders of
/// the first great light and of the small ones nearest to the camera.
/// </summary>
public sealed class Light : Component
{
    /// <summary>Which way it shines.</summary>
    public Vector3 Direction => Transform.Forward;

    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;

    /// <summary>How far a small light reaches; 0 is a great one that shines everywhere the same way, like the sun.</summary>
    public float Range { get; set; }

    protected override void OnEnable() => Lights.Add(this);

    protected override void OnDisable() => Lights.Remove(this);

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var light = (Light)copy;
        (light.Color, light.Intensity, light.Range) = (Color, Intensity, Range);
    }
}
