namespace Engine;

/// <summary>A member of a target group.</summary>
public sealed record GroupTarget
{
    public Transform? Target { get; set; }

    /// <summary>Its relative weight; 0 excludes it.</summary>
    public float Weight { get; set; } = 1;

    /// <summary>The radius around it that must be in view.</summary>
    public float Radius { get; set; } = 1;
}
