namespace Engine;

/// <summary>Where a <see cref="ImageKind.Filled"/> image begins to fill.</summary>
public enum FillFrom
{
    Left, Right, Bottom, Top,

    /// <summary>From above the centre, like the hand of a clock.</summary>
    Clockwise,

    Counterclockwise,
}
