namespace Engine;

internal enum SolidShape
{
    /// <summary>A stack of horizontal rings.</summary>
    Loft,

    /// <summary>Rings along a path.</summary>
    Limb,

    /// <summary>An extruded polygon.</summary>
    Slab,

    /// <summary>A flat, one-sided polygon.</summary>
    Mark,
}
