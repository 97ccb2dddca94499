namespace Brask.Simulation;

/// <summary>The state of one clipped move. A slide writes its rest back as the next pass's move.</summary>
public struct CollisionArgs
{
    public FIntVector2 sourcePos;
    public FIntVector2 targetPos;
    public FIntVector2 collisionTargetPos;
    public FIntVector2 edgeStart;
    public FIntVector2 edgeEnd;
    public FIntVector2 movementVectorNorm;
    public FIntVector2 intersectionPos;
    public FIntVector2 result;
    public FInt movementLength;
    public FInt collisionRadius;
    public int iteration;
    public int maxIterations;
    public int intersectionPlaneIdx;
    public bool movementVectorExhausted;

    public void Clear() => this = default;
}
