namespace Engine;

/// <summary>Which length a <see cref="SizeFitter"/> gives its object.</summary>
public enum FitMode
{
    /// <summary>None: it keeps its own.</summary>
    None,

    Min,
    Preferred,
}
