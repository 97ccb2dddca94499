namespace Engine;

/// <summary>How a flat shape stands in the world. What that leaves free turns towards the camera.</summary>
internal enum Facing
{
    Camera,

    /// <summary>Upright.</summary>
    Stand,

    /// <summary>On the ground, its top away from the camera.</summary>
    Ground,

    /// <summary>Its top points forwards.</summary>
    Ahead,
}
