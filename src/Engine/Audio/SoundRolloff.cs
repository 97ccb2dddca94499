namespace Engine;

/// <summary>How volume falls off between the min and max distance.</summary>
public enum SoundRolloff
{
    /// <summary>Half as loud at twice the min distance, and constant beyond the max distance.</summary>
    Inverse,

    /// <summary>Falls linearly to silence at the max distance.</summary>
    Linear,
}
