using System.Numerics;
using Engine;

namespace Brask;

/// <summary>A flame that throws a lens flare while a <see cref="FlareBatch"/> is active.</summary>
public sealed class LampFlare : Component
{
    /// <summary>The flare stands this far in front of the flame, so that the lamp's housing doesn't hide it.</summary>
    private const float Clearance = 0.6f;

    private const float PulseRadiansPerSecond = 2.3f, PulseDepth = 0.12f;

    public float Size = 0.8f;

    [Stored] private Flare _Flare = null!;

    internal static List<LampFlare> All { get; } = [];

    internal void Show(Camera camera, float brightness)
    {
        _Flare.Enabled = brightness > 0;
        if (!_Flare.Enabled)
            return;
        var flame = Transform.WorldPosition;
        _Flare.Transform.WorldPosition = flame + Vector3.Normalize(camera.Transform.WorldPosition - flame) * Clearance;
        _Flare.Scale = Size * (1 + PulseDepth * MathF.Sin((float)Clock.Now * PulseRadiansPerSecond + flame.X + flame.Z));
        _Flare.Brightness = brightness;
    }

    internal void Hide() => _Flare.Enabled = false;

    protected override void OnEnable()
    {
        All.Add(this);
        Hide();
    }

    protected override void OnDisable() => All.Remove(this);
}
