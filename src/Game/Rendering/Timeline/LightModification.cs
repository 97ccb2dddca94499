using System.Numerics;
using Engine;

namespace Brask;

/// <summary>What a clip makes of one directional light.</summary>
public sealed record LightModification
{
    public RenderGlobals.LightTypes LightType;
    public Color Color;
    public float Intensity;

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 Direction;

    public SpaceCoordinates Space;

    public enum SpaceCoordinates
    {
        World = 0,
        Local = 1,
    }

    public Vector3 GetDirection(Transform? target) =>
        Space == SpaceCoordinates.World || target == null ? Direction : Angles.ToEuler(target.WorldRotation * Angles.FromEuler(Direction));
}
