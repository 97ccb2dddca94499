namespace Engine;

/// <summary>One state of a controller.</summary>
internal sealed class AnimationState(string name)
{
    public string Name { get; } = name;

    public int Hash { get; } = Animator.Hash(name);

    /// <summary>Indices into the controller's clips, each with its <see cref="BlendBy"/> threshold, sorted by threshold.</summary>
    public (int Clip, float At)[] Clips { get; init; } = [];

    /// <summary>The index of the blend parameter, or -1 for a single clip.</summary>
    public int BlendBy { get; init; } = -1;

    public float Speed { get; init; } = 1;

    /// <summary>The index of the parameter that multiplies the speed, or -1.</summary>
    public int SpeedBy { get; init; } = -1;

    /// <summary>The named moment at which the pose freezes while the state's time runs on, or null.</summary>
    public string? HoldAt { get; init; }

    public Transition[] Transitions { get; set; } = [];
}
