namespace Engine;

internal enum SolidShape
{
    /// <summary>Level rings, one above the other.</summary>
    Loft,

    /// <summary>Rings along a path.</summary>
    Limb,

    /// <summary>A thick outline.</summary>
    Slab,

    /// <summary>A flat outline that is seen from one side only.</summary>
    Mark,
}
