namespace Engine;

/// <summary>How what is drawn meets what is there.</summary>
public enum BlendMode
{
    /// <summary>Covers it as far as it is opaque.</summary>
    Alpha,

    /// <summary>Adds its light.</summary>
    Add,

    /// <summary>Darkens like coloured glass.</summary>
    Multiply,
}
