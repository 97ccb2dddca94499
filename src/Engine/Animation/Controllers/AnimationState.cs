namespace Engine;

/// <summary>One state of a controller.</summary>
internal sealed class AnimationState(string name)
{
    public string Name { get; } = name;

    public int Hash { get; } = Animator.Hash(name);

    /// <summary>Places in the controller's clips, with the value of <see cref="BlendBy"/> at which each plays alone; in its order.</summary>
    public (int Clip, float At)[] Clips { get; init; } = [];

    /// <summary>The parameter that blends the clips; −1 with a single one.</summary>
    public int BlendBy { get; init; } = -1;

    public float Speed { get; init; } = 1;

    /// <summary>The parameter that is multiplied into the speed; −1 for none.</summary>
    public int SpeedBy { get; init; } = -1;

    /// <summary>The moment of the clip at which the picture holds, while the state's time goes on; null to play on.</summary>
    public string? HoldAt { get; init; }

    public Transition[] Transitions { get; set; } = [];
}
