namespace Engine;

/// <summary>The orientation of a flat shape. Any axis left free turns towards the camera.</summary>
internal enum Facing
{
    Camera,

    /// <summary>Upright.</summary>
    Stand,

    /// <summary>Flat on the ground, with its top pointing away from the camera.</summary>
    Ground,

    /// <summary>Its top points forwards.</summary>
    Ahead,
}
