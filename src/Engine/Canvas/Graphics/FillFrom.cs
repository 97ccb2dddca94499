namespace Engine;

/// <summary>Where a <see cref="ImageKind.Filled"/> image begins to fill.</summary>
public enum FillFrom
{
    Left, Right, Bottom, Top,

    /// <summary>Radially, starting at twelve o'clock.</summary>
    Clockwise,

    Counterclockwise,
}
