namespace Engine;

/// <summary>How a sound gets softer between its least and its greatest distance.</summary>
public enum SoundRolloff
{
    /// <summary>As in the open: half as loud at twice the least distance. Beyond the greatest it gets no softer.</summary>
    Inverse,

    /// <summary>Evenly, until nothing is left at the greatest distance.</summary>
    Linear,
}
