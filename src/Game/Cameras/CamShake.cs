using System.Numerics;
using Engine;

namespace Brask;

/// <summary>Shakes a transform at random. Templates start it through <see cref="ApplyShake()"/>.</summary>
public sealed class CamShake : Component
{
    public Vector3 ShakeStrength = Vector3.One;

    /// <summary>Null shakes the own transform.</summary>
    public Transform? Target;

    public float Duration;
    public float Amp;

    /// <summary>The factor by which the amplitude shrinks every frame.</summary>
    public float Decay;

    private Vector3 _currentShake;
    private Vector3 _lastShake;

    [Handler]
    public void ApplyShake() => ApplyShake(Duration, Amp, Decay);

    public void ApplyShake(float duration, float amp, float decay)
    {
        StopAll();
        Run(Shake(duration, amp, decay));
    }

    public void StopAll()
    {
        StopAllSteps();
        _currentShake = Vector3.Zero;
    }

    // Each offset replaces the last, so that the target ends where it began.
    protected override void OnLateFrame()
    {
        if (_currentShake != _lastShake)
            (Target ?? Transform).WorldPosition += _currentShake - _lastShake;
        _lastShake = _currentShake;
    }

    private IEnumerator<Wait> Shake(float duration, float amp, float decay)
    {
        for (float timer = 0; timer < duration; timer += Clock.Delta)
        {
            _currentShake = Rand.Direction() * MathF.Cbrt(Rand.Value) * ShakeStrength * (Target ?? Transform).Forward * amp;
            amp = Math.Clamp(amp * decay, 0, int.MaxValue);
            yield return Wait.Frame;
        }
        _currentShake = Vector3.Zero;
    }
}
