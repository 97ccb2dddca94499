using Engine;

namespace Brask.Sarvik.Cameras;

/// <summary>Changes the battle camera in the rooms that use this layout. Each value counts only with its switch.</summary>
public sealed class LayoutCameraOverride : Component
{
    public bool UseGameCameraAngle;
    public float GameCameraAngle;
    public bool UseMinDistance;
    public float MinDistance = 10;
    public bool UseMaxDistance;
    public float MaxDistance = 20;
    public bool UseGroupFramingSize;
    public float GroupFramingSize = 0.6f;
    public bool UseGroupFramingMode;
    public GroupFraming GroupFramingMode;
}
