/*
 * Carries one shake's settings as plain data; by default the amplitude has no Z part.
 */
using System.Numerics;
using Engine;

namespace Brask;

/// <summary>A camera-shake preset.</summary>
public sealed class CameraShakeProperty : Component
{
    public float totalShakes;
    public float decay = 0.9f;
    public float shakeSpeed = 10;
    public Vector3 amplitude = new(1, 1, 0);
    public Vector3 rotation;
}
