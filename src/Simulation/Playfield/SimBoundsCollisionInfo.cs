namespace Brask.Simulation;

/// <summary>A line that a move crosses, and where.</summary>
public readonly record struct SimBoundsCollisionInfo(SimRuntimeCollisionLine line, FIntVector2 intersectionPos);
