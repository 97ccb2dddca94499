namespace Engine;

/// <summary>What settles how many cells stand in a line of a <see cref="Grid"/>.</summary>
public enum GridFit
{
    /// <summary>The room there is.</summary>
    Free,

    Columns,
    Rows,
}
