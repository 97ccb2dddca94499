namespace Engine;

/// <summary>What determines the number of cells per line in a <see cref="Grid"/>.</summary>
public enum GridFit
{
    /// <summary>As many as fit.</summary>
    Free,

    Columns,
    Rows,
}
