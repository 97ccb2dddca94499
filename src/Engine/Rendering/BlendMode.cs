namespace Engine;

/// <summary>How new pixels are combined with the framebuffer.</summary>
public enum BlendMode
{
    /// <summary>Normal alpha blending.</summary>
    Alpha,

    Add,

    Multiply,
}
