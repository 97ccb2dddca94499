namespace Engine;

/// <summary>Which length a <see cref="SizeFitter"/> gives its object.</summary>
public enum FitMode
{
    /// <summary>Leaves the size unchanged.</summary>
    None,

    Min,
    Preferred,
}
