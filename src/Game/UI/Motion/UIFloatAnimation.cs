using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Floats up and down.</summary>
public sealed class UIFloatAnimation : Component
{
    public float amplitude = 0.5f;

    /// <summary>Half of the ups and downs in a second.</summary>
    public float frequency = 1;

    private Vector3 start;

    protected override void OnStart() => start = Transform.LocalPosition;

    protected override void OnFrame() => Transform.LocalPosition =
        start + Vector3.UnitY * (amplitude * MathF.Sin((float)(Clock.Now % (2 / frequency)) * MathF.PI * frequency));
}
