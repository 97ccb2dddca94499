namespace Engine;

internal enum DrawStage
{
    Opaque,

    Transparent,

    /// <summary>The UI, drawn last.</summary>
    Canvas,
}
