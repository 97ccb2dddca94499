using System.Numerics;
using Engine;

namespace Brask.Sarvik.Cameras;

/// <summary>Tells the cameras of menus how to frame a character.</summary>
public class CharacterCameraTarget : Component
{
    public enum PositionMode
    {
        TargetBone = 0,
        CustomHeight = 1,
    }

    public float radius = 1;

    /// <summary>Counts in <see cref="PositionMode.CustomHeight"/>.</summary>
    public float height = 1;

    /// <summary>Degrees by which the character turns after it has faced the camera.</summary>
    public float angle;

    public PositionMode positionMode;

    public Vector3 GetTargetPosition() => positionMode == PositionMode.CustomHeight
        ? Transform.WorldPosition + Vector3.UnitY * height
        : (Object.FindDescendant("target") ?? Object).Transform.WorldPosition;
}
