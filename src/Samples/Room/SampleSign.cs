using System.Numerics;
using Engine;

namespace Brask.Sarvik.Sample;

/// <summary>Keeps a UI rectangle over a world position.</summary>
public sealed class SampleSign : Component
{
    /// <summary>Above its place, in metres.</summary>
    public float Height = 2;

    /// <summary>Of whoever it belongs to.</summary>
    public Vector3 Place { get; set; }

    protected override void OnLateFrame()
    {
        var seen = GetInParents<Canvas>()!.Camera!.WorldToScreen(Place + Vector3.UnitY * Height);
        if (Object.Parent!.Rect!.FromScreen(new(seen.X, seen.Y), out var point))
            Object.Rect!.Position = point;
    }
}
