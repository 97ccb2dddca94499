namespace Engine;

/// <summary>One of those that a camera shows together.</summary>
public sealed record GroupTarget
{
    public Transform? Target { get; set; }

    /// <summary>How much it counts beside the others; 0 leaves it out.</summary>
    public float Weight { get; set; } = 1;

    /// <summary>Of the room around it that the picture shall show.</summary>
    public float Radius { get; set; } = 1;
}
