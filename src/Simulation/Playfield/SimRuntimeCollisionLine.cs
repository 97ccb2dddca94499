namespace Brask.Simulation;

/// <summary>
/// A wall or gate from <see cref="v0"/> to <see cref="v1"/>. It stops agents that come from one side only.
/// </summary>
public sealed class SimRuntimeCollisionLine
{
    public const int IS_GATE = 1;
    public const int ALLOW_SIGHT = 2;

    public SimRuntimeCollisionLine(FIntVector2 v0, FIntVector2 v1, int index, int activeIndex, bool isGate = false, bool allowSight = false)
    {
        this.v0 = v0;
        this.v1 = v1;
        this.index = index;
        this.activeIndex = activeIndex;
        flags = (isGate ? IS_GATE : 0) | (allowSight ? ALLOW_SIGHT : 0);
    }

    public FIntVector2 v0 { get; }

    public FIntVector2 v1 { get; }

    /// <summary>The edge's number as events report it.</summary>
    public int index { get; }

    /// <summary>A gate's position in the list of gates that was tested last.</summary>
    public int activeIndex { get; set; }

    public int flags { get; }

    [JsonIgnore]
    public bool IsGate => (flags & IS_GATE) != 0;
}
